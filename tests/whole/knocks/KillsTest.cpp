#include <gtest/gtest.h>

#include "robot/kills/Kills.h"

namespace robot {
namespace {

// `tools/knocks kills` goes through all chapters, a thousand times.
TEST(Kills, LeaveWhatThePlayerHadBeforeHisLastStepOrAfterIt) {
    Kills(1).KillIn("first win");
}

TEST(KillsAmongEvents, LoseNoPrizeAndPayNoneTwice) {
    Kills(1).KillIn("the end of the week");
}

}  // namespace
}  // namespace robot
