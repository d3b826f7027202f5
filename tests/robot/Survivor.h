#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

// Returns the stored values that a player would miss, as one line: points, wins, belongings, settings and
// board.
std::string StoredProgress(app::Game& game);

// Returns the player's trophies, medals and streaks, and how many records each history has.
std::string StoredTrophies(app::Game& game);

// Copies the folder without the pipe for links, which cannot be copied.
void CopyRunFolder(const std::string& from, const std::string& to);

// A player who comes back after a crash or other damage: he starts the game, takes it as he finds it and
// wants to play on.
class Survivor {
public:
    explicit Survivor(Robot& robot) : _robot(robot) {}

    // Waits until a screen takes touches, and answers the questions to a new player on the way.
    void Arrive();
    // Goes from anywhere to the main screen, with no dialog left open. He takes the prizes on his way and
    // gives up a battle. Throws when there is no way.
    void GoHome();
    // Waits a moment and closes the dialog that is shown then. Returns false if there is none.
    bool CloseDialog();
    // Goes to the level in play, or starts a new one.
    void ComeToBoard();
    // Wins that level and goes home. Throws unless the win is counted exactly once.
    void Win();

    std::string Progress() { return _robot.Ask(StoredProgress); }
    // Returns all that this run has written to its log file.
    std::string Log();

private:
    Robot& _robot;
    std::size_t _triedButtons = 0;
};

}  // namespace robot
