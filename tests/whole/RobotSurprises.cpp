#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace robot {
namespace {

// Makes every robot of this program fail its test on a complaint that the test did not announce.
class RobotSurprises final : public testing::Environment {
    void SetUp() override {
        Robot::OnSurprise = [](const std::string& what) { ADD_FAILURE() << what; };
    }
};

[[maybe_unused]] const auto* const Surprises = testing::AddGlobalTestEnvironment(new RobotSurprises);

}  // namespace
}  // namespace robot
