/*
 * Checks the geometry of nodes against a parent of 200 by 100 around the origin: anchors, offsets,
 * insets, changes between spaces and the resized hook. The fixture makes the stage before the
 * nodes, since members are built in the order they are written and nodes need a world.
 */
#include <gtest/gtest.h>

#include "Recorder.h"

namespace engine {
namespace {

struct RectangleTest : testing::Test {
    Stage stage;
    Node& parent = Node::Create("parent");
    Node& child = Node::Create("child", &parent);

    RectangleTest() { parent.SetSizeDelta({200, 100}); }
};

TEST_F(RectangleTest, HangsOnItsAnchors) {
    child.SetAnchors({0, 0}, {1, 1});
    child.SetOffsets({10, 20}, {-30, -40});
    // The width is 200 - 10 - 30 = 160 and the height 100 - 20 - 40 = 40. The middle lies at 90,
    // 40 from the parent's lower left corner, which is -10, -10 from its centre.
    EXPECT_EQ(child.Size(), (Vector2{160, 40}));
    EXPECT_EQ(child.LocalPosition(), (Vector2{-10, -10}));
    parent.SetSize({400, 100});
    EXPECT_EQ(child.Size(), (Vector2{360, 40}));
    EXPECT_EQ(child.OffsetMax(), (Vector2{-30, -40}));

    // An anchor may also lie beyond the parent's edge.
    child.SetAnchors({1.5f, 0.5f});
    child.SetSize({20, 20});
    child.SetAnchoredPosition({});
    // The parent is 400 wide and starts at -200, so one and a half widths lead to 400.
    EXPECT_EQ(child.Position(), (Vector2{400, 0}));
}

TEST_F(RectangleTest, SetsSizesWithPresentAnchorsAndInsetsWithNewOnes) {
    child.SetAnchors({0, 0}, {1, 1});
    child.SetSize(Axis::Vertical, 30);
    // The anchors already span 100, so a height of 30 needs a delta of -70.
    EXPECT_EQ(child.SizeDelta(), (Vector2{0, -70}));

    child.SetPivot({0, 1});
    child.SetInset(Edge::Right, 5, 50);
    child.SetInset(Edge::Top, 5, 20);
    EXPECT_EQ(child.AnchorMin(), (Vector2{1, 1}));
    // The right edge is 100 - 5 = 95 and the left one 45; the top is 50 - 5 = 45 and the bottom
    // 25.
    EXPECT_EQ(child.WorldCorners()[0], (Vector2{45, 25}));
    EXPECT_EQ(child.WorldCorners()[2], (Vector2{95, 45}));
    child.SetInset(Edge::Left, 5, 50);
    EXPECT_EQ(child.WorldCorners()[0], (Vector2{-95, 25}));
}

TEST_F(RectangleTest, TakesPointsBetweenSpaces) {
    parent.SetPosition({10, 0});
    parent.SetLocalRotation(90);
    parent.SetLocalScale({2, 1});
    child.SetLocalPosition({5, 0});
    // The point 5, 0 is first scaled to 10, 0, then turned to 0, 10 and then moved by 10, 0.
    EXPECT_NEAR(child.Position().x, 10, 0.001);
    EXPECT_NEAR(child.Position().y, 10, 0.001);
    const Vector2 local = child.ToLocal({10, 30});
    EXPECT_NEAR(local.x, 10, 0.001);
    EXPECT_NEAR(local.y, 0, 0.001);
    EXPECT_NEAR(child.DirectionToLocal({0, 1}).x, 0.5, 0.001);
    child.SetPosition({});
    EXPECT_NEAR(child.Position().x, 0, 0.001);
}

TEST_F(RectangleTest, TellsOnlyRealChangesOfSize) {
    child.SetAnchors({0, 0}, {1, 0});
    Recorder& recorder = child.Add<Recorder>();
    // The node changes its own size inside the hook.
    recorder.inside = [&](std::string_view hook) {
        // The first call makes the height 150, which calls the hook again. That time the height is
        // 150 already, so it ends there.
        if (hook == "resized") child.SetSize(Axis::Vertical, child.Size().x / 2);
    };
    Recorder::TakeLog();
    parent.SetSize({300, 100});
    EXPECT_EQ(Recorder::TakeLog(), "child.resized child.resized");
    EXPECT_EQ(child.Size(), (Vector2{300, 150}));
    parent.SetSize({300, 500});
    child.SetAnchoredPosition({1, 1});
    EXPECT_EQ(Recorder::TakeLog(), "");
}

}  // namespace
}  // namespace engine
