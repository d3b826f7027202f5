/*
 * Plays the history of left and lost levels through a simulated player, from the win that opens it
 * to the perfect record. The usual path is to prepare statistics and stored entries, restart the
 * game so that it reads them, and then tap through the screens while comparing labels, totals and
 * analytics reports. Statistics and the list are stored apart, and the game reconciles them at a
 * start, which is why a restart follows the preparation. Functions passed to Ask work on the
 * game's own services, while the other robot calls act on what the screen shows.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <map>
#include <set>

#include "data/levels/ILevelInfosManager.h"
#include "engine/scene/Library.h"
#include "engine/scene/Node.h"
#include "meta/history/HistorySteps.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "model/saving/LevelSerializer.h"
#include "robot/Questions.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "ui/activities/IScreensManager.h"
#include "ui/activities/SelfControlledActivity.h"

namespace meta {
namespace {

using enum model::ComplexityType;
using robot::LevelPlayer;
using robot::Robot;
using testing::HasSubstr;
using testing::Not;

// The position stands for whatever level is on top at the time, so winning this row twice takes
// two different levels.
constexpr const char* FirstRow = "320,390";

std::string StoredEntries(app::Game& game) {
    return robot::Stored<LevelsHistoryStorage>(game).LevelHistoryData.Value();
}

std::string Totals(app::Game& game) {
    const LevelsHistoryService& history = HistoryOf(game);
    return fmt::format("{} of {}, {} listed, {} new", history.FinishedLevels(), history.StartedLevels(),
                       history.Levels().size(), history.NewLevelsCount());
}

std::string HistoryReports(app::Game& game) {
    std::string text;
    for (const auto& report : game.Services().Resolve<sdk::Simulation>().CallsOf("appMetrica.reportEvent")) {
        text += report.ToText();
    }
    // The reports hold JSON inside JSON, so inner quotes arrive escaped. Without the backslashes,
    // tests can search for plain JSON text.
    std::erase(text, '\\');
    return text;
}

// Writes the text as it is, without the serializer, so that tests can store damaged entries.
void StoreEntries(app::Game& game, const std::string& text) {
    game.Services().Resolve<LevelsHistoryDataStorage>().SetSerializedData(text);
}

// Returns the texts of the views of this name, from the top of the screen down.
std::string Column(Robot& robot, const std::string& name) {
    // The key is the number after the first comma in the answer to "tree", and the map sorts by
    // it. Of two views at the same height only the later text would remain.
    std::map<int, std::string> byHeight;
    for (int i = 1; robot.Shows(fmt::format("{}#{}", name, i)); ++i) {
        const std::string view = fmt::format("{}#{}", name, i);
        const std::string place = robot.Do("tree " + view);
        byHeight[std::stoi(place.substr(place.find(',') + 1))] = robot.Text(view);
    }
    std::string texts;
    for (const auto& [height, text] : byHeight) texts += text + "; ";
    return texts;
}

TEST(HistoryPlay, TheEighthWinOpensItAndPutsThePerfectRecordAtStake) {
    Robot robot(HistoryAlone());
    LevelPlayer(robot).BeginFirstLevel();
    LevelPlayer(robot).EnterRight();
    // Together with the first level, which is begun but not won, this makes 8 started and 7 won,
    // one win short of the 8 that HistoryAlone demands.
    robot.Ask(CountLevels<7, 7>);
    robot.Restart();
    robot.Until("main_screen");
    EXPECT_FALSE(robot.Shows("main_screen/history"));
    robot.Tap("main_screen/continue");
    robot::WinLevel(robot);
    robot.Do("until final_screen; wait 3");
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap Home; gone final_screen");
    EXPECT_FALSE(robot.Shows("history/unseen"));
    robot.Do(FirstVisitToHistory);
    EXPECT_EQ(robot.Text("done_title"), "All caught up");
    EXPECT_EQ(robot.Text("record/count"), "8 / 8");
    EXPECT_FALSE(robot.Shows("history_screen/continue"));

    robot.Do("tap history_screen/new_game; wait 0.6; tap Easy; gone history_screen");
    LevelPlayer(robot).Lose();
    // The ninth level is listed as soon as it is lost, yet the started total stays at 8, because
    // it leaves out the level in progress.
    EXPECT_EQ(robot.Ask(Totals), "8 of 8, 1 listed, 1 new");
    robot.Do("tap 'Give up'; wait 0.25; tap 380,1032; until defeat_warning; wait 0.5");  // a double tap
    EXPECT_THAT(robot.Text("defeat_warning/sentence"), HasSubstr("perfect record"));
    robot.Do("tap defeat_warning/one_more_life; gone defeat_warning");
    EXPECT_EQ(robot.Ask(Totals), "8 of 8, 0 listed, 0 new") << "who plays on has not left the level";

    // The result is checked only after a second start, since the first one may still run on the
    // settings it had before.
    robot.Options().remote = R"({"levels_history_settings": {"enabled": false}})";
    robot.Do("restart; until main_screen; wait 2; restart; until main_screen");
    EXPECT_FALSE(robot.Shows("main_screen/history"));
}

TEST(HistoryPlay, ThreeLeftLevelsAreWonBackForAPerfectRecord) {
    Robot robot(HistoryAlone());
    ReachHubWithHistory(robot, CountLevels<10, 10, Medium>);
    // Each of these calls leaves the level in progress and starts the one it names. So the first
    // level, an Easy one and a Medium one end up in the list, and the last Easy one stays in
    // progress.
    LeaveLevelFor(robot, "Easy");
    robot.Do("date 2025-03-14T09:00:00");
    LeaveLevelFor(robot, "Medium");
    LeaveLevelFor(robot, "Easy");
    EXPECT_EQ(robot.Text("history/unseen"), "3");
    const std::string inProgress = robot.Ask(robot::ClassicLevelText);

    robot.Do(FirstVisitToHistory);
    EXPECT_EQ(Column(robot, "date"), "14 March; 12 March; ");
    EXPECT_EQ(Column(robot, "difficulty"), "Medium; Easy; Easy; ") << "the favourite leads its day";
    // The 10 counted levels, the first level and three new ones make 14 started; without the one
    // in progress that is 13.
    EXPECT_EQ(robot.Ask(Totals), "10 of 13, 3 listed, 0 new");
    // 10 of 13 is 76.9 percent, reported as 77.
    EXPECT_THAT(robot.Ask(HistoryReports),
                HasSubstr(R"("levels_history":{"open":"main_page","win_rate":77,"levels_count":3})"));

    // An attempt that is left or lost changes nothing.
    robot.Do("tap Medium; gone history_screen");
    LevelPlayer(robot).EnterRight();
    robot.Do("tap navigation/back; until leave_dialog");
    EXPECT_THAT(robot.Text("leave_dialog/message"), HasSubstr("will be lost"));
    robot.Do("tap leave_dialog/leave; gone game_screen; tap Medium; gone history_screen");
    LevelPlayer(robot).Lose();
    robot.Do("tap ways_out/left; gone game_screen");
    EXPECT_EQ(robot.Ask(Totals), "10 of 13, 3 listed, 0 new");

    robot.Do("tap Medium; gone history_screen");
    robot::WinLevel(robot);
    // The kill comes shortly after the win, and the game must still return to the result, so the
    // win has to be stored by then.
    robot.Do("wait 0.2; kill; until final_screen; wait 3");
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap final_screen/on; gone final_screen");
    // Read right after the return, while the old count still stands; three seconds later it has
    // moved up.
    EXPECT_EQ(robot.Text("record/count"), "10 / 13");
    robot.Wait(3);
    EXPECT_EQ(robot.Text("record/count"), "11 / 13");
    EXPECT_EQ(Column(robot, "difficulty"), "Easy; Easy; ");

    WinHistoryRow(robot, FirstRow);
    robot.Do("tap final_screen/on; gone final_screen; wait 3");
    EXPECT_EQ(Column(robot, "date"), "12 March; ");
    // Only 12 of 13 are won at this point, so the record is not perfect yet.
    EXPECT_THAT(robot.Ask(HistoryReports), Not(HasSubstr("win_rate_achievement_unlocked")));

    WinHistoryRow(robot, FirstRow);
    EXPECT_THAT(robot.Ask(HistoryReports), HasSubstr(R"("levels_history":"win_rate_achievement_unlocked")"));
    // The escape key must not close the reward, because the next step needs its button.
    robot.Do("tap final_screen/on; until history_reward; wait 1; key escape; wait 0.5");
    robot.Do("tap history_reward/take; gone history_reward; until done_title");
    EXPECT_EQ(robot.Ask(Totals), "13 of 13, 0 listed, 0 new");
    EXPECT_EQ(robot.Ask(robot::ClassicLevelText), inProgress);
    robot.Do("tap history_screen/back; until main_screen; tap main_screen/history; gone main_screen");
    robot.Do("tap history_screen/continue; until game_screen");
}

TEST(HistoryPlay, TheStatisticsMendTheList) {
    Robot robot(HistoryAlone());
    ReachHubWithHistory(robot, [](app::Game& game) {
        // This text cannot be parsed, so the list has to be rebuilt from the statistics alone: 14
        // started less 2 won gives 12 entries.
        StoreEntries(game, "\x01noise[{");
        CountLevels<14, 2, Hard>(game);
    });
    robot.ExpectComplaint("the history of levels is damaged");
    EXPECT_EQ(robot.Text("history/unseen"), "9+");
    const auto list = *LevelsHistoryDataSerializer::Deserialize(robot.Ask(StoredEntries));
    std::set<int> indexes;
    for (const LevelsHistoryData& entry : list) {
        // A rebuilt entry has -1 in place of its day. Its index is compared with itself here,
        // because the test leaves open which levels are picked, and is checked below.
        EXPECT_EQ(entry, (LevelsHistoryData{-1, Hard, entry.Index, "6"}));
        indexes.insert(entry.Index);
    }
    EXPECT_EQ(indexes.size(), 12U);
    EXPECT_LT(*indexes.rbegin(), 14) << "only levels that the player has reached";

    // Ten more wins leave 14 - 12 = 2 unsolved levels, so the list is cut to its first two
    // entries.
    robot.Ask(CountLevels<0, 10, Hard>);
    robot.Do("restart; until main_screen");
    EXPECT_EQ(robot.Ask(StoredEntries), LevelsHistoryDataSerializer::Serialize({list[0], list[1]}));
    EXPECT_EQ(robot.Text("history/unseen"), "2");

    // However many levels are unsolved, the list stops at 2000 entries. The second start shows
    // that a full list stays as it is.
    robot.Ask(CountLevels<2'000'000'000, 0, Hard>);
    for (int start = 0; start < 2; ++start) {
        robot.Do("restart; until main_screen");
        EXPECT_THAT(robot.Ask(Totals), HasSubstr("2000 listed, 2000 new"));
    }
}

TEST(HistoryPlay, OddEntriesDoNoHarm) {
    Robot robot(HistoryAlone());
    robot.ExpectComplaint("some of its entries are left out");
    robot.ExpectComplaint("../x");
    ReachHubWithHistory(robot, [](app::Game& game) {
        // The third and the last entry name the same level and differ only in their day, which
        // makes them twins.
        StoreEntries(game, R"([
            {"_playDay":739319,"_difficulty":2,"_index":1,"_version":"../x"},
            {"_playDay":739319,"_difficulty":2,"_index":2,"_version":null},
            {"_playDay":739318,"_difficulty":2,"_index":3,"_version":"gone"},
            {"_playDay":739318,"_difficulty":5,"_index":3,"_version":"6"},
            {"_playDay":739318,"_difficulty":2,"_index":-1,"_version":"6"},
            {"_playDay":99999999999,"_difficulty":2,"_index":3,"_version":"gone"}])");
        CountLevels<4, 0, Hard>(game);
        CountLevels<12, 12>(game);
    });
    robot.Do(FirstVisitToHistory);
    EXPECT_EQ(Column(robot, "date"), "9 March; Earlier; ") << "a day without levels has no heading";
    // 4 Hard and 12 Easy levels are counted as started and 12 as won, and the level in progress is
    // left out. The 4 unsolved ones match the length of the list.
    EXPECT_EQ(robot.Ask(Totals), "12 of 16, 4 listed, 0 new");

    WinHistoryRow(robot, "320,610");
    robot.Do("tap final_screen/on; gone final_screen");
    EXPECT_EQ(Column(robot, "start"), "Start; Continue; ") << "its twin is not solved";
    // The player is called away in the middle of the departure.
    robot.Ask(robot::OpenScreenNamed<"MainScreenView">);
    robot.Do("gone history_screen; tap main_screen/history; gone main_screen; wait 0.5");
    EXPECT_EQ(Column(robot, "date"), "9 March; ") << "the entry of the won level's own day has gone";
}

// The numbers are template arguments because the callers take a plain function pointer, which
// cannot capture. The block is added to the current screen once, and later calls find it there and
// update it.
template <int Won, int Started, bool IsOwn>
void ShowProfileBlock(app::Game& game) {
    auto* screen = game.Services().Resolve<ui::IScreensManager>().CurrentScreen();
    engine::Node& root = dynamic_cast<ui::SelfControlledScreen&>(*screen).GetNode();
    auto* block = root.FindDown<LevelsHistoryProfileStatisticsView>();
    if (!block) {
        const auto view = game.Services().Resolve<engine::Library>().GetTemplate("meta/history/ProfileBlock");
        block = view.Create(game.Services(), &root).Find<LevelsHistoryProfileStatisticsView>();
    }
    block->UpdateView(Won, Started, IsOwn);
}

TEST(HistoryPlay, TheBlockOfAProfileLeadsToItOnlyWhileThereIsSomethingToSolve) {
    Robot robot(HistoryAlone());
    ReachHubWithHistory(robot, CountLevels<7, 6>);
    const auto shown = [&](void (*show)(app::Game&)) {
        robot.Ask(show);
        robot.Wait(0.1);
        return robot.Text("record_percent") + (robot.Shows("to_history") ? " way" : "") +
               (robot.Shows("record_complete") ? " tick" : "");
    };
    EXPECT_EQ(shown(ShowProfileBlock<7, 7, true>), "100% tick");
    // A player without any started level has a full record, not an empty one.
    EXPECT_EQ(shown(ShowProfileBlock<0, 0, true>), "100% tick");
    // 199 of 200 is 99.5 percent but shows as 99, so 100 is kept for a complete record; 6 of 7, or
    // 85.7, is rounded to 86.
    EXPECT_EQ(shown(ShowProfileBlock<199, 200, false>), "99%");
    EXPECT_EQ(shown(ShowProfileBlock<6, 7, true>), "86% way");
}

TEST(HistoryPlay, ThePercentSignStandsWhereTheLanguagePutsIt) {
    robot::SessionOptions options = HistoryAlone();
    options.language = "Turkish";
    Robot robot(options);
    robot::ReachMainScreen(robot);
    robot.Ask(ShowProfileBlock<6, 7, true>);
    robot.Wait(0.1);
    EXPECT_EQ(robot.Text("record_percent"), "%86");
}

}  // namespace
}  // namespace meta
