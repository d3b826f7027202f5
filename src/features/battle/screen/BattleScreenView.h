#pragma once

#include <memory>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/container/Installer.h"
#include "features/battle/screen/BattleAnimationPipeline.h"
#include "ui/activities/SelfControlledActivity.h"

namespace core {
class IEventMachine;
class TimerView;
}  // namespace core
namespace data {
class IDatabase;
}
namespace engine {
class CanvasGroup;
}
namespace events {
class IRewardsDispatcher;
}
namespace social {
class IProfile;
}
namespace ui {
class BaseButton;
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace battle {

class BattleProfileView;
class BattleSettings;
class BattleStorage;
class FindOpponentButtonController;

// Sits on the view of the battle screen and binds what serves it alone.
class BattleScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Explains the rules of a battle.
class HowToPlayBattleDialog final : public ui::SelfControlledDialog {};

// The home of a week of battles. It counts up what has happened since the last visit and, when the week is
// over, pays its prize. Without a week it does not open.
class BattleScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_startButton", &BattleScreenView::_startButton);
        f("_rewardsButton", &BattleScreenView::_rewardsButton);
        f("_profileView", &BattleScreenView::_profileView);
        f("_timer", &BattleScreenView::_timer);
        f("_pipeline", &BattleScreenView::_pipeline);
        f("_content", &BattleScreenView::_content);
        f.Inject(&BattleScreenView::Construct);
    }
    void Construct(core::IEventMachine& machine, ui::IDialogsManager& dialogs, ui::IScreensManager& screens,
                   events::IRewardsDispatcher& rewards, FindOpponentButtonController& findOpponent,
                   data::IConfigProvider<BattleSettings>& settings, data::IDatabase& database,
                   ui::IInputBlock& inputBlock, social::IProfile& profile);

    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override { Showing()->Start(Show()); }
    void OnWillHide() override { _event = nullptr; }

    // Plays the screen's animation between these counts, for whoever works on its look.
    void TestView(const BattleContext& context);

private:
    void PrepareWeek();
    engine::Task<> Show();
    void ClaimReward();
    void UpdateScreen();
    void RewardsClick();
    void UpdatePlayerProfile();

    engine::Ref<ui::BaseButton> _startButton;
    engine::Ref<ui::BaseButton> _rewardsButton;
    engine::Ref<BattleProfileView> _profileView;
    engine::Ref<core::TimerView> _timer;
    engine::Ref<BattleAnimationPipeline> _pipeline;
    engine::Ref<engine::CanvasGroup> _content;

    core::IEventMachine* _machine = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IScreensManager* _screens = nullptr;
    events::IRewardsDispatcher* _rewards = nullptr;
    FindOpponentButtonController* _findOpponent = nullptr;
    data::IConfigProvider<BattleSettings>* _settings = nullptr;
    BattleStorage* _storage = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    social::IProfile* _profile = nullptr;
    std::shared_ptr<BattleEvent> _event;  // stays when the claim has taken it from the machine
};

}  // namespace battle
