/*
 * Plays the game evening after evening as one steady player and checks by which day each screen
 * and dialog first turns up. Play runs PlayEvening once a day, with SleepUntilNextEvening in
 * between to move the clock. In an evening the robot looks at what is on top, notes it, and then
 * answers the dialog or acts on the screen until the hub offers no errand that is left. The notes
 * in firstDays are what ExpectAllMet compares with its table, so it has to come after Play. Prizes
 * are checked on the way, against the stock counted last.
 */
#include <deque>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <map>
#include <set>
#include <utility>

#include "data/storage/GenericStorage.h"
#include "engine/base/DateTime.h"
#include "robot/EventScreens.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace game {
namespace {

std::string CountStock(app::Game& game) {
    auto& stored = robot::Stored<data::GenericStorage>(game);
    return std::to_string(stored.Hints.Value() + stored.BonusLives.Value() + stored.AllNotesCount.Value());
}

// A new player with the settings that the game is shipped with. He comes each evening, follows what the game
// offers and writes down the screens and dialogs that he meets.
struct Weeks : testing::Test {
    using Buttons = std::vector<std::string>;
    static constexpr int MostSteps = 200;
    static constexpr int MostDialogsInARow = 2;

    void Note(const std::string& what) {
        // emplace succeeds only for a name that is not in the map yet, so the first day stays and
        // the diary gets one line for each screen or dialog.
        if (firstDays.emplace(what, day).second)
            diary += fmt::format("day {}, {} wins: {}\n", day, wins, what);
    }

    bool TapFirstShown(const Buttons& buttons) {
        for (const std::string& button : buttons) {
            if (!robot.Shows(button)) continue;
            robot.Tap(button);
            return true;
        }
        return false;
    }

    void Answer(const std::string& dialog) {
        // This dialog has to point at one of the lifted buttons, so finding none of them is a
        // failure and not a case for the escape key.
        if (dialog == "UnlockEventsDialog") {
            EXPECT_TRUE(TapFirstShown({"lifted/day", "lifted/climb_race", "lifted/dive_race",
                                       "lifted/competition", "lifted/postcards"}))
                << "a pointer at nothing";
        } else if (robot::ConfirmEventResult(robot)) {
            CountPrize(dialog);
        } else if (!TapFirstShown({"stage_started/play", "competition_started/play", "postcards_started/play",
                                   "take_medal", "Not now", "difficulty#2", "ok", "all_notes_tutorial"})) {
            // A dialog with none of these buttons is left with the escape key. The order of the
            // list matters: where both "Not now" and "ok" are shown, "Not now" is tapped.
            robot.Key("escape");
        }
    }

    // He spends nothing, so each prize makes his stock larger.
    void CountPrize(const std::string& dialog) {
        robot.Do("step 2 0.25");
        // The stock is renewed after each event result, also after those that need not pay, so
        // that the next comparison covers one prize only. With a stock of 10 and a prize of 5,
        // before is 10 and stock becomes 15.
        const int before = std::exchange(stock, std::stoi(robot.Ask(CountStock)));
        if (dialog == "StageCompletedDialog" || dialog == "CompetitionRewardDialog" ||
            dialog == "BattleEndRewardDialog") {
            EXPECT_GT(stock, before) << dialog << " has paid nothing on day " << day;
        }
    }

    void Win() {
        // The game screen can still be there after the win, and a second round on it must not
        // count the same win again.
        if (player.IsOver()) return;
        player.SolveAllButOne();
        player.Solve();
        ++wins;
        wantsToPlay = false;
    }

    // Returns false when the hub shows the button of no errand that is left.
    bool LeaveHub(std::deque<std::string>& errands) {
        wantsToPlay = true;
        while (!errands.empty()) {
            const bool isShown = TapFirstShown({errands.front()});
            // An errand is used up whether or not its button is shown. With {daily, battle} and no
            // daily button, daily is dropped and battle is tapped in the same call.
            errands.pop_front();
            if (isShown) return true;
        }
        return false;
    }

