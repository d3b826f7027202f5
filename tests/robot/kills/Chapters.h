#pragma once

#include <functional>
#include <string>
#include <vector>

#include "robot/Robot.h"

namespace robot {

// A few seconds of play in which the game is killed.
struct KillChapter {
    struct Step {
        // The name of what the step earns the player; kills in the step are counted under this name. It is
        // empty for a step that earns nothing.
        std::string prize;
        std::function<void(Robot&)> play;
    };
    enum class Origin { Nothing, ChapterBefore, Veteran };

    std::string name;
    Origin origin;
    // Changes the folder with which the chapter begins, or the options that start the game on it.
    void (*prepare)(SessionOptions& options) = nullptr;
    std::vector<Step> steps;
    // Errands are steps that skip whatever is already done. After a kill the player runs them all again, and
    // must end with exactly what they bring without one. Other steps have at most one outcome, and he must
    // find what he had before the step in which the game died, or after it.
    bool areErrands = false;

    static const std::vector<KillChapter>& All();
};

}  // namespace robot
