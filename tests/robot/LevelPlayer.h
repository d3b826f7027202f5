#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

// Lets the robot play levels with its finger, as a player would who knows the solution.
class LevelPlayer {
public:
    explicit LevelPlayer(Robot& robot) : _robot(robot) {}

    // Goes from the first start of the game to its first level, past all explanations.
    void BeginFirstLevel();

    void EnterRight();  // enters the right digit into the first open cell
    bool EnterWrong();  // enters a wrong digit; returns false if no wrong digit has a key any more
    void EnterNote();
    // Taps a tool at once. `Robot::Tap` first waits for a frame, in which the level may end.
    void Tap(const std::string& tool);
    void Solve();
    void Lose();  // makes mistakes until a dialog comes
    // Fills the whole board at once, except for one cell.
    void SolveAllButOne();

    // Returns true if the level takes no more entries because it is won or lost.
    bool IsOver();
    // Returns all of the level that must survive a restart: board, notes, history, lives and counters.
    std::string State();
    int Time();

    // Waits until the game takes touches. Throws if that takes too long.
    void WaitForInput();

private:
    bool Do(std::string (*question)(app::Game&));

    Robot& _robot;
};

}  // namespace robot
