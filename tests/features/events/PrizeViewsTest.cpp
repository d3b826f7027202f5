/*
 * Checks how prizes are drawn. The first test taps through the prizes in the game's gallery and
 * reads the rows as text. The second builds a small scene with a trophy, its mask, a shine and
 * sparks, and stops the animation at chosen moments to compare positions, sizes and activity.
 */
#include <gtest/gtest.h>

#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/Image.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "robot/Robot.h"
#include "ui/kit/KitStage.h"

namespace events {
namespace {

TEST(PrizeViews, EachPrizeReplacesTheLastAndAnEmptyOneHidesItsRow) {
    robot::Robot robot({.gameOptions = {"--gallery"}});
    robot.Do("tap Prizes; wait 0.1");
    EXPECT_EQ(robot.Text("prizes/card"), "Hints +3 Spare lives +2 All notes +1");
    // A tap low on the screen brings up the next prize. The same rows are filled again, so nothing
    // of the former prize may stay in them.
    robot.Do("tap 320,1000; wait 0.1");
    EXPECT_EQ(robot.Text("plain_row"), "3 + 2");
    EXPECT_EQ(robot.Text("cup_row"), "+ 3 + 2");
    robot.Do("tap 320,1000; tap 320,1000; wait 0.1");
    EXPECT_FALSE(robot.Shows("cup_row"));
}

TEST(PrizeViews, ATrophyTurnsUprightAndAShineCrossesIt) {
    ui::KitStage stage;
    engine::EnterClass<TrophyAppearAnimation>();
    // The shine starts with a width of 0 because the animation has to work it out. The sparks live
    // for 9 seconds, so none of the five has died when they are counted.
    engine::Node& view = stage.Make(R"(
        <node id="view">
          <TrophyAppearAnimation _image="#cup" _particles="#sparks" _mask="#mask" _shine="#shine"
                                 _shineDelay="0.4" _shineDuration="0.4"/>
          <node id="sparks"><ParticleSystem lifetime="9"><burst count="5"/></ParticleSystem></node>
          <node id="pivot">
            <node id="cup" size="60 80"><Image/></node>
            <node id="mask" size="60 80"><Image/><node id="shine" size="0 20" rotation="90"><Image/></node></node>
          </node>
        </node>)");
    auto& animation = *view.Find<TrophyAppearAnimation>();
    const auto& sparks = *view.FindDown<engine::ParticleSystem>();
    const engine::Node& pivot = *view.FindNode("pivot");
    const engine::Node& mask = *view.FindNode("mask");
    const engine::Node& shine = *view.FindNode("shine");

    animation.Test();
    // The shine waits 0.4 seconds and runs for 0.4, so at 0.6 it is halfway between -60 and 60,
    // near 0.
    stage.Wait(0.6);
    EXPECT_TRUE(mask.IsActiveInHierarchy());
    EXPECT_NEAR(shine.LocalPosition().x, 0, 15);
    EXPECT_EQ(sparks.Particles().size(), 5);

    // Preparing must also stop what is running: after another second everything still has to be in
    // its starting state.
    animation.Prepare();  // in the middle of the animation
    stage.Wait(1);
    EXPECT_EQ(pivot.LocalScale(), engine::Vector2());
    EXPECT_EQ(pivot.LocalRotation(), -180);
    // 100 is the diagonal of the 60 by 80 mask, the root of 3600 + 6400, so the shine covers the
    // trophy at a slant, too.
    EXPECT_EQ(shine.Size().x, 100);
    EXPECT_NEAR(shine.LocalPosition().x, -60, 0.01);
    EXPECT_TRUE(sparks.IsStopped());

    animation.Animate();
    // One second is more than the delay and the run together, so the end state is reached and the
    // mask is switched off.
    stage.Wait(1);
    EXPECT_EQ(pivot.LocalScale(), (engine::Vector2{1, 1}));
    EXPECT_NEAR(pivot.Rotation(), 0, 0.01);
    EXPECT_NEAR(shine.LocalPosition().x, 60, 0.01);
    EXPECT_FALSE(mask.IsActiveInItself());
}

}  // namespace
}  // namespace events
