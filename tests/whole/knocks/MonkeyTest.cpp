#include <gtest/gtest.h>

#include "robot/monkey/Monkey.h"

namespace robot {
namespace {

// `tools/knocks monkey` does 200,000 of them, from every scene.
TEST(Monkey, FindsNoFaultInAHundredActions) {
    RunMonkeys(100, 1);
}

}  // namespace
}  // namespace robot
