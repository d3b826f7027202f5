#include <gtest/gtest.h>

#include "robot/Kills.h"

namespace robot {
namespace {

// One in each chapter; `robot 'kills 100'` does more.
TEST(Kills, LeaveWhatThePlayerHadBeforeHisLastStepOrAfterIt) {
    Kills(1).Run(4);
}

}  // namespace
}  // namespace robot
