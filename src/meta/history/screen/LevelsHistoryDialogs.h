#pragma once

#include <functional>

#include "features/events/rewards/TrophyAppearAnimation.h"
#include "ui/activities/WithData.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

// Explains the history at the first visit.
class HowToPlayLevelsHistoryDialog final : public ui::SelfControlledDialog {};

struct LevelsHistoryRewardDialogSettings final : ui::DialogData {
    std::function<void()> Claimed;  // has to close the dialog
};

// Celebrates the win that emptied the history. Only its button leads out.
class LevelsHistoryRewardDialog final : public ui::DialogWith<LevelsHistoryRewardDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_trophy", &LevelsHistoryRewardDialog::_trophy);
        f("_claimButton", &LevelsHistoryRewardDialog::_claimButton);
    }

    void OnWillShow() override {
        _trophy->Prepare();
        _claimButton->OnClickEvent.Subscribe(Showing(), [this] { ClaimReward(); });
    }
    void OnShown() override { _trophy->Animate(); }
    bool Back() override { return true; }

private:
    void ClaimReward() {
        if (Data().Claimed) Data().Claimed();
    }

    engine::Ref<events::TrophyAppearAnimation> _trophy;
    engine::Ref<ui::BaseButton> _claimButton;
};

}  // namespace meta
