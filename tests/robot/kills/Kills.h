#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "TempFolder.h"
#include "engine/base/Random.h"
#include "robot/Veteran.h"
#include "robot/kills/Chapters.h"

namespace robot {

// Plays short chapters and kills the game wherever it happens to be: in the middle of a frame, of a write, of
// its start. No board may be lost by that, and no prize lost or paid twice; `KillChapter` says how this is
// judged. Half of the kills come at any time, the others in or beside a frame that stores an outcome.
class Kills {
public:
    explicit Kills(std::uint64_t seed) : _random(seed) {}

    // Kills the game this many times, each time in a random step of a random chapter, and says how many kills
    // fell where. Prints each fault, and throws at the end if there was one.
    std::string Run(int count);
    // Kills once, and wins a level afterwards. Throws when the game did not get over it.
    void KillIn(const std::string& chapter);

private:
    // What a chapter brings when it is played to its end, and how long that takes.
    struct Rehearsal {
        struct Frame {
            int number;      // within its step
            double seconds;  // by the real clock
        };
        struct Step {
            double seconds;
            std::vector<Frame> outcomes;
        };
        SessionOptions start;
        std::vector<Step> steps;
        std::vector<std::string> belongings;  // what the player owns before each step, and after the last
    };

    const Rehearsal& Rehearsed(std::size_t chapter);
    SessionOptions Prepare(std::size_t chapter);
    // Returns the options that start a game on a copy of the folder with which the chapter begins.
    SessionOptions Begin(const Rehearsal& rehearsal) const;
    void KillOnce(std::size_t chapter, std::size_t step);
    std::size_t PlayUntilKilled(Robot& robot, std::size_t chapter, std::size_t chosen);
    void Aim(Robot& robot, const Rehearsal::Step& step);
    void Judge(Robot& robot, std::size_t chapter, std::size_t step);

    TempFolder _folder;
    engine::Random _random;
    std::optional<Veteran> _veteran;
    std::map<std::size_t, Rehearsal> _rehearsals;
    std::map<std::string, int> _counts;
};

}  // namespace robot
