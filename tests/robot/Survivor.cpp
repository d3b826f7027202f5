/*
 * Plays the part of a player who returns to a game in an unknown state. Arrive brings him through
 * the start, and GoHome and ComeToBoard then look at the screen again and again, making one move
 * each time until they are where they want to be. Both call CloseDialog first, because an open
 * dialog comes before anything on the screen below. The loops are bounded, and their errors quote
 * the visible texts. StoredProgress and StoredTrophies sum up the saved values in one line, so
 * that two states can be compared as texts.
 */
#include "robot/Survivor.h"

#include <filesystem>
#include <fmt/format.h>

#include "app/Game.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "engine/data/preferences/Preferences.h"
#include "robot/EventScreens.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Reach.h"
#include "robot/Sight.h"

namespace robot {

using namespace engine;

namespace {

constexpr int LongestStart = 75;  // in seconds, when no service answers
constexpr int MostSteps = 60;

std::string BoardOf(const std::string& savedLevel) {
    if (savedLevel.empty()) return "none";
    try {
        const Json level = Json::Parse(savedLevel);
        return fmt::format("{} with {} mistakes", level["state"].ToText(), level.Get<int>("mistakes_count"));
    } catch (const JsonError&) {
        // Unreadable JSON becomes a word in the line instead of an exception, so the other values
        // are still reported.
        return "damaged";
    }
}

std::string Wins(app::Game& game) {
    auto& all = game.Services().Resolve<statistics::IStatisticsManager>();
    const statistics::ILevelStatistics& classic = *all.Get<statistics::ICoreLevelStatistics>();
    return std::to_string(classic.FinishedCount());
}

}  // namespace

// Reads the saved preferences, not the running statistics that Wins asks. A missing key shows up
// as its default, so a key that is renamed in the game looks like lost progress here.
std::string StoredProgress(app::Game& game) {
    const auto& stored = game.Services().Resolve<Preferences>();
    return fmt::format("points {}, wins {}, hints {}, lives {}, all notes {}, skill {}, theme {}, board {}",
                       stored.GetString("points_st_db", "0"),
                       stored.GetString("level_finished_st_db.Easy", "0"), stored.GetInt("hints_db"),
                       stored.GetInt("bonus_lives_db"), stored.GetInt("all_notes_count_db"),
                       stored.GetInt("selected_skill_level"), stored.GetString("theme_db", "light"),
                       BoardOf(stored.GetString("level_state_db")));
}

std::string StoredTrophies(app::Game& game) {
    const auto& stored = game.Services().Resolve<Preferences>();
    std::string text = fmt::format(
        "streaks {}, daily puzzles {}, battles {}", stored.GetString("streaks_history"),
        stored.GetString("daily_finished_count", "0"), stored.GetString("battle_won_levels_count", "0"));
    for (const char* count : {"daily_months_completed", "battle_gold_count", "postcards_wins_count",
                              "competitions_first_places_count_first.PaperRace",
                              "climb_race_bronze_trophies_count", "dive_race_bronze_trophies_count"}) {
        text += fmt::format(", {} {}", count, stored.GetInt(count));
    }
    // The records are only counted, because they hold the time of the claim, which a kill delays.
    for (const char* history :
         {"daily_trophies_db", "battle_history", "postcards_history", "competition_history_db",
          "climb_race_events_history", "dive_race_events_history"}) {
        // Counts the opening braces without the outer one: {"a": {}, "b": {}} has three and so two
        // records. This holds as long as a record contains no further object.
        text += fmt::format(", {} {}", history, std::ranges::count(stored.GetString(history, "{}"), '{') - 1);
    }
    return text;
}

void CopyRunFolder(const std::string& from, const std::string& to) {
    // The pipe is deleted from the source folder itself.
    DeleteFile(from + "/links");
    // The copy would fail on files that already exist, and old files would mix with the new ones.
    DeleteFolder(to);
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
}

void Survivor::Arrive() {
    for (int second = 0;; ++second) {
        // Ten steps of 0.1 make one second of game time, so `second` counts the seconds since the
        // start.
        _robot.Do("step 10 0.1");
        // This round counts as a second but skips the check of the limit, so the start never fails
        // right after an answer.
        if (AnswerService(_robot)) continue;
        if (_robot.Shows("terms/agree")) {
            _robot.Do("tap terms/agree; gone terms");
        } else if (_robot.Shows("skill_check/expert")) {
            _robot.Do("tap skill_check/expert; gone skill_check");
        } else if (_robot.Shows("screens") && !_robot.Shows("load_screen")) {
            return LevelPlayer(_robot).WaitForInput();
        }
        if (second > LongestStart) throw std::runtime_error("the game does not start: " + _robot.Do("texts"));
    }
}

// True means that something was done and the caller should look again, not that no dialog is left.
// False is returned only when no dialog is shown.
bool Survivor::CloseDialog() {
    _robot.Do("step 6 0.1");
    LevelPlayer(_robot).WaitForInput();
    if (AnswerService(_robot)) return true;
    // A clock that has jumped ahead brings the year's recap, which must be read to its end.
    while (_robot.Ask(CurrentScreen) == "YearRecapScreen") _robot.Do("tap recap_next; step 6 0.1");
    const std::string dialog = _robot.Ask(CurrentDialog);
    if (dialog.empty()) return false;
    if (ConfirmEventResult(_robot)) return true;
    if (TapFirstShown(_robot, {"streak_dialog/let_go", "streak_dialog/not_now"})) return true;
    _robot.Do("key escape; step 6 0.1");
    // Where the back key does nothing, he tries one button after the other.
    if (_robot.Ask(CurrentDialog) != dialog) return true;
    const Reach reach = Reach::Of(_robot);
    if (!reach.targets.empty())
        _robot.Do("tap " + reach.targets[_triedButtons++ % reach.targets.size()].place);
    return true;
}

void Survivor::ComeToBoard() {
    for (int step = 0; step < MostSteps; ++step) {
        if (CloseDialog()) continue;
        if (_robot.Shows("skip_button")) {
            _robot.Tap("skip_button");
        } else if (_robot.Shows("main_screen/continue")) {
            _robot.Tap("main_screen/continue");
        } else if (_robot.Shows("main_screen")) {
            _robot.Do("tap main_screen/new_game; wait 0.5; tap difficulty#1");
        } else if (_robot.Shows("board")) {
            return;
        } else {
            GoHome();
        }
    }
    throw std::runtime_error("no level can be played: " + _robot.Do("texts"));
}

void Survivor::GoHome() {
    for (int step = 0; step < MostSteps; ++step) {
        if (CloseDialog()) continue;
        const std::string screen = _robot.Ask(CurrentScreen);
        if (screen == "MainScreenView") return;
        if (screen == "FinalScreen") {
            if (!TapFirstShown(_robot, {"final_screen/home", "final_screen/on"})) _robot.Do("tap 320,600");
        } else if (screen == "GameScreenView") {
            if (!TapFirstShown(_robot, {"skip_button", "navigation/back"})) _robot.Key("escape");
            // The question whether to leave needs a moment to appear. It may also not come at all,
            // so the result of the tap is ignored and the next round looks at the screen again.
            _robot.Do("step 5 0.1");
            TapFirstShown(_robot, {"leave_dialog/leave", "battle_exit_dialog/leave"});
        } else {
            _robot.Key("escape");
        }
    }
    throw std::runtime_error("there is no way home from " + Sight::Of(_robot).Activity() + ": " +
                             Replace(_robot.Do("texts"), "\n", " | "));
}

void Survivor::Win() {
    ComeToBoard();
    // Counted only once the board is reached, so that nothing on the way there can change the
    // result.
    const long long before = std::stoll(_robot.Ask(Wins));
    LevelPlayer player(_robot);
    player.SolveAllButOne();
    player.Solve();
    AwaitResult(_robot);
    GoHome();
    const long long after = std::stoll(_robot.Ask(Wins));
    // Fails on a win that was lost as well as on one counted twice: after 4 wins only 5 will do.
    if (after != before + 1) throw std::runtime_error(fmt::format("{} wins and one are {}", before, after));
}

std::string Survivor::Log() {
    // A missing log file gives an empty text.
    return ReadFile(_robot.Options().folder + "/logs/game.log").value_or("");
}

}  // namespace robot
