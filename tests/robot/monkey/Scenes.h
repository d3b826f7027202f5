#pragma once

#include <string>
#include <vector>

#include "robot/Session.h"

namespace robot {

// Where a monkey begins. Chance alone would take years to bring it to the last day of a month or the last
// level of a set, so each scene stands shortly before something rare.
struct MonkeyScene {
    const char* name;
    // Changes the veteran's folder, or the options that start the game on it.
    void (*prepare)(SessionOptions& options);
    // Commands that lead from the start to the place where the monkey takes over.
    const char* opening = "";

    static const std::vector<MonkeyScene>& All();
};

}  // namespace robot
