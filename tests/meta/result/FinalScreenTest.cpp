/*
 * Runs the final screen on a project stage and checks what the player sees and hears and when he
 * may press something. The fixture prepares the data of a hard level, and tests add points, a
 * record or a day before the screen opens. Show opens it through the screens manager, while ShowIn
 * creates it in a container where a test has replaced a service. WaitForInput then moves the stage
 * on until the input block is lifted, and Text reads labels from the current world, so both serve
 * either way of opening.
 */
#include <algorithm>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/QuietAudio.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Log.h"
#include "engine/scene/Library.h"
#include "engine/scene/World.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiClasses.h"
#include "game/booster/Booster.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/result/FinalScreenData.h"
#include "meta/result/FinalScreen.h"
#include "meta/result/rank/RankUpDialog.h"
#include "model/LevelInfo.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/IAnalyticsManager.h"
#include "services/analytics/Reports.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/themes/ThemeClasses.h"

namespace result {
namespace {

using namespace engine;

// Never opens anything.
struct NoDialogs final : ui::IDialogsManager, Owner {
    int OpenedCount() const override { return 0; }
    bool IsOpened(ui::ActivityType) const override { return false; }
    ui::IDialog* Current() const override { return nullptr; }
    void Open(ui::ActivityType, std::shared_ptr<ui::DialogData>, const ui::DialogOpenOptions&) override {}
    // Without co_await or co_return this is no coroutine, so the exception leaves the call itself
    // and not a task awaited later.
    Task<> OpenAsync(ui::ActivityType, std::shared_ptr<ui::DialogData>, ui::DialogOpenOptions) override {
        throw std::runtime_error("there is no room for a dialog");
    }
    void Close(ui::ActivityType) override {}
    // The co_return makes this a coroutine that completes without doing anything.
    Task<> CloseAsync(ui::ActivityType) override { co_return; }
    void CloseCurrent() override {}
    void Clear() override {}
    bool Back() override { return false; }
};

class FinalScreenTest : public testing::Test {
protected:
    FinalScreenTest() {
        EnterUiClasses();
        ui::EnterThemeClasses();
        ui::EnterLocalizationClasses();
        stage.services.Start();
        data->Level = std::make_shared<model::LevelInfo>();
        data->Level->complexityType = model::ComplexityType::Hard;
        // These are seconds: 408 = 6 * 60 + 48, which the first test reads as 06:48.
        data->Level->time = 408;
    }

    // The screen shares the data with the fixture, so fill it before this call.
    void Show() { stage.Get<ui::IScreensManager>().Open<FinalScreen>(data); }
    // Returns true if the player can press something within this time.
    bool WaitForInput(double seconds) {
        auto& block = stage.Get<ui::IInputBlock>();
        // For the first half second the loop goes on even without a block, since the screen may
        // not have set one yet. After that it stops at the first step that finds input free. If
        // the block stays, WaitForInput(1) gives up after about twenty steps and returns false.
        for (double time = 0; time < seconds && (time < 0.5 || block.IsEnable()); time += 0.05)
            stage.Wait(0.05);
        return !block.IsEnable();
    }
    // Returns an empty text if the element is not visible.
    std::string Text(const char* name) {
        // Takes the first label found at the node or below it. A missing node, a hidden one and an
        // empty label all give the same empty text, so comparing with "" does not tell them apart.
        Node* node = World::Current().FindNode(name);
        Label* label = node && node->IsActiveInHierarchy() ? node->FindDown<Label>() : nullptr;
        return label ? label->GetText() : std::string();
    }

    // Shows the screen with the services of this scope instead of the game's.
    Node& ShowIn(Container& scope) {
        // No screens manager takes part here, so the steps of showing are called by hand, with the
        // data first. The caller destroys the returned node before the scope and the local
        // services bound in it go out of scope.
        Node& view = stage.Get<Library>().GetTemplate("meta/result/FinalScreen").Create(scope);
        auto& screen = *view.Find<FinalScreen>();
        screen.OnNewData(data);
        screen.OnWillShow();
        screen.OnShown();
        return view;
    }

