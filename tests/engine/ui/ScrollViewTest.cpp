/*
 * Drives a scroll view by touches, wheel and direct positions on a staged screen, and reads the
 * result from the content's anchored position. ScrollStage gives each touch event a frame of its
 * own, because a glide needs movement spread over frames, and Rest then lets the glide run out.
 */
#include <gtest/gtest.h>

#include "engine/ui/UiStage.h"
#include "engine/ui/controls/ScrollView.h"

namespace engine {
namespace {

using Kind = TouchEvent::Kind;

// A view of 400 x 500 with content that hangs on its upper left corner.
struct ScrollStage : UiStage {
    Node& view = MakeBox("view", root, {}, {400, 500});
    ScrollView& scroll = view.Add<ScrollView>();
    Node& content = MakeNode("content", view, {}, {1000, 1500});

    ScrollStage() {
        // With anchor and pivot both in the upper left corner, {0, 0} shows the start of the
        // content. Scrolling right makes x negative, and scrolling down makes y positive.
        content.SetAnchors({0, 1});
        content.SetPivot({0, 1});
        scroll.SetContent(&content);
        scroll.SetScrolls(Axis::Horizontal, true);
    }

    void Drag(Vector2 from, Vector2 to, int frames = 4) {
        Touch(Kind::Down, from);
        for (int i = 1; i <= frames; ++i) Touch(Kind::Move, Lerp(from, to, static_cast<float>(i) / frames));
        Touch(Kind::Up, to);
    }
    void Rest() {
        for (int i = 0; i < 400; ++i) Frame();
    }
};

TEST(ScrollView, PositionsRunFromLeftToRightAndFromBelowToAbove) {
    ScrollStage stage;
    EXPECT_EQ(stage.scroll.NormalizedPosition(Axis::Horizontal), 0);
    EXPECT_EQ(stage.scroll.NormalizedPosition(Axis::Vertical), 1);
    stage.scroll.SetNormalizedPosition(Axis::Horizontal, 1);
    stage.scroll.SetNormalizedPosition(Axis::Vertical, 0.25F);
    // The room to scroll is 1000 - 400 = 600 across and 1500 - 500 = 1000 down. Position 1 gives x
    // = -600, and 0.25, counted from below, gives y = 0.75 * 1000 = 750.
    EXPECT_EQ(stage.content.AnchoredPosition(), (Vector2{-600, 750}));
    EXPECT_EQ(stage.scroll.NormalizedPosition(Axis::Vertical), 0.25F);

    // Content that fits stays where its pivot is.
    stage.content.SetSize({100, 100});
    stage.scroll.SetNormalizedPosition(Axis::Vertical, 0);
    stage.scroll.SetNormalizedPosition(Axis::Horizontal, 0);
    EXPECT_EQ(stage.content.AnchoredPosition(), Vector2());
}

TEST(ScrollView, FollowsTheFingerGlidesOnAndTellsSo) {
    ScrollStage stage;
    int moves = 0;
    Vector2 last;
    stage.scroll.PositionChanged.Subscribe(&stage.root, [&](Vector2 position) {
        ++moves;
        last = position;
    });
    stage.scroll.SetScrolls(Axis::Horizontal, false);
    stage.Drag({0, -100}, {90, 100});
    const float released = stage.content.AnchoredPosition().y;
    EXPECT_GT(released, 140);
    EXPECT_EQ(stage.content.AnchoredPosition().x, 0);
    stage.Rest();
    EXPECT_GT(stage.content.AnchoredPosition().y, released + 50);
    EXPECT_EQ(last.y, stage.scroll.NormalizedPosition(Axis::Vertical));
    const int atRest = moves;
    stage.Rest();
    EXPECT_EQ(moves, atRest);

    stage.input.Add({.kind = Kind::Scroll, .position = stage.screen.Size() / 2, .scroll = {0, 100}});
    stage.Frame();
    // The content stood more than 140 + 50 units from its top. One wheel event takes it all the
    // way, and it is held at 1.
    EXPECT_EQ(stage.scroll.NormalizedPosition(Axis::Vertical), 1);
}

TEST(ScrollView, StopsWhenSwitchedOffAndWhenTouched) {
    for (const bool isTouched : {false, true}) {
        ScrollStage stage;
        // The finger covers 400 of the 1000 units of room, so it lets go far from either end and
        // only the stop under test can keep the content in place.
        stage.Drag({0, -200}, {0, 200});
        if (isTouched) {
            stage.Touch(Kind::Down, {});
            stage.Touch(Kind::Up, {});
        } else {
            stage.scroll.SetEnabled(false);
            stage.scroll.SetEnabled(true);
        }
        const Vector2 place = stage.content.AnchoredPosition();
        stage.Rest();
        EXPECT_EQ(stage.content.AnchoredPosition(), place);
    }
}

}  // namespace
}  // namespace engine
