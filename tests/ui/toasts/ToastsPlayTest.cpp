/*
 * Plays the real game through the robot to see toasts where a player meets them. The first test
 * taps for hints without a connection and checks the banner, its end and what is reported. The
 * second puts a bubble on the main screen, resizes the window and goes on playing. Functions
 * passed to Ask get the running game and reach its services and nodes.
 */
#include <cmath>
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "services/analytics/LoggedReports.h"
#include "ui/messages/BubbleMessage.h"
#include "ui/messages/MessagesScheduler.h"
#include "ui/toasts/IToastsManager.h"

namespace ui {
namespace {

using robot::Robot;

TEST(ToastsPlay, ABannerSaysWhyThereIsNoVideoUntilItIsReadOrFlickedAway) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    robot.Do("offline");
    for (int hint = 0; hint < 4; ++hint) robot.Do("tap hint; wait 0.5");

    // The second tap comes while the banner for the first is on its way or shown, and must not
    // queue another one.
    robot.Do("tap hint; wait 0.5; tap hint; wait 1");
    EXPECT_EQ(robot.Text("text_toast"), "You seem to be offline.");
    robot.Do("gone text_toast 3; wait 0.5");
    EXPECT_FALSE(robot.Shows("text_toast")) << "it is not said twice";

    robot.Do("tap hint; wait 0.5; drag 320,100 320,20 0.1; gone text_toast 0.5");
    // Two banners were seen, but only the one that was flicked away is reported as skipped. The
    // first ended by itself.
    EXPECT_THAT(analytics::LoggedReports(robot, R"("skipped")"),
                testing::ElementsAre(R"({"skipped":"undefined"})"));
}

void SpeakOfTheRank(app::Game& game) {
    game.Services().Resolve<MessagesScheduler>().Schedule(std::make_shared<BubbleMessage>(
        game.Services().Resolve<IToastsManager>(), *engine::World::Current().FindNode("rank"),
        BubbleSettings{.Text = LocalizedString("tutorial.done_6x6_message")}, 0));
}

// The distance is rounded to whole units so that tiny float differences do not make the two
// strings unequal.
std::string WayFromRankToBubble(app::Game&) {
    engine::World& world = engine::World::Current();
    const engine::Vector2 way = world.FindNode("bubble")->Position() - world.FindNode("rank")->Position();
    return fmt::format("{} {}", std::lround(way.x), std::lround(way.y));
}

TEST(ToastsPlay, ABubbleOnTheMainScreenIsInNobodysWay) {
    Robot robot({.isNew = true});
    robot.Do("tap agree; tap expert; until main_screen; wait 1");
    robot.Ask(SpeakOfTheRank);
    robot.Do("until bubble; wait 0.5");
    const std::string before = robot.Ask(WayFromRankToBubble);
    robot.Ask(robot::ResizeWindow<450, 1130>);
    robot.Wait(0.1);
    EXPECT_EQ(robot.Ask(WayFromRankToBubble), before) << "it goes with its target when the window changes";
    // The bubble is still there, yet the tap reaches the button below.
    robot.Do("tap new_game; until Hard; gone bubble 0.5");
}

}  // namespace
}  // namespace ui
