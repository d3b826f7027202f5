#include "evening/Evening.h"

#include <array>
#include <fmt/format.h>

#include "robot/EventScreens.h"
#include "robot/Questions.h"

namespace evening {

namespace {

constexpr std::array Themes = {"dark", "sepia", "light"};
constexpr std::array Languages = {"Deutsch", "日本語", "English"};

}  // namespace

Evening::Evening(robot::Robot& robot, Meter& meter) : _robot(robot), _player(robot), _meter(meter) {
    Act("start", [this] { _player.BeginFirstLevel(); });
    Win();
}

void Evening::PlayRound() {
    BeginLevel();
    UseTools();
    TakeBreak();
    if (_round % 3 == 0) Lose();
    Win();
    VisitMenus();
    ++_round;
}

void Evening::BeginLevel() {
    Act("open difficulties", "tap main_screen/new_game; wait 1");
    Rest("difficulties");
    Act("new game", fmt::format("tap difficulty#{}; until board 60; wait 3", 1 + _round % 5));
    CloseDialogs();
    Rest("level");
}

void Evening::UseTools() {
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
        if (_player.IsOver()) break;
        Act("digit", "wait 1");
    }
    Act("win", [this] { robot::AwaitResult(_robot, 60), _robot.Wait(8); });
    CloseDialogs();
    LeaveEvents();  // A new piece of a postcard shows itself.
    if (!_robot.Shows("final_screen")) return;
    Rest("result");
    // When a feature has opened, the only button leads home. While an event runs, it leads to that.
    const std::string home = _robot.Shows("final_screen/home") ? "home" : "on";
    Act("home", "tap final_screen/" + home + "; wait 4");
    CloseDialogs();
    LeaveEvents();
    Rest("main screen");
}

void Evening::LeaveEvents() {
    for (int attempt = 0; attempt < 10 && robot::ShowsEventScreen(_robot); ++attempt) {
        Act("leave an event", "key escape; wait 4");
        CloseDialogs();
    }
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

void Evening::Act(const std::string& name, const std::function<void()>& action) {
    try {
        action();
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("round {}, {}: {}", _round + 1, name, error.what()));
    }
    Book(_actions[name]);
}

void Evening::Act(const std::string& name, const std::string& script) {
    Act(name, [&] { _robot.Do(script); });
}

void Evening::Rest(const std::string& place) {
    Act("come to rest", "wait 2");
    _robot.Wait(4);
    Book(_rests[place]);
}

void Evening::Book(Habit& habit) {
    const Cost cost = _meter.TakeCost();
    if (habit.times++ == 0) habit.first = cost;
    habit.all += cost;
    _frames += cost.frames;
}

// Also those that the game opens by itself, some of which know no way back.
void Evening::CloseDialogs() {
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
