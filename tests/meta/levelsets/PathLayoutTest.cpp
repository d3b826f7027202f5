/*
 * Checks the geometry of a winding path of nodes: which nodes are laid out, where the road runs
 * between them and how far the view scrolls when the player advances. Each test builds a layout
 * from a seed, the measures below, the current node and the number of nodes. Whole positions are
 * nodes and fractions are points on the road between them.
 */
#include <cmath>
#include <gtest/gtest.h>

#include "meta/levelsets/path/PathLayout.h"

namespace levelsets {
namespace {

// Five nodes make a page, and two more are in sight at either end.
constexpr PathLayout::Measures Page{.Step = 100,
                                    .MinSwing = 140,
                                    .MaxSwing = 240,
                                    .Randomization = 0.2F,
                                    .NodeTop = 42,
                                    .StartHeight = 20,
                                    .PageHeight = 590,
                                    .RoomBelow = 100,
                                    .RoomAbove = 200};

TEST(PathLayout, OnlyThePageAndWhatIsBesideItAreLaidOut) {
    struct Case {
        int current, count, first, last;
    };
    // Node 989 is on the page from 985 to 989, and the range adds two nodes below it and three
    // above. Near an end the range is cut to the existing nodes, and a current node beyond the
    // count, as 50 of 10, gives the same range as one on the last page. An empty path still
    // reports 0 to 0, so the range alone does not tell it from a path of one node.
    for (const Case& one : {Case{7, 10, 2, 9},
                            {2, 10, 0, 7},
                            {989, 1000, 983, 992},
                            {0, 1, 0, 0},
                            {0, 0, 0, 0},
                            {50, 10, 2, 9}}) {
        const PathLayout::Range range = PathLayout("a", Page, one.current, one.count).NodesRange();
        EXPECT_EQ(std::pair(range.First, range.Last), std::pair(one.first, one.last))
            << one.current << " of " << one.count;
    }
}

TEST(PathLayout, TheRoadSwingsInQuarterCirclesAtAnEvenPace) {
    const PathLayout path("a", Page, 0, 10);
    // Positions before the start are held at the first node.
    EXPECT_EQ(path.GetPosition(-3), (engine::Vector2{0, 20}));
    EXPECT_LE(path.GetPosition(1).x, -140);
    EXPECT_GE(path.GetPosition(3).x, 140);
    EXPECT_NEAR(path.GetPosition(2).x, (path.GetPosition(1).x + path.GetPosition(3).x) / 2, 0.01);
    // The seed alone changes the swing.
    EXPECT_NE(path.GetPosition(1), PathLayout("b", Page, 0, 10).GetPosition(1));
    EXPECT_NEAR(path.GetPosition(1.01).x, path.GetPosition(1).x, 0.1) << "it is upright in a bend";
    EXPECT_NEAR(path.GetPosition(2.01).y, path.GetPosition(2).y, 0.1) << "and level between two";
    for (int step = 0; step < 7 * 20; ++step) {
        // Dividing by 20.0 gives the place on the road and by 20 the segment: step 45 goes from
        // 2.25 to 2.3 in segment 2.
        const engine::Vector2 way = path.GetPosition((step + 1) / 20.0) - path.GetPosition(step / 20.0);
        EXPECT_NEAR(std::hypot(way.x, way.y), path.GetSegment(step / 20).Length() / 20, 0.1) << step;
    }
}

TEST(PathLayout, EveryAdvanceEndsOnThePageAndOpensNoRoomAboveTheEnd) {
    for (const int count : {2, 6, 11, 23}) {
        for (int next = 1; next < count; ++next) {
            PathLayout path("a", Page, next - 1, count);
            // The node after the next one is laid out before the scroll is asked for. For the last
            // node this is one past the final index, which ExtendTo has to accept.
            path.ExtendTo(next + 1);
            const float shift = path.GetScrollTo(next);
            const float height = path.GetWidgetPosition(next).y - shift;
            EXPECT_TRUE(height > 0 && height + Page.NodeTop < Page.PageHeight + 0.1)
                << next << " of " << count;
            // Only a node that begins a page, such as 5 or 10, may scroll the view, and even there
            // the shift may be 0.
            if (next % 5 != 0) EXPECT_EQ(shift, 0) << next << " of " << count;
            if (shift != 0)
                EXPECT_GT(path.GetPosition(path.NodesRange().Last).y - shift + Page.NodeTop,
                          Page.PageHeight - 0.1);
        }
    }
}

}  // namespace

}  // namespace levelsets
