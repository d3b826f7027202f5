#pragma once

#include <cstdint>
#include <string>

#include "TempFolder.h"
#include "engine/base/Random.h"
#include "robot/Robot.h"
#include "robot/year/Audit.h"
#include "robot/year/Diary.h"
#include "robot/year/Habits.h"
#include "robot/year/Player.h"

namespace robot::year {

// A new player lives with the game as it is shipped, day after day. Each evening the game's records are
// checked against his diary. At the end he moves to a new phone, and a friend looks at his trophies.
class Year {
public:
    // Each answer of an outside service takes this many seconds.
    Year(Habits habits, std::uint64_t seed, double answerDelay = 0);

    // Plays this many days and returns the diary, whose faults list every broken rule.
    const Diary& Live(int days);
    // Plays the days and returns the diary with its summary. If a rule was broken, it throws that text.
    std::string Tell(int days);

private:
    SessionOptions Phone(const std::string& name, engine::DateTime now) const;
    engine::DateTime DrawTime(int day);
    void Open(int day, engine::DateTime time);
    void Close();
    // Returns how many warnings and errors the game has logged by now.
    std::size_t ReadLog(Robot& robot, std::size_t alreadyRead = 0, bool isOffline = false);
    void JudgePrizes(int days);
    void LookInAgain();
    void Part();
    void MoveToNewPhone(const engine::Json& sections, engine::DateTime now);
    void ShowFriend(const std::string& invitation, const std::string& trophies, engine::DateTime now);

    const Habits _habits;
    const double _answerDelay;
    engine::Random _random;
    TempFolder _folder;
    Diary _diary;
    Collector _collector;
    Robot _robot;
    Player _player;
    std::size_t _complaintsRead = 0;
    std::string _features;
};

}  // namespace robot::year
