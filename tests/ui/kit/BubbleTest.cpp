/*
 * Places a text bubble beside a target and checks its position, its triangle and the triangle's
 * rotation for each side and near the screen edges. One bubble is shown again for every case, so
 * nothing may carry over from the case before. After the table it follows a moving node, takes odd
 * triangle sizes and refuses an unknown position.
 */
#include <gtest/gtest.h>

#include "ui/kit/KitStage.h"
#include "ui/kit/bubbles/TextBubble.h"

namespace ui {
namespace {

using namespace engine;

TEST(BubbleTest, StaysOnTheScreenAndPointsAtItsTarget) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="bubble" anchors="0 0">
          <TextBubble _triangle="#triangle" _background="#panel" _text="#text">
            <_screenDeadZone _left="20" _right="20" _top="20" _bottom="20"/>
            <_triangleDeadZone _left="10" _right="10" _top="10" _bottom="10"/>
          </TextBubble>
          <node id="panel" size="200 60"/>
          <node id="triangle" size="16 24"/>
          <node id="text"><Label/></node>
        </node>)");
    auto& bubble = *view.Find<TextBubble>();
    const Node& triangle = bubble.Triangle();
    using enum Bubble::RelativePosition;
    struct Case {
        Vector2 target;
        Bubble::RelativePosition position;
        Vector2 bubble, triangle;
        float rotation;
    };
    // Targets in the world, whose origin is the middle of the screen; the bubble counts from the lower left.
    for (const Case& each : {
             // The distance is the triangle's depth of 16 plus half the panel, which is 30 upwards
             // and 100 sideways.
             Case{{0, 0}, Top, {320, 568 + 16 + 30}, {0, -30}, -90},
             Case{{0, 0}, Bottom, {320, 568 - 16 - 30}, {0, 30}, 90},
             Case{{0, 0}, Right, {320 + 16 + 100, 568}, {-100, 0}, -180},
             Case{{0, 0}, Left, {320 - 16 - 100, 568}, {100, 0}, 0},
             Case{{230, 0}, Top, {520, 614}, {30, -30}, -90},    // 30 too far to the right
             Case{{-310, 0}, Top, {120, 614}, {-78, -30}, -90},  // the triangle has reached its margin
             Case{{0, 560}, Left, {204, 1086}, {100, 8}, 0},
         }) {
        SCOPED_TRACE(testing::Message()
                     << each.target.x << " " << each.target.y << " " << int(each.position));
        bubble.ShowWorldSpace("Here", each.target, each.position);
        EXPECT_EQ(view.AnchoredPosition(), each.bubble);
        EXPECT_EQ(triangle.AnchoredPosition(), each.triangle);
        EXPECT_EQ(triangle.Rotation(), each.rotation);
    }
    EXPECT_EQ(view.FindNode("text")->Find<Label>()->GetText(), "Here");

    Node& target = stage.Make(R"(<node id="target" size="40 40"/>)");
    bubble.ShowAt(target, {0.5F, 1}, Top);
    target.SetAnchoredPosition({50, -100});
    stage.Frame();
    EXPECT_EQ(view.AnchoredPosition(), (Vector2{370, 568 - 80 + 16 + 30})) << "it follows its target";

    // A size with a zero side is ignored.
    bubble.SetTriangleSize({0, 10});
    EXPECT_EQ(triangle.Size(), (Vector2{16, 24}));
    // Half of 190 plus the margin is 105, more than the panel's 100, so the range for sliding is
    // empty and the triangle stays in the middle.
    bubble.SetTriangleSize({16, 190});
    bubble.ShowWorldSpace({230, 0}, Top);
    EXPECT_EQ(triangle.AnchoredPosition().x, 0) << "there is no room to slide";
    EXPECT_THROW(bubble.ShowWorldSpace({}, static_cast<Bubble::RelativePosition>(4)), std::out_of_range);
}

}  // namespace
}  // namespace ui
