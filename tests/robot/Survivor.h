#pragma once

#include <string>

#include "robot/Robot.h"

namespace robot {

// What of the stored values a player would miss, as one line: points, wins, what he owns, his settings and
// his board.
std::string StoredProgress(app::Game& game);

// What he has won besides: his trophies, medals and streaks, and how many records each history has.
std::string StoredTrophies(app::Game& game);

// Without the pipe for links, which cannot be copied.
void CopyRunFolder(const std::string& from, const std::string& to);

// The player after a hard knock: he starts the game, takes it as he finds it and wants to play on.
class Survivor {
public:
    explicit Survivor(Robot& robot) : _robot(robot) {}

    // Until a screen takes touches. Answers what a newcomer is asked on the way.
    void Arrive();
    // From wherever he is to the main screen, without a dialog. He takes the prizes on his way and gives up a
    // battle. Throws when there is no way.
    void GoHome();
    // Waits a moment and closes the dialog that is shown then. Returns false if there is none.
    bool CloseDialog();
    // To the level in play, or a new one.
    void ComeToBoard();
    // Wins that level and goes home. Throws when the win is not counted once.
    void Win();

    std::string Progress() { return _robot.Ask(StoredProgress); }
    // All that this run has written to its log file.
    std::string Log();

private:
    Robot& _robot;
    std::size_t _triedButtons = 0;
};

}  // namespace robot
