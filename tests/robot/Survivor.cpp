#include "robot/Survivor.h"

#include <filesystem>
#include <fmt/format.h>

#include "app/Game.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "engine/data/preferences/Preferences.h"
#include "robot/EventScreens.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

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
        return "damaged";
    }
}

std::string Wins(app::Game& game) {
    auto& all = game.Services().Resolve<statistics::IStatisticsManager>();
    const statistics::ILevelStatistics& classic = *all.Get<statistics::ICoreLevelStatistics>();
    return std::to_string(classic.FinishedCount());
}

}  // namespace

std::string StoredProgress(app::Game& game) {
    const auto& stored = game.Services().Resolve<Preferences>();
    return fmt::format("points {}, wins {}, hints {}, lives {}, all notes {}, skill {}, theme {}, board {}",
                       stored.GetString("points_st_db", "0"),
                       stored.GetString("level_finished_st_db.Easy", "0"), stored.GetInt("hints_db"),
                       stored.GetInt("bonus_lives_db"), stored.GetInt("all_notes_count_db"),
                       stored.GetInt("selected_skill_level"), stored.GetString("theme_db", "light"),
                       BoardOf(stored.GetString("level_state_db")));
}

void CopyRunFolder(const std::string& from, const std::string& to) {
    DeleteFile(from + "/links");
    DeleteFolder(to);
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
}

void Survivor::Arrive() {
    for (int second = 0;; ++second) {
        _robot.Do("step 10 0.1");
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

bool Survivor::CloseDialog() {
    _robot.Do("step 6 0.1");
    LevelPlayer(_robot).WaitForInput();
    // A clock that has jumped ahead brings the year's recap, which must be read to its end.
    while (_robot.Ask(CurrentScreen) == "YearRecapScreen") _robot.Do("tap recap_next; step 6 0.1");
    if (_robot.Ask(CurrentDialog).empty()) return false;
    if (ConfirmEventResult(_robot)) return true;
    if (TapFirstShown(_robot, {"streak_dialog/let_go"})) return true;
    _robot.Do("key escape; step 6 0.1");
    if (!_robot.Ask(CurrentDialog).empty()) _robot.Do("tap 320,1100");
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
            _robot.Do("step 5 0.1");
            TapFirstShown(_robot, {"leave_dialog/leave"});
        } else {
            _robot.Key("escape");
        }
    }
    throw std::runtime_error("there is no way home: " + _robot.Do("texts"));
}

void Survivor::Win() {
    ComeToBoard();
    const long long before = std::stoll(_robot.Ask(Wins));
    LevelPlayer player(_robot);
    player.SolveAllButOne();
    player.Solve();
    AwaitResult(_robot);
    GoHome();
    const long long after = std::stoll(_robot.Ask(Wins));
    if (after != before + 1) throw std::runtime_error(fmt::format("{} wins and one are {}", before, after));
}

std::string Survivor::Log() {
    return ReadFile(_robot.Options().folder + "/logs/game.log").value_or("");
}

}  // namespace robot
