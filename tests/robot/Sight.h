#pragma once

#include <string>
#include <vector>

#include "robot/Robot.h"

namespace robot {

// What a player sees at one glance, for robots that do not know the names of the buttons.
struct Sight {
    struct Target {
        std::string name;   // "parent/node"
        std::string place;  // "320,500"
    };

    static Sight Of(Robot& robot);

    const std::string& Activity() const { return dialog.empty() ? screen : dialog; }

    std::string screen;
    std::string dialog;
    int width = 0;  // of the canvas
    int height = 0;
    // These are all elements that a finger can reach. Where several share a name, like the cells, one is
    // picked at random.
    std::vector<Target> targets;
};

}  // namespace robot
