/*
 * Checks the arithmetic on rectangles and the components that tie one node's rectangle to
 * another's. Plain rectangles come first, then nodes under differently scaled parents, where sizes
 * and places must be converted to a common space. The later tests cover following a target,
 * lifting elements into another parent and back, and sharing one canvas group. Changes to a node
 * reach followers and layouts with the next frame.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/base/SubstituteGroup.h"

namespace ui {
namespace {

using namespace engine;
using namespace RectTransformExtensions;

TEST(Rectangles, AreComparedWhereverTheyHang) {
    struct Case {
        Rect rect, with;
        float common, coincide, overlap;
    };
    // The share that coincides is the common area divided by that of the first rectangle, and the
    // overlap divides by the union. In the first case these are 50 / 100 and 50 / (100 + 100 -
    // 50). Rectangles without area give 0 instead of a division by zero.
    for (const auto& [rect, with, common, coincide, overlap] : {
             Case{{0, 0, 10, 10}, {5, 0, 10, 10}, 50, 0.5F, 50.0F / 150},
             Case{{0, 0, 10, 10}, {10, 0, 10, 10}, 0, 0, 0},
             Case{{2, 2, 2, 2}, {0, 0, 10, 10}, 4, 1, 0.04F},
             Case{{0, 0, 0, 0}, {0, 0, 0, 0}, 0, 0, 0},
         }) {
        EXPECT_FLOAT_EQ(IntersectionArea(rect, with), common);
        EXPECT_FLOAT_EQ(CoincidePercentage(rect, with), coincide);
        EXPECT_FLOAT_EQ(OverlapPercentage(rect, with), overlap);
    }
    Rect all{0, 0, 10, 10};
    Encapsulate(all, {2, 2, 3, 3});
    EXPECT_EQ(all, (Rect{0, 0, 10, 10}));
    // Only the left and upper edges lie outside: x goes from 0 to -5 and the top from 10 to 4 + 16
    // = 20, so the size becomes 15 by 20.
    Encapsulate(all, {-5, 4, 3, 16});
    EXPECT_EQ(all, (Rect{-5, 0, 15, 20}));

    UiStage stage;
    Node& large = UiStage::MakeNode("large", stage.root, {100, 0}, {100, 100});
    large.SetLocalScale(2);
    Node& inner = UiStage::MakeNode("inner", large, {25, 0}, {50, 50});
    Node& other = UiStage::MakeNode("other", stage.root, {150, 0}, {200, 100});
    // Doubled by its parent, inner is 100 by 100 around 100 + 2 * 25 = 150, which is also the
    // middle of other. It thus covers half of the 200 by 100 of other.
    EXPECT_EQ(GetRectInAnotherSpace(inner, other), (Rect{-50, -50, 100, 100}));
    EXPECT_FLOAT_EQ(CoincidePercentage(other, inner), 0.5F);
    EXPECT_EQ(GetWorldPosition(inner, {1, 0}), (Vector2{200, -50}));
    EXPECT_EQ(GetLocalScaleToMatch(other, inner), (Vector2{2, 2}));
    // The x result is still 2, so the node's own scale of 0.5 does not count in it. A scale of 0
    // gives 1, since no factor could bring it to the wanted one.
    other.SetLocalScale(Vector2{0.5F, 0});
    EXPECT_EQ(GetLocalScaleToMatch(other, inner), (Vector2{2, 1})) << "what has no height takes it over";
}

TEST(Rectangles, AFollowerTakesOverWhatItIsTold) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="target" pos="30 40" size="50 60" rotation="90"/>
          <node id="placed" size="10 10"><RectTransformFollower _target="#target" _followProperties="Position"/></node>
          <node id="sized" size="10 10">
            <RectTransformFollower _target="#target" _followProperties="Size Pivot"/>
          </node>
          <node id="free" pos="5 5"><RectTransformFollower/></node>
        </node>)");
    Node& target = *view.FindNode("target");
    // The target is changed after the view was made, so the followers have to notice it in the
    // next frame and not just copy it at the start.
    target.SetAnchoredPosition({0, 70});
    target.SetPivot({0, 0});
    stage.Frame();
    const Node& placed = *view.FindNode("placed");
    EXPECT_EQ(placed.Position(), (Vector2{0, 70}));
    EXPECT_EQ(placed.Rotation(), 90) << "the place comes with the rotation";
    EXPECT_EQ(placed.Size(), (Vector2{10, 10}));
    const Node& sized = *view.FindNode("sized");
    EXPECT_EQ(sized.Size(), (Vector2{50, 60}));
    EXPECT_EQ(sized.Pivot(), (Vector2{0, 0}));
    EXPECT_EQ(sized.Rotation(), 0);
    EXPECT_EQ(view.FindNode("free")->AnchoredPosition(), (Vector2{5, 5}));
}

TEST(Rectangles, LiftedElementsLeaveAPlaceToReturnTo) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="row" pos="0 100" size="300 100">
            <HorizontalLayout/>
            <node id="a" size="100 100"/> <node id="b" size="100 100"/> <node id="c" size="100 100"/>
          </node>
          <node id="wide" size="200 50"><node id="stretched" anchors="0 0 1 1"/></node>
          <node id="dialog" size="640 1136"/>
        </node>)");
    Node& row = *view.FindNode("row");
    Node& dialog = *view.FindNode("dialog");
    Node& b = *view.FindNode("b");
    Node& c = *view.FindNode("c");
    Node& stretched = *view.FindNode("stretched");
    const auto order = [](const Node& parent) {
        std::string names;
        for (const Node* child : parent.Children()) names += child->Name() + " ";
        return names;
    };
    // The elements given here stay where they are until Enable. One that is added to an enabled
    // group is lifted at once.
    SubstituteGroup group(dialog, std::vector<Node*>{&b, &stretched});
    group.Enable();
    group.Add(c);
    stage.Frame();
    // Substitutes hold the places of b and c, so the row keeps its order and its layout does not
    // close the gap.
    EXPECT_EQ(order(row), "a Substitute Substitute ");
    EXPECT_EQ(order(dialog), "b stretched c ");
    EXPECT_EQ(b.Position(), (Vector2{0, 100}));
    // The node is stretched over its parent, so without a correction it would grow to the 640 by
    // 1136 of the dialog.
    EXPECT_EQ(stretched.Size(), (Vector2{200, 50})) << "it is as large as before";

    view.FindNode("wide")->SetSize({400, 50});
    row.SetAnchoredPosition({0, 200});
    group.Remove(c);
    EXPECT_EQ(order(row), "a Substitute c ");
    group.Clear();
    stage.Frame();
    EXPECT_EQ(order(row), "a b c ");
    EXPECT_EQ(order(dialog), "");
    EXPECT_EQ(b.Position(), (Vector2{0, 200})) << "the place had moved on meanwhile";
    EXPECT_EQ(stretched.Size(), (Vector2{400, 50}));

    // The group can be enabled again after Clear. The row then goes with the substitute of b, but
    // b itself hangs in the dialog and survives.
    group.Enable();
    row.Destroy();
    group.Clear();
    EXPECT_EQ(b.Parent(), &dialog) << "there is no place left";
    EXPECT_EQ(stretched.Parent()->Name(), "wide");
}

TEST(Rectangles, EveryBehaviourHasOneCanvasGroup) {
    KitStage stage;
    class Plain final : public BaseUIBehaviour {};
    Node& node = Node::Create("node", &stage.root);
    auto& behaviour = node.Add<Plain>();
    // The test adds no canvas group itself. Repeated calls and a second behaviour on the same node
    // must all get the same one.
    CanvasGroup& group = behaviour.GetCanvasGroup();
    EXPECT_EQ(&behaviour.GetCanvasGroup(), &group);
    EXPECT_EQ(&node.Add<Plain>().GetCanvasGroup(), &group);
}

}  // namespace
}  // namespace ui
