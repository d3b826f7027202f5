#include "robot/damage/Examination.h"

#include "robot/EventScreens.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Survivor.h"

namespace robot {

namespace {

constexpr int MostDialogs = 30;
constexpr int LongestSearch = 60;  // how long to wait for a rival, in seconds

// Each way leads from the main screen over these buttons.
const std::vector<std::vector<std::string>> WaysToScreens = {
    {"main_screen/streak"},
    {"main_screen/history"},
    {"main_screen/trophies"},
    {"main_screen/day"},
    {"main_screen/postcards"},
    {"main_screen/climb_race"},
    {"main_screen/dive_race"},
    {"main_screen/recap_button"},
    {"main_screen/rank"},
    {"bottom_panel/battle"},
    {"bottom_panel/profile", "showcase/see_all"},
    {"bottom_panel/friends", "social_screen/friend", "showcase/see_all"},
};

// The engine logs these words with an error that no code has caught.
constexpr std::array LastResorts = {
    "(unobserved: ",    "failed to handle a pointer event)",
    "(the layout of ",  "(a component on ",
    "handler failed)",  "(a service's tick failed)",
    "(a tween",         "(an action for the main thread failed)",
    "(a start-up step", "(work in the background failed)",
    "(a toast was not", "(a listener of the application failed)",
    "bad_alloc",
};

}  // namespace

void Examination::Settle() {
    for (int count = 0; Survivor(_robot).CloseDialog(); ++count) {
        if (count > MostDialogs) throw std::runtime_error("the dialogs do not end: " + _robot.Do("texts"));
    }
}

bool Examination::Enter(const std::string& button) {
    if (!_robot.Shows(button)) return false;
    if (button.starts_with("showcase/")) _robot.Do("scroll profile_screen -3; step 4 0.25");
    _robot.Do("tap " + button + "; step 4 0.25");
    Settle();
    return true;
}

void Examination::VisitScreens() {
    for (const std::vector<std::string>& way : WaysToScreens) {
        if (!Enter(way.front())) continue;
        for (std::size_t i = 1; i < way.size() && Enter(way[i]);) ++i;
        Survivor(_robot).GoHome();
    }
    // This one is not open at all times, and the end of the strip with its tile may be out of sight.
    _robot.Do("open CompetitionScreen; step 4 0.25");
    Survivor(_robot).GoHome();
    for (const std::string screen : {"StatisticsScreenView", "SettingsScreenView"}) {
        _robot.Do("open " + screen + "; step 4 0.25");
        if (_robot.Ask(CurrentScreen) != screen) throw std::runtime_error(screen + " does not open");
        Survivor(_robot).GoHome();
    }
}

bool Examination::ComeToBoard(Mode mode) {
    if (mode == Mode::Classic) Survivor(_robot).ComeToBoard();
    if (mode == Mode::Daily) Enter("main_screen/day") && Enter("play_day");
    if (mode == Mode::Set) Enter("bottom_panel/sets") && Enter("set_6x6") && Enter("level_set_screen/play");
    if (mode == Mode::Battle && Enter("bottom_panel/battle") && _robot.Shows("battle_screen/find")) {
        _robot.Do("tap battle_screen/find; step 20 0.25");
        for (int second = 0; second < LongestSearch && _robot.Shows("battle_screen"); ++second)
            _robot.Do("step 4 0.25");
        Settle();
    }
    return _robot.Ask(CurrentScreen) == "GameScreenView";
}

void Examination::WinLevels() {
    Survivor(_robot).Win();
    for (const Mode mode : {Mode::Daily, Mode::Set, Mode::Battle}) {
        if (ComeToBoard(mode)) {
            LevelPlayer(_robot).SolveAllButOne();
            LevelPlayer(_robot).Solve();
        }
        Survivor(_robot).GoHome();
    }
}

void Examination::CheckLog() const {
    for (const std::string& complaint : _robot.Complaints()) {
        // The cloud refuses a damaged sign-in, also in requests that the game has given up meanwhile.
        if (complaint.starts_with("sdk::FirestoreError: No permission")) continue;
        const auto isIn = [&](const char* words) { return complaint.contains(words); };
        if (std::ranges::any_of(LastResorts, isIn)) throw std::runtime_error(complaint);
    }
}

}  // namespace robot
