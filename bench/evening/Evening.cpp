/*
 * Plays rounds of the game through the robot and books what each step costs. Nearly every step
 * goes through Act, which runs it and then lets Book take the cost from the meter and add it to
 * the habit of that name. Rest books the quiet seconds in a map of their own, so that motion and
 * stillness stay apart. PlayRound sets the order, and its parts rely on each other: a level is
 * begun, left, continued and won, and the visits start from the main screen and return to it.
 */
#include "evening/Evening.h"

#include <array>
#include <fmt/format.h>

#include "engine/base/DateTime.h"
#include "features/collections/trophies/TrophySteps.h"
#include "meta/levelsets/LevelSetSteps.h"
#include "robot/EventScreens.h"
#include "robot/Questions.h"
#include "robot/Survivor.h"

namespace evening {

namespace {

// The round picks from these by remainder, so round 0 takes the first, and a list of three starts
// again in round 3. The level sets are four and need four rounds.
constexpr std::array Themes = {"dark", "sepia", "light"};
constexpr std::array Languages = {"Deutsch", "日本語", "English"};
constexpr std::array LevelSets = {"16x16", "samurai", "6x6", "top_hardest"};

}  // namespace

// The start comes from the options of the robot, so Minutes counts the time of the game's own
// clock and not that of the machine.
Evening::Evening(robot::Robot& robot, Meter& meter)
    : _robot(robot), _player(robot), _meter(meter), _startTicks(robot.Options().utcTicks) {
    Act("arrive", "until main_screen; wait 3");
    GoHome();
}

double Evening::Minutes() {
    return engine::TimeSpan(std::stoll(_robot.Do("clock")) - _startTicks).TotalMinutes();
}

void Evening::PlayRound() {
    Rest("main screen");
    VisitEvents();
    VisitCollections();
    VisitMenus();
    BeginLevel();
    UseTools();
    TakeBreak();
    // Rounds 0, 3, 6 and so on lose first. The extra life then leads back into the same level,
    // which Win finishes.
    if (_round % 3 == 0) Lose();
    Win();
    PlayOtherKinds();
    Act("put away and save", "hide; wait 2; show; wait 3");
    GoHome();
    ++_round;
}

void Evening::BeginLevel() {
    Act("open difficulties", "tap main_screen/new_game; wait 1");
    Rest("difficulties");
    Act("new game", [this] {
        // The tiles are counted from 1: round 0 taps #1, round 4 taps #5 and round 5 taps #1
        // again.
        _robot.Do(fmt::format("tap difficulty#{}; wait 1", 1 + _round % 5));
        robot::TapFirstShown(_robot, {"start_dialog/start"});
        _robot.Do("until board 60; wait 3");
    });
    CloseDialogs();
    Rest("level");
}

void Evening::UseTools() {
    // All eight notes share one name, so a round adds eight to the times of that habit.
    for (int i = 0; i < 8; ++i) Act("note", [this] { _player.EnterNote(), _robot.Wait(1); });
    Act("mistake", [this] { _player.EnterWrong(), _robot.Wait(2); });
    Act("undo", "tap tools/undo; wait 1");
    Act("hint", "tap tools/hint; wait 3");
    CloseDialogs();
}

void Evening::TakeBreak() {
    Act("pause", "tap clock; wait 1");
    Rest("pause");
    Act("close a dialog", "tap pause_dialog/continue; wait 1");
    Act("open themes", "tap navigation/theme; wait 1");
    Act("change theme", fmt::format("tap settings_dialog/{}; wait 1", Themes[_round % Themes.size()]));
    CloseDialogs();
    Act("leave", "tap navigation/back; wait 1; tap leave_dialog/leave; until main_screen 60; wait 1");
    CloseDialogs();
    Act("continue", "tap main_screen/continue; until board 60; wait 3");
    CloseDialogs();
}

void Evening::Lose() {
    Act("defeat", [this] { _player.Lose(); });
    Rest("defeat");
    Act("one more life", "tap one_more_life; gone defeat_dialog 60; wait 2");
}

void Evening::Win() {
    while (!_player.IsOver()) {
        _player.EnterRight();
        // Without this check the digit that ends the level would be booked as a common digit. Its
        // cost is left for the next step, the win, to which it belongs.
        if (_player.IsOver()) break;
        Act("digit", "wait 1");
    }
    Act("win: classic", [this] { robot::AwaitResult(_robot, 60), _robot.Wait(8); });
    CloseDialogs();
    Rest("result");
    GoHome();
}

void Evening::PlayOtherKinds() {
    Act("open daily", "open DailyScreenView; wait 1");
    CloseDialogs();
    Act("turn daily", "tap earlier; wait 1; tap earlier; wait 1; tap later; wait 1; tap later; wait 1");
    Rest("daily");
    // A day without this button is passed over, and the round goes on from the main screen.
    if (_robot.Shows("play_day")) {
        Act("begin daily", "tap play_day; until board; wait 1");
        WinAtOnce("daily");
    }
    GoHome();

    Visit("level sets", "tap bottom_panel/sets");
    Act("open a set", [this] { levelsets::OpenSet(_robot, LevelSets[_round % LevelSets.size()]); });
    CloseDialogs();
    Rest("a set");
    Act("begin a set", [this] { levelsets::StartSetLevel(_robot); });
    Rest("level of a set");
    Act("fill a set", "fill; wait 1");  // the keys turn to the page of the last digit
    Act("win: set", [this] { levelsets::WinAllGrids(_robot); });
    AfterWin("set");

    Visit("history", "tap main_screen/history");
    Act("begin history", "tap main_screen/history; wait 1; tap puzzle#1; until board; wait 1");
    WinAtOnce("history");

    Visit("battles", "tap bottom_panel/battle");
    Act("begin a battle", "tap bottom_panel/battle; wait 1; tap find; until battle_header 30; wait 4");
    Rest("battle");
    WinAtOnce("battle");
}

void Evening::WinAtOnce(const std::string& kind) {
    CloseDialogs();
    Act("win: " + kind, [this] { robot::WinLevel(_robot); });
    AfterWin(kind);
}

void Evening::AfterWin(const std::string& kind) {
    Act("result: " + kind, [this] { robot::AwaitResult(_robot, 60), _robot.Wait(6); });
    CloseDialogs();
    // A new piece of a postcard leads away from the result by itself.
    Act("after: " + kind, [this] {
        _robot.Wait(3);
        _player.WaitForInput();
        // An open dialog would take the tap, so the button is tried only when none is there.
        if (_robot.Ask(robot::CurrentDialog).empty()) robot::TapFirstShown(_robot, {"final_screen/on"});
        _robot.Wait(4);
    });
    GoHome();
}

// The tile of an event goes when the player has won it.
void Evening::VisitEvents() {
    for (const std::string tile : {"postcards", "paper_tile", "climb_race", "dive_race"}) {
        if (_robot.Shows("events_row/" + tile)) Visit(tile, "tap events_row/" + tile);
    }
}

void Evening::VisitCollections() {
    using trophies::OpenPanel;
    using enum trophies::TrophiesPanelType;
    // Each name comes with a function made for one kind of panel, which the robot is asked to run.
    // The seven visits differ in nothing else.
    for (const auto& [name, open] :
         {std::pair("medals", &OpenPanel<Daily>), std::pair("battle trophies", &OpenPanel<Battle>),
          std::pair("paper cups", &OpenPanel<PaperRace>), std::pair("space cups", &OpenPanel<SpaceRace>),
          std::pair("climb trophies", &OpenPanel<ClimbRace>),
          std::pair("dive trophies", &OpenPanel<DiveRace>),
          std::pair("all postcards", &OpenPanel<Postcards>)}) {
        Visit(name, [&] { _robot.Ask(open); });
    }
    Visit("streak", "tap main_screen/streak");
    Visit("streak's rules", "open StreakTutorialScreenView");
    Visit("achievements", "open AchievementsScreenView");
    Visit("recap", "open YearRecapScreen");
    Visit("profile", "tap bottom_panel/profile");
    Visit("friends", "tap bottom_panel/friends");
    Visit("a friend", "tap bottom_panel/friends; wait 1; tap social_screen/friend#2");
}

void Evening::VisitMenus() {
    Act("open ranks", "tap main_screen/rank; wait 1");
    Act("scroll ranks", "drag 320,500 320,800; wait 1");
    CloseDialogs();
    Act("open statistics", "open StatisticsScreenView; wait 1");
    Act("turn statistics", "tap easy_tab; wait 1; tap medium_tab; wait 1");
    Rest("statistics");
    Act("back", "key escape; wait 1");
    CloseDialogs();
    Act("open settings", "open SettingsScreenView; wait 1");
    Rest("settings");
    Act("open languages", "tap settings_screen/language; wait 1");
    Act("change language", fmt::format("tap {}; wait 1", Languages[_round % Languages.size()]));
    CloseDialogs();
    Act("back", "key escape; wait 1");
    CloseDialogs();
}

void Evening::Visit(const std::string& place, const std::string& script) {
    // The script is captured by reference, which is fine because the other overload runs it before
    // it returns.
    Visit(place, [&] { _robot.Do(script); });
}

// Dialogs are closed after the opening and again after the scrolling, since either may bring one
// up, and an open dialog would spoil the rest that follows. Going home last lets the next visit
// start from a known place.
void Evening::Visit(const std::string& place, const std::function<void()>& open) {
    Act("open " + place, [&] { open(), _robot.Wait(1.5); });
    CloseDialogs();
    Act("scroll " + place, "drag 320,800 320,400 0.1; wait 0.6; drag 320,400 320,800 0.1");
    CloseDialogs();
    Rest(place);
    GoHome();
}

void Evening::GoHome() {
    Act("go home", [this] { robot::Survivor(_robot).GoHome(); });
}

void Evening::Act(const std::string& name, const std::function<void()>& action) {
    try {
        action();
    } catch (const std::exception& error) {
        // The message names the round, counted from 1, and the step, as in "round 1, undo: ...". A
        // step that throws is not booked, and the error ends the evening, since nothing here
        // catches it.
        throw std::runtime_error(fmt::format("round {}, {}: {}", _round + 1, name, error.what()));
    }
    Book(_actions[name]);
}

void Evening::Act(const std::string& name, const std::string& script) {
    Act(name, [&] { _robot.Do(script); });
}

void Evening::Rest(const std::string& place) {
    // Two seconds for motion to end are booked as an action. That empties the meter, so the next
    // two seconds alone count as rest.
    Act("come to rest", "wait 2");
    _robot.Wait(2);
    Book(_rests[place]);
}

void Evening::Book(Habit& habit) {
    const Cost cost = _meter.TakeCost();
    // The first cost is kept apart but also goes into the sum, so the longest frame of all is
    // never below that of the first time.
    if (habit.times++ == 0) habit.first = cost;
    habit.all += cost;
}

// This also closes the dialogs that the game opens by itself, some of which ignore the back key.
void Evening::CloseDialogs() {
    // The tries 0 to 10 are made, and the next one throws if a dialog is still open. Even tries
    // press the key and odd ones tap the screen, as some dialogs answer to only one of them. A
    // confirmed event result uses up a try as well.
    for (int attempt = 0; !_robot.Ask(robot::CurrentDialog).empty(); ++attempt) {
        if (attempt > 10) throw std::runtime_error(_robot.Ask(robot::CurrentDialog) + " does not close");
        if (robot::ConfirmEventResult(_robot)) {
            Act("close a dialog", "wait 4");
            continue;
        }
        const char* way = attempt % 2 == 0 ? "key escape" : "tap 320,900";
        Act("close a dialog", fmt::format("{}; wait 1.5", way));
    }
}

}  // namespace evening
