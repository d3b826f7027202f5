#pragma once

#include <string>
#include <vector>

#include "robot/Robot.h"

namespace robot {

// All elements that a finger can reach now, for robots that do not know the names of the buttons.
struct Reach {
    struct Target {
        std::string name;   // "parent/node"
        std::string place;  // "320,500"
    };

    static Reach Of(Robot& robot);

    int width = 0;  // of the canvas
    int height = 0;
    // Where several share a name, like the cells, one is picked at random.
    std::vector<Target> targets;
};

}  // namespace robot
