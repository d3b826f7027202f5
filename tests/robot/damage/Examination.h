#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

enum class Mode { Classic, Daily, Set, Battle };

// Checks that a game still works after it has read damaged data. Each step begins on the main screen, and
// throws when the game fails it. What the main screen does not offer is skipped.
class Examination {
public:
    explicit Examination(Robot& robot) : _robot(robot) {}

    // Opens each screen to which a way leads, and comes back.
    void VisitScreens();
    // Returns false if the mode has no level for the player.
    bool ComeToBoard(Mode mode);
    // Wins a level of each mode, and comes back.
    void WinLevels();
    // Throws if an error has reached one of the engine's last-resort handlers. That means that a reader
    // accepted a damaged text which it should have refused, and later code failed on it.
    void CheckLog() const;

private:
    bool Enter(const std::string& button);
    void Settle();

    Robot& _robot;
};

}  // namespace robot
