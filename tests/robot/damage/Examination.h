#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

enum class Mode { Classic, Daily, Set, Battle };

// Tries whether a game that has read something damaged is still whole. Each step begins on the main screen,
// and throws when the game fails it. What the main screen does not offer is passed over.
class Examination {
public:
    explicit Examination(Robot& robot) : _robot(robot) {}

    // Opens each screen to which a way leads, and comes back.
    void VisitScreens();
    // Returns false if the mode has no level for him.
    bool ComeToBoard(Mode mode);
    // Wins a level of each mode, and comes back.
    void WinLevels();
    // Throws when an error has come up to one of the engine's last resorts. Whoever read the damaged text
    // should have refused it, but let it through to code that stumbled over it.
    void CheckLog() const;

private:
    bool Enter(const std::string& button);
    void Settle();

    Robot& _robot;
};

}  // namespace robot
