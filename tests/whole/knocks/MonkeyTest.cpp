#include <gtest/gtest.h>

#include "TempFolder.h"
#include "robot/damage/SavedPlayer.h"
#include "robot/monkey/Monkey.h"

namespace robot {
namespace {

// `tools/knocks monkey` does 200,000 actions, from every scene.
TEST(Monkey, FindsNoFaultInAHundredActions) {
    const TempFolder folder;
    Robot robot(SavedPlayer::Get().WriteTo(folder / "run"));
    Monkey(robot, 1).Play(100);
}

}  // namespace
}  // namespace robot