    core::ProjectStage stage;
    std::shared_ptr<game::FinalScreenData> data = std::make_shared<game::FinalScreenData>();
};

TEST_F(FinalScreenTest, ShowsWhatTheResultHas) {
    // The two numbers are the totals before and after the level, and the points fact shows the
    // second one.
    game::AddPointsReward(*data, 1000, 12480, nullptr);
    game::SetRecordTime(*data, 400, false);
    Show();
    EXPECT_TRUE(WaitForInput(20));
    EXPECT_EQ(Text("level/title"), "Difficulty");
    EXPECT_EQ(Text("level/value"), "Hard");
    EXPECT_EQ(Text("time/value"), "06:48");
    EXPECT_EQ(Text("best/value"), "06:40");
    EXPECT_EQ(Text("facts/points/value"), "12 480");
    EXPECT_EQ(Text("new"), "");
    EXPECT_EQ(Text("message"), "");
}

TEST_F(FinalScreenTest, SaysWhatWasPlayed) {
    // With 1 January of year 1 as day 0, day 738000 falls on a 30 July.
    game::SetDay(*data->Level, 738000);
    Show();
    // A short wait is enough, as these texts do not depend on the animations having ended.
    stage.Wait(0.1);
    EXPECT_EQ(Text("level/title") + ": " + Text("level/value"), "Daily puzzle: 30 July");
    EXPECT_EQ(Text("best"), "");
    EXPECT_EQ(Text("rank"), "");
    EXPECT_EQ(Text("new_game"), "");
    EXPECT_EQ(Text("on"), "To the calendar");

    // Starts from a new level, because the old one keeps its day and would still be titled as a
    // daily puzzle.
    data = std::make_shared<game::FinalScreenData>();
    data->Level = std::make_shared<model::LevelInfo>();
    // Both ids are added to the same level, so the second set must take the place of the first.
    // The id "gone" belongs to no known set and leaves the name empty.
    for (const auto& [id, name] : {std::pair("samurai", "Five in one"), std::pair("gone", "")}) {
        data->Level->AddComponent(std::make_shared<game::LevelSetLevelComponent>(id));
        Show();
        stage.Wait(0.1);
        EXPECT_EQ(Text("level/title") + ": " + Text("level/value"), std::string("Level set: ") + name);
    }
}

TEST_F(FinalScreenTest, CelebratesEachNewRank) {
    // 2000 points of the level and as many of the booster.
    game::AddPointsReward(*data, 2500, 6500, std::make_shared<game::Booster>(DateTime(), nullptr, 1));
    Show();
    std::vector<std::string> celebrated;
    auto& dialogs = stage.Get<ui::IDialogsManager>();
    // 400 steps of 0.05 make 20 seconds, and nobody presses continue in that time, so these
    // dialogs have to close by themselves.
    for (int i = 0; i < 400; ++i) {
        stage.Wait(0.05);
        const std::string rank = Text("rank_progress/name");
        // A dialog stays open for many steps, so a rank is noted only when the text differs from
        // the last one noted.
        if (dialogs.IsOpened<RankUpDialog>() && (celebrated.empty() || celebrated.back() != rank)) {
            celebrated.push_back(rank);
            // Back may take the press, but it must not close the dialog while the rank is being
            // celebrated.
            EXPECT_FALSE(dialogs.Back() && !dialogs.IsOpened<RankUpDialog>());
        }
    }
    EXPECT_EQ(celebrated, (std::vector<std::string>{"Gardener II", "Gardener III", "Florist I"}));
    // The total of 6500 lies 500 points into the last rank, which therefore begins at 6000.
    EXPECT_EQ(Text("rank_progress/points"), "500 / 3 000");
    EXPECT_TRUE(WaitForInput(1));
}

TEST_F(FinalScreenTest, TheLastRankWaitsForThePlayer) {
    game::AddPointsReward(*data, 999950, 1000050, nullptr);
    Show();
    // Input comes back while the dialog is still open: this one stays until its button is pressed.
    EXPECT_TRUE(WaitForInput(20));
    EXPECT_TRUE(stage.Get<ui::IDialogsManager>().IsOpened<RankUpDialog>());
    // No rank follows, so the whole total is shown without a goal after a slash.
    EXPECT_EQ(Text("rank_progress/points"), "1 000 050");
    World::Current().FindNode("rank_up_dialog/continue")->Find<ui::BaseButton>()->OnClickEvent.Raise();
    stage.Wait(1);
    EXPECT_TRUE(WaitForInput(5));
    EXPECT_FALSE(stage.Get<ui::IDialogsManager>().IsOpened<RankUpDialog>());
    EXPECT_EQ(Text("rank/name"), "Keeper of the old tree");
}

TEST_F(FinalScreenTest, LooksTheSameAfterAVisitElsewhere) {
    game::AddPointsReward(*data, 100, 200, std::make_shared<game::Booster>(DateTime(), nullptr, 1));
    game::SetRecordTime(*data, 400, true);
    Show();
    EXPECT_TRUE(WaitForInput(20));
    // Input is free before each animation has to be over, so another second lets the colours
    // settle before they are compared.
    stage.Wait(1);
    // Multiplies the alpha of the image by that of a canvas group on the same node, so a fade made
    // through either one is noticed. Without a group the factor is 1, and groups on parent nodes
    // are not counted.
    const auto colorOf = [](const char* name) {
        Node& node = *World::Current().FindNode(name);
        const auto* group = node.Find<CanvasGroup>();
        const Color color = node.Find<Image>()->GetColor();
        return color.WithAlpha(color.a * (group ? group->Alpha() : 1));
    };
    const Color trophy = colorOf("best/icon");
    EXPECT_NE(trophy, colorOf("facts/time/icon")) << "the best time is a new one";
    EXPECT_EQ(colorOf("rank/outline").a, 0);
    Node& screen = *World::Current().FindNode("final_screen");
    // Switching the node off and on again stands for the visit elsewhere. It must neither start
    // the animations over nor bring back the colours from before them.
    screen.SetActive(false);
    screen.SetActive(true);
    EXPECT_EQ(colorOf("best/icon"), trophy);
    EXPECT_EQ(colorOf("rank/outline").a, 0);
}

TEST_F(FinalScreenTest, GoesOnWhenADialogDoesNotOpen) {
    NoDialogs dialogs;
    Container scope(&stage.services);
    scope.BindInstance(dialogs).As<ui::IDialogsManager>();
    const LogCapture log;
    // Going from 950 to 1050 passes the rank that begins at 1000, so the screen asks for a dialog
    // and OpenAsync throws. The screen must still free the input and show the new rank with 1050 -
    // 1000 = 50 points.
    game::AddPointsReward(*data, 950, 1050, nullptr);
    Node& view = ShowIn(scope);
    EXPECT_TRUE(WaitForInput(20));
    EXPECT_EQ(Text("rank/name"), "Gardener I");
    EXPECT_EQ(Text("rank/points"), "50 / 1 000");
    view.Destroy();
}

TEST_F(FinalScreenTest, HasItsSoundsAtTheirMoments) {
    core::QuietAudio audio;
    Container scope(&stage.services);
    scope.BindInstance(audio).As<core::IAudioManager>();
    game::AddPointsReward(*data, 100, 200, std::make_shared<game::Booster>(DateTime(), nullptr, 1));
    Node& view = ShowIn(scope);
    EXPECT_TRUE(WaitForInput(20));
    using enum core::SoundType;
    // std::erase removes the clicks and returns their number. This has to come first, since the
    // next line compares the exact order of the sounds that remain.
    EXPECT_GT(std::erase(audio.sounds, SfxClick), 4U);
    EXPECT_EQ(audio.sounds, (std::vector{PopUpFinal, SfxBoosterX2, SfxBoosterPointIncome, SfxButtonIn}));
    view.Destroy();
}

TEST_F(FinalScreenTest, ReportsWhichResultIsSeen) {
    analytics::Reports reports;
    Container scope(&stage.services);
    scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
    // Bound in this scope too, so that the events are created here and go to the reports above.
    scope.Bind<analytics::AnalyticEvents>();
    // Turns the reported opening into "open_after_game_exit".
    data->AfterExit = true;
    game::SetDay(*data->Level, 738000);
    Node& view = ShowIn(scope);
    // ShowIn stops at OnShown, so opening and closing are called here. The log is compared as a
    // whole, which also proves that ShowIn reported nothing.
    view.Find<FinalScreen>()->Open();
    view.Find<FinalScreen>()->Close();
    EXPECT_EQ(reports.log, R"(screens{"dailyfinal":"open_after_game_exit"}
screens{"dailyfinal":"close"}
)");
    view.Destroy();
}

TEST_F(FinalScreenTest, ComparesWinnersWithOthersAfterSomeLevels) {
    auto& statistics = *stage.Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>();
    // The comparison needs some wins first, so two are recorded before the screen opens.
    for (int i = 0; i < 2; ++i) statistics.Win(*data->Level);
    game::EnableLevelStatistics(*data);
    Show();
    EXPECT_TRUE(WaitForInput(20));
    const std::string message = Text("message");
    // Only the first digit is checked because the percentage is taken from a range.
    // LevelStatisticsTest has 51 to 59 as such a range for a hard level.
    EXPECT_TRUE(message.starts_with("Better than <color=#0B6B5D><font=\"RobotoBold SDF\">5")) << message;
    EXPECT_TRUE(message.ends_with("%</font></color> of players")) << message;
}

}  // namespace
}  // namespace result
