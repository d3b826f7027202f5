#pragma once

#include "features/events/races/StagedRaceEventRunner.h"
#include "features/events/races/points/PointsRaceRoster.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class ILevelInfosManager;
}
namespace events {
class IRewardsDispatcher;
}
namespace game {
class ButtonController;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace races {

class StagedRaceScreenView;

struct StagedRaceScreenData final : ui::ScreenData {
    explicit StagedRaceScreenData(StagedRaceEventRunner& runner) : EventRunner(&runner) {}

    engine::Ref<StagedRaceEventRunner> EventRunner;
    // The continue button from the result of a level. If there is one, it is the only button and also the way
    // back.
    std::shared_ptr<game::ButtonController> ButtonController;
};

// Moves the racers from where the player saw them last to where they are. When the stage is over, it shows
// how it went, pays the prize, and brings the next stage or the same one again.
class StagedRaceScreen final : public ui::ScreenWith<StagedRaceScreenData> {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_view", &StagedRaceScreen::_view);
        f.Inject(&StagedRaceScreen::_dialogs, &StagedRaceScreen::_screens, &StagedRaceScreen::_inputBlock,
                 &StagedRaceScreen::_rewards, &StagedRaceScreen::_levels, &StagedRaceScreen::_analytics);
    }

    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnShown() override;
    bool Back() override;
    void Dispose() override { Clear(); }

private:
    void OnData() override;
    void OnReturn() override;
    void SendOpenAnalytics() override;
    void SendCloseAnalytics() override;

    void Clear();
    void InitButtons();
    void SaveOpenFlags();
    void ShowTutorial();
    void FollowStage();
    engine::Task<> AnimationPass();
    void ShowOutcome();
    void ReplaceOutcome();
    void OnOutcomeConfirmed(const StageFinishContext& outcome, int stageIndex);
    engine::Task<> ChangeStage(int previousStageIndex);

    std::optional<PointsRaceRoster> ReadRosterCache() const;
    PointsRaceRoster CacheCurrentRoster() const;

    engine::Ref<StagedRaceScreenView> _view;
    ui::IDialogsManager* _dialogs = nullptr;
    ui::IScreensManager* _screens = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    events::IRewardsDispatcher* _rewards = nullptr;
    data::ILevelInfosManager* _levels = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;

    std::shared_ptr<StagedRaceEvent> _race;
    StagedRaceStorage* _storage = nullptr;
    std::shared_ptr<game::ButtonController> _customButton;
    std::optional<engine::SubOwner> _opening;  // ends when the screen gets other data
    bool _isChangingStage = false;
    bool _animationRequested = false;  // a pass waits until the explanation is closed
};

}  // namespace races
