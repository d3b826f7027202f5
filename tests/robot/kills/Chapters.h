#pragma once

#include <functional>
#include <string>
#include <vector>

#include "robot/Robot.h"

namespace robot {

// A few seconds of play in which the game is killed.
struct KillChapter {
    struct Step {
        // What it brings the player, under which its kills are counted. It is empty for a step on the way.
        std::string prize;
        std::function<void(Robot&)> play;
    };
    enum class Origin { Nothing, ChapterBefore, Veteran };

    std::string name;
    Origin origin;
    // Changes the folder with which the chapter begins, or the options that start the game on it.
    void (*prepare)(SessionOptions& options) = nullptr;
    std::vector<Step> steps;
    // Errands do only what is still to do. After a kill the player runs them all again, and must end with
    // exactly what they bring without one. Other steps have at most one outcome, and he must find what he had
    // before the step in which the game died, or after it.
    bool areErrands = false;

    static const std::vector<KillChapter>& All();
};

}  // namespace robot
