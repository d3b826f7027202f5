/*
 * Pins down how layout groups size and place a node's children, on a group 300 units wide and 100
 * high. Most tests add a layout component and children, let a stage frame or Layout::Rebuild
 * arrange them, then compare edges and sizes. Layout::Measure gives the requested sizes directly.
 */
#include <gtest/gtest.h>

#include "UiStage.h"
#include "engine/base/Log.h"
#include "engine/ui/ContentSizeFitter.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"

namespace engine {
namespace {

struct LayoutTest : testing::Test {
    UiStage stage;
    Node& group = UiStage::MakeNode("group", stage.root, {}, {300, 100});

    static Node& MakeChild(Node& parent, Vector2 size) {
        return UiStage::MakeNode("child", parent, {}, size);
    }
    // An element left at a flexible size of -1 takes no share of spare room, as the first one in
    // SharesTheRoomAsTheElementsAsk shows.
    static LayoutElement& MakeElement(Node& parent, float min, float preferred, float flexible = -1) {
        auto& element = Node::Create("element", &parent).Add<LayoutElement>();
        element.SetMinSize(Axis::Horizontal, min);
        element.SetPreferredSize(Axis::Horizontal, preferred);
        element.SetFlexibleSize(Axis::Horizontal, flexible);
        return element;
    }
    // Returns left edges and widths, measured from the group's left edge.
    static std::string Columns(const Node& node) {
        std::string text;
        for (const Node* child : node.Children()) {
            const float left = node.ToLocal(child->WorldCorners()[0]).x - node.LocalRect().x;
            text += std::to_string(static_cast<int>(left)) + "+" +
                    std::to_string(static_cast<int>(child->Size().x)) + " ";
        }
        return text;
    }
};

TEST_F(LayoutTest, PlacesNodesOfTheirOwnSize) {
    auto& layout = group.Add<HorizontalLayout>();
    layout.SetSpacing(10);
    layout.SetPadding({.left = 5, .right = 15});
    for (const float width : {50.0f, 20.0f, 30.0f}) MakeChild(group, {width, 20});
    stage.Frame();
    // Padding 5 comes first, then each width plus spacing: 5 + 50 + 10 = 65, 65 + 20 + 10 = 95.
    // The preferred width ends with the right padding: 95 + 30 + 15 = 140.
    EXPECT_EQ(Columns(group), "5+50 65+20 95+30 ");
    EXPECT_EQ(Layout::Measure(group, Axis::Horizontal).preferred, 140);

    layout.SetAlignment(Alignment::MiddleRight);
    group.Child(1).SetActive(false);
    group.Child(2).SetSize({40, 20});
    stage.Frame();
    // The active children need 50 + 10 + 40 = 100 and end at 300 - 15 = 285, so they start at 185.
    // The inactive one is skipped and keeps its old place.
    EXPECT_EQ(Columns(group), "185+50 65+20 245+40 ");
    EXPECT_EQ(group.Child(0).LocalPosition().y, 0);
}

TEST_F(LayoutTest, SharesTheRoomAsTheElementsAsk) {
    auto& layout = group.Add<HorizontalLayout>();
    layout.SetControls(Axis::Horizontal, true);
    MakeElement(group, 50, 100);
    MakeElement(group, 0, 100, 1);
    MakeElement(group, 50, 50, 3);
    stage.Frame();
    // The spare 300 - 250 = 50 is split 1 to 3 into 12.5 and 37.5. Columns cuts off fractions, so
    // 112.5 reads as 112.
    EXPECT_EQ(Columns(group), "0+100 100+112 212+87 ");

    group.SetSize({175, 100});  // half-way between the minimum of 100 and the preferred 250
    stage.Frame();
    // Each element gets its minimum plus half the way to its preferred width: 50 + 25, 0 + 50, 50
    // + 0.
    EXPECT_EQ(Columns(group), "0+75 75+50 125+50 ");
    group.SetSize({90, 100});
    stage.Frame();
    EXPECT_EQ(Columns(group), "0+50 50+0 50+50 ");
    MakeChild(group, {30, 20});
    stage.Frame();
    EXPECT_EQ(Columns(group), "0+50 50+0 50+50 100+30 ") << "one that asks for nothing keeps its size";
}

TEST_F(LayoutTest, TheHighestPriorityWinsForEachValue) {
    Node& node = Node::Create("node", &group);
    auto& weak = node.Add<LayoutElement>();
    auto& strong = node.Add<LayoutElement>();
    weak.SetMinSize(Axis::Horizontal, 30);
    weak.SetPreferredSize(Axis::Horizontal, 90);
    strong.SetMinSize(Axis::Horizontal, 20);
    EXPECT_EQ(Layout::Measure(node, Axis::Horizontal).min, 30);
    struct First : LayoutElement {
        int LayoutPriority() const override { return 5; }
    };
    // Between equal priorities the larger minimum won, 30 over 20. A higher priority wins even
    // with a smaller value, but First sets no preferred width, so weak's 90 still counts.
    node.Add<First>().SetMinSize(Axis::Horizontal, 10);
    EXPECT_EQ(Layout::Measure(node, Axis::Horizontal).min, 10);
    EXPECT_EQ(Layout::Measure(node, Axis::Horizontal).preferred, 90);
}

TEST_F(LayoutTest, GridsFillRowsFromTheUpperLeft) {
    auto& grid = group.Add<GridLayout>();
    grid.SetCellSize({40, 30});
    grid.SetSpacing({10, 5});
    grid.SetColumns(2);
    for (int i = 0; i < 3; ++i) MakeChild(group, {1, 1});
    stage.Frame();
    EXPECT_EQ(Columns(group), "0+40 50+40 0+40 ");
    // The third child starts the second row, one cell and one gap (30 + 5) below the group's top
    // at 50. Both rows need 30 + 5 + 30 = 65.
    EXPECT_EQ(group.Child(2).WorldCorners()[1].y, 50 - 35);
    EXPECT_EQ(Layout::Measure(group, Axis::Vertical).preferred, 65);
}

TEST_F(LayoutTest, ACallMakesNestedLayoutsValidAtOnce) {
    // A column as high as its rows, one of which is a row of its own inside a plain node.
    group.Add<VerticalLayout>();
    group.Add<ContentSizeFitter>().SetFit(Axis::Vertical, FitMode::PreferredSize);
    Node& plain = MakeChild(group, {200, 20});
    Node& row = Node::Create("row", &plain);
    row.SetAnchors({0, 0}, {1, 1});
    row.Add<HorizontalLayout>().SetAlignment(Alignment::UpperRight);
    MakeChild(row, {30, 10});
    MakeChild(group, {50, 40});
    // No frame runs here, so Rebuild itself must settle the column, the fitter and the inner row:
    // 20 + 40 = 60 high, and 200 - 30 = 170 for the right-aligned child.
    Layout::Rebuild(group);
    EXPECT_EQ(group.Size().y, 60);
    EXPECT_EQ(Columns(row), "170+30 ");

    plain.SetSize({100, 70});
    Layout::Rebuild(group);
    EXPECT_EQ(group.Size().y, 110);
    EXPECT_EQ(Columns(row), "70+30 ");
}

TEST_F(LayoutTest, RunsOnlyWhenAskedAndEndsWhenItNeverRests) {
    struct Counter : Component, ILayoutGroup {
        void ArrangeChildren(Axis) override { ++runs; }
        int runs = 0;
    };
    Counter& counter = group.Add<Counter>();
    // Two marks before a frame cause one run per axis, and the second frame adds none, as nothing
    // was marked since.
    Layout::Mark(group);
    Layout::Mark(group);
    stage.Frame();
    stage.Frame();
    EXPECT_EQ(counter.runs, 2);  // once for each axis

    // Each node marks the other while it is arranged, so work is always left over. The frame must
    // return all the same and log it.
    struct Restless : Component, ILayoutGroup {
        void ArrangeChildren(Axis) override { Layout::Mark(*other); }
        Node* other = nullptr;
    };
    Node& second = Node::Create("second", &stage.root);
    group.Add<Restless>().other = &second;
    second.Add<Restless>().other = &group;
    const LogCapture log;
    Layout::Mark(group);
    stage.Frame();
    EXPECT_TRUE(log.Has("does not come to rest"));
}

}  // namespace
}  // namespace engine
