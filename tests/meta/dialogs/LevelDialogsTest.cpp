/*
 * Checks what the confirmation dialogs show, do and report, partly with bare objects and partly in
 * a staged project with its services running. The text tests build a real template or dialog and
 * read its labels, so they cover the wiring of the nodes as well as the strings. The dialog tests
 * open a dialog through the manager, press a button node directly, and let stage time pass before
 * they compare the outcome. Each test makes its own stage or config, so no state passes from one
 * to the next.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/FixedConfig.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "meta/dialogs/LeaveLevelConfirmation.h"
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"
#include "meta/dialogs/LevelConfirmationSettings.h"
#include "meta/dialogs/LevelDataView.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "meta/history/LevelsHistoryStorage.h"
#include "model/LevelLivesComponent.h"
#include "services/analytics/EventData.h"
#include "ui/activities/ListedDialogs.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {
namespace {

using namespace engine;

// Returns what the rows say, from above: "Difficulty Hard, 3/3, 01:15".
std::string Tell(core::ProjectStage& stage, const model::LevelInfo& level) {
    // A fresh copy for each call, destroyed at the end, keeps the rows that one level has hidden
    // from affecting the next.
    Node& facts = stage.Get<Library>().GetTemplate("meta/dialogs/LevelFacts").Create(stage.services);
    for (LevelDataView* view : facts.FindAllDown<LevelDataView>()) view->UpdateView(level);
    std::string text;
    for (const char* name : {"kind/name", "kind/value", "lives_left/value", "time_spent/value"}) {
        const std::string_view path = name;
        Node* row = facts.FindNode(path.substr(0, path.find('/')));
        Node* cell = row->FindNode(path.substr(path.find('/') + 1));
        // A cell that is hidden itself or through its row drops out. An active cell with an empty
        // text still adds its separator once something precedes it.
        if (!cell->IsActiveInHierarchy()) continue;
        text += (text.empty() ? "" : ", ") + cell->Find<Label>()->GetText();
    }
    facts.Destroy();
    return text;
}

TEST(LevelFacts, SayWhatIsPlayed) {
    core::ProjectStage stage;
    const auto make = [](int seconds, std::shared_ptr<model::ILevelComponent> mark) {
        auto level = std::make_shared<model::LevelInfo>();
        level->complexityType = model::ComplexityType::Hard;
        level->time = seconds;
        if (mark) level->AddComponent(std::move(mark));
        return level;
    };
    const auto hard = make(75, nullptr);
    model::SetLives(*hard, 3);
    // Three lives less the one taken give 2/3, and 75 seconds give 01:15.
    model::TakeLive(*hard);
    EXPECT_EQ(Tell(stage, *hard), "Difficulty, Hard, 2/3, 01:15");

    const std::int64_t day = ToGlobalDay(DateTime(2024, 3, 15));
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds. No lives were set on this level, so their
    // cell is missing from the text.
    EXPECT_EQ(Tell(stage, *make(3725, std::make_shared<game::DailyLevelComponent>(day))),
              "Daily puzzle, 15 March, 01:02:05");
    // Day -1 has no date, but its cell stays active, hence the empty text between the two commas.
    EXPECT_EQ(Tell(stage, *make(0, std::make_shared<game::DailyLevelComponent>(-1))),
              "Daily puzzle, , 00:00");
    const std::string set = Tell(stage, *make(0, std::make_shared<game::LevelSetLevelComponent>("6x6")));
    // Tell writes one comma per join, and the daily level above needed two.
    EXPECT_EQ(std::ranges::count(set, ','), 1) << set;
    EXPECT_FALSE(set.starts_with(",")) << set;
}

TEST(LeaveLevelConfirmation, AsksOnlyWhenTheSettingsSaySo) {
    data::FixedConfig<LevelConfirmationSettings> config;
    ui::ListedDialogs dialogs;
    const auto confirmation = MakeOwned<LeaveLevelConfirmation>(dialogs, config);
    int exits = 0;
    const auto leave = [&] { confirmation->Confirm([&] { ++exits; }, game::ProgressState::SaveProgress); };
    // The config is still at its defaults, so the exit runs at once. After the flag is parsed, the
    // second call must only open a dialog, which leaves exits at 1.
    leave();
    EXPECT_EQ(exits, 1);
    config.settings.Parse(R"({"leave_level_confirmation": true})");
    leave();
    EXPECT_EQ(exits, 1);
    EXPECT_EQ(dialogs.OpenedCount(), 1);
}

TEST(ConfirmationDialog, OnlyAYesActsAndIsReported) {
    struct Reports final : analytics::IAnalyticsSink {
        analytics::AnalyticsType Type() const override { return analytics::AnalyticsType::AppMetric; }
        void ReportEvent(const analytics::EventData& event) override {
            // Events without a click in their JSON are dropped, so an answer is compared with the
            // click reports alone.
            if (event.ToJson().contains("click")) heard += event.ToJson();
        }
        void ReportUserProperty(const analytics::UserPropertyData&) override {}
        std::string heard;
    } reports;
    // Declared after the sink that its services refer to, so that it is destroyed first.
    core::ProjectStage stage;
    stage.services.BindInstance(reports).As<analytics::IAnalyticsSink>();
    stage.services.Start();
    stage.Wait(1);
    auto& dialogs = stage.Get<ui::IDialogsManager>();
    // Presses the button and returns what was heard since the last answer, leaving the record
    // empty for the next one. The dialog must close at once, while the report gets 0.3 seconds to
    // arrive.
    const auto answer = [&](const char* button) {
        Node& dialog = dynamic_cast<Component*>(dialogs.Current())->GetNode();
        dialog.FindNode(button)->Find<ui::BaseButton>()->OnPointerClick({});
        EXPECT_FALSE(dialogs.IsAnyOpened()) << button;
        stage.Wait(0.3);
        return std::exchange(reports.heard, {});
    };
    // Writes into the same string as the sink, so one comparison also proves that the action runs
    // before the report.
    const auto act = [&] { reports.heard += "done "; };

    const LeaveLevelConfirmationDialog::Settings leave(game::ProgressState::LoseProgress, act);
    dialogs.Open<LeaveLevelConfirmationDialog>(leave);
    EXPECT_EQ(answer("stay"), "");
    dialogs.Open<LeaveLevelConfirmationDialog>(leave);
    EXPECT_EQ(answer("leave"), R"(done {"leave_level":"click_quit"})");

    StartLevelConfirmationSettings start;
    start.Level = std::make_shared<model::LevelInfo>();
    start.Confirm = act;
    dialogs.Open<StartLevelConfirmationDialog>(start);
    EXPECT_EQ(answer("start"), R"(done {"start_new_level_confirmation":"click_start_new_level"})");
}

TEST(StartLevelConfirmation, NamesTheHistoryOnlyToThoseWhoHaveIt) {
    core::ProjectStage stage;
    stage.services.Start();
    stage.Wait(1);
    StartLevelConfirmationSettings start;
    start.Level = std::make_shared<model::LevelInfo>();
    const auto message = [&] {
        auto& dialogs = stage.Get<ui::IDialogsManager>();
        dialogs.Open<StartLevelConfirmationDialog>(start);
        Node& dialog = dynamic_cast<Component*>(dialogs.Current())->GetNode();
        const std::string text = dialog.FindNode("message")->Find<Label>()->GetText();
        // Closed and given time to go, so that the next call opens a new dialog with the text of
        // that moment.
        dialogs.Close<StartLevelConfirmationDialog>();
        stage.Wait(0.3);
        return text;
    };
    EXPECT_EQ(message(), "It will replace this puzzle.");
    stage.Get<data::IDatabase>().Get<LevelsHistoryStorage>().Unlocked.SetValue(true);
    EXPECT_EQ(message(), "This puzzle moves to your history.\nYou can start it afresh from there.");
}

}  // namespace
}  // namespace meta
