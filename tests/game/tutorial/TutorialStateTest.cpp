/*
 * Checks how the game remembers whether a player still needs the lessons, without any screen.
 * TutorialService moves the state on when levels are opened and finished, and TutorialMigrator
 * settles it for those who have won levels before. Both work on the TutorialStorage of the stage,
 * which the tests also set and read directly. The other two tests cover the removal of a saved
 * lesson at the start and the reports of TutorialAnalytics.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "game/Playing.h"
#include "game/tutorial/EraseActiveTutorialLevelController.h"
#include "game/tutorial/TutorialAnalytics.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "game/tutorial/TutorialLevelProvider.h"
#include "game/tutorial/TutorialMigrator.h"
#include "game/tutorial/TutorialService.h"
#include "game/tutorial/TutorialStorage.h"
#include "model/saving/LevelSerializer.h"
#include "services/analytics/Reports.h"

namespace game {
namespace {

using namespace engine;
using State = TutorialState;
using SharedLevel = std::shared_ptr<model::LevelInfo>;

class TutorialStateTest : public testing::Test {
protected:
    // Must stay the first member: the references below are taken from it, and members are
    // initialised in the order of their declaration.
    core::ProjectStage stage;
    QuietAudio audio;
    FeltVibration vibration;
    ITutorialService& service = stage.Get<ITutorialService>();
    TutorialStorage& storage = stage.Get<data::IDatabase>().Get<TutorialStorage>();
    SharedLevel classic = model::MakeLevel("six");
};

TEST_F(TutorialStateTest, FollowsWhatThePlayerOpensAndWins) {
    const SharedLevel first = service.GetLevel(0);
    const SharedLevel second = service.GetLevel(1);
    const SharedLevel reopened = model::MakeLevel("six");
    // Differs from the classic level only in having been opened before. That alone keeps the
    // lessons active where opening the classic one skips them.
    reopened->openCount = 2;
    enum Event { Opened, Won, Lost };
    struct Case {
        State before;
        Event event;
        SharedLevel level;
        State after;
    };
    // The two events are not part of ITutorialService, so the test needs the class behind it. The
    // cast of a reference throws if another class is bound.
    auto& listener = dynamic_cast<TutorialService&>(service);
    // The state is set anew for each row, so the rows do not depend on one another. Winning the
    // first lesson leaves the state Active, as the second is still to come, while winning the
    // second or a classic level completes it. Skipped and Completed stay as they are.
    for (const auto& [before, event, level, after] : std::vector<Case>{
             {State::None, Opened, first, State::Active},
             {State::None, Opened, classic, State::Skipped},
             {State::Active, Opened, second, State::Active},
             {State::Active, Opened, reopened, State::Active},
             {State::Active, Opened, classic, State::Skipped},
             {State::Active, Won, first, State::Active},
             {State::Active, Won, second, State::Completed},
             {State::Active, Won, classic, State::Completed},
             {State::Active, Lost, second, State::Active},
             {State::Skipped, Won, second, State::Skipped},
             {State::Completed, Opened, first, State::Completed},
         }) {
        storage.State.SetValue(before);
        GameState game(level, false, vibration, audio);
        if (event == Opened) {
            listener.OnGameInitialized(game);
        } else {
            listener.OnGameCompleted(game, event == Won);
        }
        EXPECT_EQ(service.TutorialState(), after)
            << static_cast<int>(before) << " " << event << " " << GetGameModeName(*level);
    }
    EXPECT_TRUE(service.CanSkip());
    // The last row left the state at Completed, and skipping must not take that back.
    service.MarkTutorialSkipped();
    EXPECT_EQ(service.TutorialState(), State::Completed);
}

TEST_F(TutorialStateTest, PlayersOfOldNeedNoLessons) {
    const auto migrator = stage.services.Create<TutorialMigrator>();
    // No level has been won yet, so the sync finds no reason to change the state.
    migrator->OnRemoteStorageSynced();
    EXPECT_EQ(service.TutorialState(), State::None);
    auto* record = stage.Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>(
        statistics::CoreLevelsStatsKey(classic->complexityType));
    // A single win is enough to count as an old player, but only the sync after it acts on it.
    record->Win(*classic);
    migrator->OnAppLoaded();  // a new player needs them all the same
    EXPECT_EQ(service.TutorialState(), State::None);
    migrator->OnRemoteStorageSynced();
    EXPECT_EQ(service.TutorialState(), State::Skipped);
}

TEST_F(TutorialStateTest, ASavedLessonIsNotGoneOnWithAtTheNextStart) {
    auto& levels = stage.Get<data::ILevelInfosManager>();
    auto& serializer = stage.Get<model::ILevelSerializer>();
    const auto start = [&](const SharedLevel& saved) {
        // The level goes through the serializer as at a real start. The controller thus gets a
        // copy and has to know a lesson by its saved data, not by its pointer.
        levels.UpdateCurrentLevelInfo(serializer.Deserialize(serializer.Serialize(saved.get())), false);
        stage.Get<EraseActiveTutorialLevelController>().Initialize();
        return levels.CurrentLevelInfo() != nullptr;
    };
    EXPECT_FALSE(start(service.GetLevel(0)));
    EXPECT_FALSE(start(service.GetLevel(1)));
    EXPECT_TRUE(start(classic));
}

TEST_F(TutorialStateTest, StepsAreReportedWhenTheyEnd) {
    analytics::Reports reports;
    // A scope on top of the stage's services, in which the analytics go to the local reports
    // instead. The reports are declared first because they have to outlive it.
    Container scope(&stage.services);
    scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
    scope.Bind<analytics::AnalyticEvents>();
    const auto analytics = scope.Create<TutorialAnalytics>();
    // No step has been set, so there is nothing to report.
    analytics->CompleteStep();
    EXPECT_EQ(reports.log, "");
    analytics->SetStep(4, "select_block_number");
    EXPECT_EQ(storage.CurrentStepNumber, 4);
    analytics->SkipCurrentState();
    // -1 stands for no current step. Completing the tutorial afterwards therefore reports the end
    // alone and no further step.
    EXPECT_EQ(storage.CurrentStepNumber, -1);
    analytics->CompleteTutorial();
    // Skipping and finishing write two reports each, one with the step or result and one with the
    // action. The line breaks in the raw string are part of the comparison.
    EXPECT_EQ(
        reports.log,
        R"(tutorial{"onboarding_tutorial":{"skipped":{"step_number":4,"step_name":"select_block_number"}}}
tutorial{"action":"skip","chain":"onboarding_tutorial","element":"select_block_number"}
tutorial{"onboarding_tutorial":"finished"}
tutorial{"action":"complete","chain":"onboarding_tutorial","element":"onboarding_tutorial"}
)");
}

}  // namespace
}  // namespace game
