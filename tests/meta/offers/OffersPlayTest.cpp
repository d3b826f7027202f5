#include <gtest/gtest.h>

#include "TempFolder.h"
#include "engine/data/Files.h"
#include "robot/LevelPlayer.h"

namespace meta {
namespace {

TEST(Offers, AVideoBringsHints) {
    const TempFolder folder;
    engine::CreateFolder(folder / "services");
    engine::WriteFile(
        folder / "services/remote.json",
        R"({"offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})");
    robot::Robot robot({.folder = folder.Path()});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Until("offer_plate");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("offer_time"), "23:59");
    robot.Tap("offer_plate");
    robot.Until("offer_dialog");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("offer_dialog/message"), "Watch a short video to get 3 hints .");
    const std::string hints = robot.Text("item_amount");
    robot.Tap("take");

    robot.Until("receive_dialog");
    robot.Wait(0.5);
    EXPECT_FALSE(robot.Shows("offer_plate"));
    EXPECT_EQ(robot.Text("item_amount"), hints);
    robot.Tap("receive_dialog/continue");
    robot.Wait(1.8);
    EXPECT_EQ(robot.Text("item_amount"), std::to_string(std::stoi(hints) + 3));
    robot.Do("gone receive_dialog");
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace meta
