/*
 * Plays a finger and a frame clock against the scrolling arithmetic, without nodes or input. The
 * caller holds the position: Grab takes it when the finger lands, Follow turns the finger's whole
 * way since then into a new position, and Step runs once a frame. After Release, Step alone
 * carries the content on.
 */
#include <gtest/gtest.h>

#include "engine/ui/controls/ScrollMotion.h"

namespace engine {
namespace {

constexpr ScrollMotion::Range Page = {0, 1000};
constexpr float View = 500;

// Moves the finger at a steady speed and lifts it; returns the content's position.
float Flick(ScrollMotion& motion, float from, float speed, float seconds, float frame) {
    motion.Grab(from, Page, View);
    float position = from;
    for (float time = frame; time < seconds; time += frame) {
        position = motion.Step(motion.Follow(speed * time, Page, View), Page, frame);
    }
    motion.Release();
    return position;
}

float RunOut(ScrollMotion& motion, float position, float frame) {
    // The bound of 2000 frames makes a motion that never ends fail the check below instead of
    // hanging the test.
    for (int i = 0; i < 2000 && motion.IsMoving(position, Page); ++i)
        position = motion.Step(position, Page, frame);
    EXPECT_FALSE(motion.IsMoving(position, Page));
    return position;
}

TEST(ScrollMotion, GlidesTheSameWayAtEveryFrameRate) {
    ScrollMotion fast;
    ScrollMotion slow;
    const float atSixty = RunOut(fast, Flick(fast, 100, 600, 0.2F, 1 / 60.0F), 1 / 60.0F);
    const float atThirty = RunOut(slow, Flick(slow, 100, 600, 0.2F, 1 / 30.0F), 1 / 30.0F);
    EXPECT_GT(atSixty, 100 + 600 * 0.2F + 200);
    // Flick's last move falls up to a frame short of 0.2 s, which at 600 units a second and 30
    // frames is up to 20 units. The tolerance has to cover that.
    EXPECT_NEAR(atSixty, atThirty, 25);
}

TEST(ScrollMotion, RestsAtItsEndsAfterAHardFlick) {
    ScrollMotion motion;
    float position = Flick(motion, 900, 4000, 0.05F, 1 / 60.0F);
    float farthest = position;
    for (int i = 0; i < 300; ++i)
        farthest = std::max(farthest, position = motion.Step(position, Page, 1 / 60.0F));
    EXPECT_GT(farthest, 1005);
    EXPECT_LT(farthest, 1000 + View / 2);
    EXPECT_EQ(position, 1000);
    EXPECT_FALSE(motion.IsMoving(position, Page));
}

TEST(ScrollMotion, YieldsLessBeyondItsEndsAndDoesNotJumpWhenCaughtThere) {
    ScrollMotion motion;
    motion.Grab(0, Page, View);
    const float first = motion.Follow(-100, Page, View);
    const float second = motion.Follow(-200, Page, View);
    EXPECT_LT(first, 0);
    EXPECT_GT(first, -100);
    EXPECT_LT(first - second, -first);
    EXPECT_GT(motion.Follow(-100000, Page, View), -View);

    // Grab has to undo the resistance for a position beyond the end, or it would be applied twice
    // and the content would jump.
    motion.Grab(second, Page, View);
    EXPECT_NEAR(motion.Follow(0, Page, View), second, 0.01);
}

TEST(ScrollMotion, AFingerThatRestsBeforeItLiftsDoesNotFlick) {
    ScrollMotion motion;
    float position = Flick(motion, 100, 600, 0.2F, 1 / 60.0F);
    motion.Grab(position, Page, View);
    // Fifteen frames without Follow are a quarter of a second of rest, in which the measured speed
    // has to vanish.
    for (int i = 0; i < 15; ++i) position = motion.Step(position, Page, 1 / 60.0F);
    motion.Release();
    EXPECT_EQ(RunOut(motion, position, 1 / 60.0F), position);
}

TEST(ScrollMotion, ContentMovedByItsOwnerIsNoFlick) {
    ScrollMotion motion;
    motion.Grab(300, Page, View);
    motion.Shift(200);
    EXPECT_EQ(motion.Follow(10, Page, View), 510);
    // Without Shift, 200 units in one frame would count as a speed of 12000 units a second.
    motion.Step(500, Page, 1 / 60.0F);
    EXPECT_EQ(motion.Speed(), 0);
}

}  // namespace
}  // namespace engine