    // Each round handles one dialog or one screen. The evening ends on the hub when LeaveHub finds
    // nothing more to tap, and an evening that is still going after MostSteps rounds ends in the
    // exception below, with the texts on the screen.
    void PlayEvening(std::deque<std::string> errands) {
        std::set<std::string> dialogsInARow;
        for (int step = 0; step < MostSteps; ++step) {
            robot.Do("step 5 0.25");
            player.WaitForInput();
            robot.Do("step 2 0.25");
            if (const std::string dialog = robot.Ask(robot::CurrentDialog); !dialog.empty()) {
                Note(dialog);
                dialogsInARow.insert(dialog);
                // The set holds different names, so a dialog that stays for several rounds counts
                // once. A third name before any screen is seen in between is a failure.
                EXPECT_LE(std::ssize(dialogsInARow), MostDialogsInARow) << dialog << " on day " << day;
                robot.Do("step 8 0.25");
                // Some close by themselves.
                if (robot.Ask(robot::CurrentDialog) == dialog) Answer(dialog);
                continue;
            }
            dialogsInARow.clear();
            const std::string screen = robot.Ask(robot::CurrentScreen);
            Note(screen);
            if (screen == "MainScreenView") {
                if (!LeaveHub(errands)) return;
            } else if (screen == "GameScreenView") {
                Win();
            } else if (wantsToPlay && TapFirstShown({"play_day", "battle_screen/find", "set_6x6",
                                                     "level_set_screen/play"})) {
                continue;
            } else if (!TapFirstShown({"final_screen/on", "final_screen/home", "battle_screen/home"})) {
                robot.Key("escape");
            }
        }
        throw std::runtime_error(fmt::format("day {} does not end: {}", day, robot.Do("texts")));
    }

    void SleepUntilNextEvening() {
        EXPECT_EQ(robot.Quit(), 0);
        // AddDays gets the old value of day: after day 1 the clock stands at 18 March, 19:00, and
        // day is 2. The time is changed between quitting and starting, so the game finds the new
        // date when it starts.
        robot.Options().utcTicks = firstEvening.AddDays(day++).Ticks();
        robot.Do("start; step 20 0.25; gone load_screen");
    }

    // The first evening is a long one, and the second has a look at all that the hub leads to.
    void Play(int days) {
        const std::string classic = "main_screen/new_game", daily = "main_screen/day";
        const std::string battle = "bottom_panel/battle";
        robot.Do("tap 'Agree and start'; tap 'I know the rules'; until board");
        // The first count has to come before the first evening, or the first prize would be
        // compared with 0 and prove nothing.
        stock = std::stoi(robot.Ask(CountStock));
        PlayEvening({classic, classic, daily, "bottom_panel/sets", classic, classic, classic});
        SleepUntilNextEvening();
        PlayEvening({daily, classic, battle, "main_screen/history", "main_screen/streak",
                     "main_screen/trophies", "bottom_panel/profile", "bottom_panel/friends"});
        // Two evenings are over and day is 2 here, so Play(9) adds the days 3 to 9.
        while (day < days) {
            SleepUntilNextEvening();
            PlayEvening({daily, battle});
        }
        fmt::print("{}", diary);
    }

    void ExpectAllMet() {
        const std::pair<const char*, int> latestDays[] = {
            {"DailyScreenView", 1},      {"LevelSetScreenView", 1},    {"StagedRaceScreen", 1},
            {"StageCompletedDialog", 1}, {"BattleScreenView", 2},      {"LevelsHistoryScreenView", 2},
            {"StreaksScreenView", 2},    {"TrophiesScreenView", 2},    {"ProfileScreenView", 2},
            {"SocialScreen", 2},         {"PostcardsScreen", 4},       {"StageStartedDialog", 5},
            {"CompetitionScreen", 6},    {"BattleEndRewardDialog", 8}, {"SpaceRaceScreenView", 9}};
        // The number is the last day that is still in time: PostcardsScreen passes when it is
        // first met on day 4 or before, and fails on day 5.
        for (const auto& [what, latest] : latestDays) {
            const auto met = firstDays.find(what);
            EXPECT_TRUE(met != firstDays.end() && met->second <= latest)
                << what << " is not met by day " << latest;
        }
    }

    // The order of these three members matters, as the robot is built with the ticks of
    // firstEvening and the player with the robot.
    const engine::DateTime firstEvening{2025, 3, 17, 19};  // a Monday
    robot::Robot robot{{.utcTicks = firstEvening.Ticks(), .isNew = true}};
    robot::LevelPlayer player{robot};
    bool wantsToPlay = false;
    int day = 1;
    int wins = 0;
    int stock = 0;  // after the last prize
    std::map<std::string, int> firstDays;
    std::string diary;
};

TEST_F(Weeks, ADailyPlayerMeetsEachFeatureInNineDays) {
    Play(9);
    ExpectAllMet();
}

// This one takes minutes: game_tests --gtest_also_run_disabled_tests --gtest_filter='Weeks.*Three*'
TEST_F(Weeks, DISABLED_ThreeWeeksPassWithoutAFault) {
    Play(21);
    ExpectAllMet();
}

}  // namespace
}  // namespace game
