#pragma once

#include <functional>
#include <string>

#include "engine/base/OrderedMap.h"
#include "evening/Meter.h"
#include "robot/LevelPlayer.h"

namespace evening {

// Something that the player does again and again.
struct Habit {
    int times = 0;
    Cost first;  // the first time, which also reads files and draws letters and sprites
    Cost all;
};

// A player who stays for a long time: round after round a level of each kind and a look at all screens, in
// one run of the game. It throws when the game does not follow.
class Evening {
public:
    using Habits = engine::OrderedMap<std::string, Habit>;

    // Waits for the main screen of a player who has all features.
    Evening(robot::Robot& robot, Meter& meter);

    // Plays one round, which begins and ends on the main screen.
    void PlayRound();

    double Minutes();
    const Habits& Actions() const { return _actions; }
    // Returns the cost of the seconds in which the player only looks, after all motion has ended.
    const Habits& Rests() const { return _rests; }

private:
    void BeginLevel();
    void UseTools();
    void TakeBreak();
    void Lose();
    void Win();
    void PlayOtherKinds();
    void WinAtOnce(const std::string& kind);
    void AfterWin(const std::string& kind);
    void VisitEvents();
    void VisitCollections();
    void VisitMenus();

    // Plays the script, scrolls down and up, rests there and goes home.
    void Visit(const std::string& place, const std::string& script);
    void Visit(const std::string& place, const std::function<void()>& open);
    void GoHome();

    void Act(const std::string& name, const std::function<void()>& action);
    void Act(const std::string& name, const std::string& script);
    void Rest(const std::string& place);
    void Book(Habit& habit);
    void CloseDialogs();

    robot::Robot& _robot;
    robot::LevelPlayer _player;
    Meter& _meter;
    const std::int64_t _startTicks;
    Habits _actions;
    Habits _rests;
    int _round = 0;
};

}  // namespace evening
