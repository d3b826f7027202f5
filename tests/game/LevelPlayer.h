#pragma once

#include <string>

#include "robot/Robot.h"

namespace game {

// Lets the robot play levels with its finger, as a player would who knows the solution.
class LevelPlayer {
public:
    explicit LevelPlayer(robot::Robot& robot) : _robot(robot) {}

    // From the start of a new game to the first level, past all explanations.
    void BeginFirstLevel();

    void EnterRight();  // the right digit into the first open cell
    void EnterWrong();  // a wrong one
    void EnterNote();
    void WaitForInput();
    // The board takes no entry any more: it is solved, or the level is over.
    bool IsOver();
    void Solve();
    void SolveAllButOne();

    // Everything that must survive the end of the game: board, notes, history, lives, counters.
    std::string State();
    int Time();

private:
    void Do(std::string (*question)(core::Game&));

    robot::Robot& _robot;
};

}  // namespace game
