#include <gtest/gtest.h>

#include "TempFolder.h"
#include "robot/damage/SavedPlayer.h"
#include "robot/monkey/Monkey.h"

namespace robot {
namespace {

// `tools/knocks monkey` does 200,000 actions, from every scene. What it finds can be looked at again only
// because a seed always plays the same game, whatever else the machine does meanwhile.
TEST(Monkey, FindsNoFaultInAHundredActionsAndRepeatsThem) {
    const TempFolder folder;
    const auto play = [&] {
        Robot robot(SavedPlayer::Get().WriteTo(folder / "run"));
        Monkey(robot, 1).Play(100);
        return robot.Do("clock; log; tree");
    };
    const std::string first = play();
    EXPECT_EQ(play(), first);
}

}  // namespace
}  // namespace robot
