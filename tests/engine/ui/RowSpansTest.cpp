/*
 * Checks how stacked rows keep their starts, their total length and the rows that a stretch
 * overlaps while rows are inserted, resized and removed. Ranges are half open, so {1, 2} is row 1
 * alone.
 */
#include <gtest/gtest.h>
#include <stdexcept>

#include "engine/ui/controls/RowSpans.h"

namespace engine {
namespace {

TEST(RowSpans, KnowsWhereEveryRowStandsThroughAllChanges) {
    RowSpans rows;
    EXPECT_EQ(rows.Length(), 0);
    EXPECT_EQ(rows.Between(0, 100), (RowSpans::Rows{0, 0}));

    rows.SetSpaces(10, 5, 20);
    rows.Insert(0, {100, 100, 100});
    rows.Insert(1, {40});
    rows.SetSize(2, 60);
    // 10..110, 115..155, 160..220, 225..325
    EXPECT_EQ(rows.Start(3), 225);
    EXPECT_EQ(rows.Length(), 345);
    EXPECT_EQ(rows.Between(110, 160), (RowSpans::Rows{1, 2})) << "touching is not enough";
    EXPECT_EQ(rows.Between(109, 161), (RowSpans::Rows{0, 3}));
    EXPECT_EQ(rows.Between(111, 114), (RowSpans::Rows{1, 1})) << "only a gap";
    EXPECT_EQ(rows.Between(-50, 1000), (RowSpans::Rows{0, 4}));

    // The rows of 60 and 100 remain, so the second one starts at 10 + 60 + 5 = 75.
    rows.Remove(0, 2);
    EXPECT_EQ(rows.Start(0), 10);
    EXPECT_EQ(rows.Start(1), 75);
    EXPECT_THROW(rows.Remove(1, 2), std::out_of_range);
    EXPECT_THROW(rows.Insert(3, {1}), std::out_of_range);
    EXPECT_THROW(rows.SetSize(2, 1), std::out_of_range);
}

}  // namespace
}  // namespace engine
