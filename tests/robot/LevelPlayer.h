#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

// Lets the robot play levels with its finger, as a player would who knows the solution.
class LevelPlayer {
public:
    explicit LevelPlayer(Robot& robot) : _robot(robot) {}

    // From the first start of the game to its first level, past all explanations.
    void BeginFirstLevel();

    void EnterRight();  // the right digit into the first open cell
    bool EnterWrong();  // a wrong one; returns false if no wrong digit has a key any more
    void EnterNote();
    void Solve();
    void Lose();  // makes mistakes until a dialog comes
    // Fills the board at once, but for one cell.
    void SolveAllButOne();

    // The level takes no entry any more: it is won or lost.
    bool IsOver();
    // Everything of it that must survive the end of the game: board, notes, history, lives, counters.
    std::string State();
    int Time();

    // Until the game takes touches. Throws when it does not in a long time.
    void WaitForInput();

private:
    bool Do(std::string (*question)(app::Game&));

    Robot& _robot;
};

}  // namespace robot
