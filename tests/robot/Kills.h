#pragma once

#include <string>
#include <vector>

#include "TempFolder.h"
#include "engine/base/Random.h"
#include "robot/Robot.h"

namespace robot {

// Plays a first evening in short chapters and kills the game wherever it happens to be: in the middle of a
// frame, of a write, of its start. The next start must find what the player had before the step in which it
// died, or after it, and nothing between.
class Kills {
public:
    // Plays each chapter once to its end, to learn what its steps bring and how long they take. Throws when a
    // step stores its outcome in more than one frame, since a kill between them would tear it.
    explicit Kills(std::uint64_t seed);

    // In the chapters in turn, with a level won after each kill. Says where the game died; throws when it did
    // not get over it.
    std::string Run(int count);

private:
    struct Chapter {
        std::string name;
        std::vector<std::string> steps;
        std::vector<std::string> progress;  // before each step, and after the last
        std::vector<double> seconds;        // of each step, by the real clock
    };

    void Rehearse(std::size_t number);
    std::string KillOnce(std::size_t number);
    // On a copy of the folder with which the chapter begins.
    SessionOptions Begin(std::size_t number) const;
    std::size_t PlayUntilKilled(Robot& robot, const Chapter& chapter);

    TempFolder _folder;
    engine::Random _random;
    std::vector<Chapter> _chapters;
};

}  // namespace robot
