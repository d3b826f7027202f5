#pragma once

#include <deque>
#include <map>
#include <string>

#include "engine/base/Random.h"
#include "robot/Reach.h"
#include "robot/Sight.h"

namespace robot {

// A player who acts at random: it taps, drags, goes back, moves the clock, cuts the network and puts the game
// away, mostly before the last thing has come to rest, and lets outside services answer late, wrongly or
// never. It prefers the buttons that it has tried least. It throws when the game complains, dies, takes no
// touches any more or has no way home within a minute. The same seed gives the same game.
class Monkey {
public:
    Monkey(Robot& robot, std::uint64_t seed) : _robot(robot), _random(seed) {}

    void Play(int actions);

    // Returns how many actions met each screen and dialog, by the name of its class.
    const std::map<std::string, int>& Met() const { return _met; }

private:
    void Act();
    void ActInLevel();
    void TroubleAService();
    void LookAway();
    void ChangeWorld();
    void MustFindHome();
    void MustKeepAccountsApart();
    void MustBeContent();

    void Do(const std::string& script, const std::string& remark = {});
    void Note(const std::string& what);
    void TapTarget();
    std::string Anywhere();
    std::string SomeTarget();
    std::string Pause();
    std::string ClockJump();

    Robot& _robot;
    engine::Random _random;
    Sight _sight;
    Reach _reach;
    bool _isOffline = false;
    std::size_t _judgedComplaints = 0;
    std::map<std::string, int> _met;
    std::map<std::string, int> _taps;  // by activity and target
    std::deque<std::string> _trail;    // the last actions, for the error message
};

// Lets monkeys act this many times, in rounds that begin in each scene in turn. The first round has this
// seed, the next one the next. Returns how often each screen and dialog was met; throws with the faults of
// all rounds.
std::string RunMonkeys(int actions, std::uint64_t seed);

}  // namespace robot
