#include <gtest/gtest.h>

#include "game/board/GridConfig.h"
#include "game/board/GridGeometry.h"

namespace game {
namespace {

using engine::Axis;
using model::Point;

// Bold lines are 2 wide, thin ones 1, and a grid without an entry is 590 wide.
const GridConfig Config;

TEST(GridGeometry, LinesLieBeforeTheCellsThatFollowThem) {
    const GridGeometry nine(9, {3, 3}, Config, nullptr);
    EXPECT_EQ(nine.CellSize(), engine::Vector2(64, 64));
    // Left of the fourth column: bold lines 0 and 3, thin lines 1 and 2, three cells.
    const auto [rect, lines] = nine.GetCellRect(3, 0);
    EXPECT_EQ(rect, engine::Rect(2 * 2 + 2 * 1 + 3 * 64, 2, 64, 64));
    EXPECT_EQ(lines.left, 2);
    EXPECT_EQ(lines.right, 1);
    EXPECT_EQ(nine.GetCellRect(8, 8).rect.Right() + 2, 590);
    // The pattern goes on outside, where neighbouring grids lie.
    EXPECT_EQ(nine.GetCellRect(12, 0).rect.x, 5 * 2 + 8 * 1 + 12 * 64);
}

TEST(GridGeometry, BoxesMayBeWiderThanHigh) {
    const engine::Vector2 cell{10, 10};
    const GridGeometry six(6, {3, 2}, Config, &cell);
    // From left to right 3 bold and 4 thin lines, from top to bottom 4 bold and 3 thin ones.
    EXPECT_EQ(six.ContainerSize(), engine::Vector2(3 * 2 + 4 * 1 + 60, 4 * 2 + 3 * 1 + 60));
    EXPECT_TRUE(six.IsBoldLine(3, Axis::Horizontal));
    EXPECT_FALSE(six.IsBoldLine(2, Axis::Horizontal));
    EXPECT_TRUE(six.IsBoldLine(2, Axis::Vertical));
    EXPECT_EQ(six.PositionToIndex(six.GetCellRect(3, 2).rect.Center()), Point(3, 2));
}

TEST(GridGeometry, EveryPointBelongsToOneCellOrToNone) {
    const GridGeometry nine(9, {3, 3}, Config, nullptr);
    const float end = nine.GetCellRect(0, 0).rect.Right();
    const struct {
        engine::Vector2 point;
        Point cell;
    } cases[] = {
        {{0, 0}, {0, 0}},             // on the border
        {{end, end}, {0, 0}},         // where a cell ends
        {{end + 0.5F, end}, {1, 0}},  // on the line after it
        {{587.9F, 300}, {8, 4}},      // just inside
        {{589, 300}, {-1, -1}},       // on the far border
        {{-1, 300}, {-1, -1}},
        {{300, 590}, {-1, -1}},
    };
    for (const auto& [point, cell] : cases) {
        EXPECT_EQ(nine.PositionToIndex(point), cell) << point.x << " " << point.y;
    }
    EXPECT_EQ(GridGeometry().PositionToIndex({0, 0}), Point(-1, -1));
    EXPECT_EQ(GridGeometry().GetCellRect(0, 0).rect, engine::Rect());
}

}  // namespace
}  // namespace game
