#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "core/audio/SoundType.h"
#include "features/events/rewards/RewardsBundle.h"
#include "ui/activities/WithData.h"

namespace core {
class IAudioManager;
}

namespace events {
class CompetitionRewardTrophyName;
class RewardViewContainer;
class TrophyAppearAnimation;
}  // namespace events

namespace ui {
class BaseButton;
}

namespace battle {

class BattleEvent;
class BattleTrophyView;

// The prize is paid before the dialog opens. The event has left the machine by then, and lives on here.
struct BattleEndSettings final : ui::DialogData {
    std::shared_ptr<const battle::BattleEvent> BattleEvent;
    std::optional<events::RewardsBundle> Rewards;
    std::function<void()> Claimed;
};

// The base of the two dialogs that close a week. Only their button leads on.
class BattleEndDialog : public ui::DialogWith<BattleEndSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_animation", &BattleEndDialog::_animation);
        f("_claimButton", &BattleEndDialog::_claimButton);
        f("_sound", &BattleEndDialog::_sound);
        f.Inject(&BattleEndDialog::_audio);
    }

    void OnWillShow() override;
    void OnShown() override;
    bool Back() override { return true; }

private:
    void ClaimReward();

    engine::Ref<events::TrophyAppearAnimation> _animation;
    engine::Ref<ui::BaseButton> _claimButton;
    core::SoundType _sound = core::SoundType::Ignore;
    core::IAudioManager* _audio = nullptr;
};

// The week has brought no trophy.
class BattleLoseDialog final : public BattleEndDialog {};

// Shows the trophy of the week and its prize.
class BattleEndRewardDialog final : public BattleEndDialog {
public:
    static void Fields(auto& f) {
        BattleEndDialog::Fields(f);
        f("_trophy", &BattleEndRewardDialog::_trophy);
        f("_trophyText", &BattleEndRewardDialog::_trophyText);
        f("_rewards", &BattleEndRewardDialog::_rewards);
    }

    void OnWillShow() override;

private:
    engine::Ref<BattleTrophyView> _trophy;
    engine::Ref<events::CompetitionRewardTrophyName> _trophyText;
    engine::Ref<events::RewardViewContainer> _rewards;
};

}  // namespace battle
