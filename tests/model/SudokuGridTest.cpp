/*
 * Tests the grid from its parts upwards: bit masks, walks over cells, reading of texts,
 * candidates, groups of units, patterns and overlapping grids, and finally the list pool and the
 * characters of saved values. Values are masks with one bit per value, so 511 stands for nine open
 * candidates. Many checks set or remove a value and then ask for the candidates of cells that
 * share a unit with it, and of some that don't.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "model/BitOperations.h"
#include "model/SudokuGrid.h"
#include "model/constraints/ExtraGridConstraint.h"
#include "model/constraints/GridsIntersection.h"
#include "model/constraints/PatternConstraint.h"
#include "model/constraints/UnitsGroup.h"
#include "model/saving/SaveHelper.h"

namespace model {
namespace {

using BitOperations::ToBits;
using testing::ElementsAre;

// Walks without moving the given enumerator, so a test can go on with it afterwards.
template <class Walk>
std::vector<int> CellsOf(const Walk& walk) {
    std::vector<int> cells;
    for (const int cell : walk) cells.push_back(cell);
    return cells;
}

// Two 9 x 9 grids that share the box at the first one's end and the second one's start.
std::unique_ptr<SudokuGrid> MakeTwoGrids() {
    auto first = std::make_unique<SudokuGrid>(9);
    // The first grid owns the second, so the returned pointer must be kept as long as either is
    // used.
    SudokuGrid& second = first->Keep(std::make_unique<SudokuGrid>(9));
    AddClassicConstraints(*first);
    AddClassicConstraints(second);
    first->AddConstraint(std::make_unique<ExtraGridConstraint>(*first, second, Point{6, 6}));
    // Both grids need the constraint, each with the offset of the other as seen from itself.
    second.AddConstraint(std::make_unique<ExtraGridConstraint>(second, *first, Point{-6, -6}));
    return first;
}

TEST(BitOperations, AnswerForEmptyMasksAndLimits) {
    using namespace BitOperations;
    EXPECT_EQ(ToBits(0), 0);
    EXPECT_EQ(ToValue(0), 0);
    EXPECT_EQ(ToValue(1 << 15), 16);
    // A limit of 15 values shuts out value 16. Likewise, a negative number below counts as no
    // mask.
    EXPECT_EQ(ToValue(1 << 15, 15), 0);
    EXPECT_EQ(CountSetBits(-1), 0);
    // 10 is binary 1010, with bits 1 and 3 set. Number 0 is bit 1 and number 1 is bit 3; a limit
    // of 3 hides bit 3, which gives -1.
    EXPECT_EQ(GetNonZeroBitIndex(10, 1, 32), 3);
    EXPECT_EQ(GetNonZeroBitIndex(10, 0, 32), 1);
    EXPECT_EQ(GetNonZeroBitIndex(10, 1, 3), -1);
    EXPECT_EQ(GetNonZeroBitIndex(10, 2, 32), -1);
    EXPECT_EQ(GetNonZeroBitIndex(0, 0, 32), -1);
}

TEST(Enumerators, WalkOblongBoxesAndGoOnFromACopy) {
    const SudokuIndicesConversion shape(6, {3, 2});
    // Boxes are 3 wide and 2 high. Cell 22 is row 3, column 4, so it lies in box row 1, box column
    // 1, which is 1 * 2 + 1 = 3. That box starts at row 2, column 3, cell 15.
    EXPECT_EQ(shape.FlatToFlatQuadIndex(22), 3);
    EXPECT_EQ(shape.QuadToFlatIndex({1, 1}), 15);
    QuadEnumerator quad(shape, 3);
    EXPECT_THAT(CellsOf(quad), ElementsAre(15, 16, 17, 21, 22, 23));
    // The first move stands on 15 and the second on 16, so a copy goes on with 17.
    quad.MoveNext();
    quad.MoveNext();
    EXPECT_THAT(CellsOf(quad), ElementsAre(17, 21, 22, 23));
    EXPECT_THAT(CellsOf(ColumnEnumerator::FromIndexFactory(shape, 22)), ElementsAre(4, 10, 16, 22, 28, 34));
    EXPECT_THAT(CellsOf(BitsEnumerator(22, 9)), ElementsAre(2, 4, 16));
    // The limit counts bits: four of them leave out 16, the fifth.
    EXPECT_THAT(CellsOf(BitsEnumerator(22, 4)), ElementsAre(2, 4));
    EXPECT_THAT(CellsOf(BitsEnumerator(0, 9)), ElementsAre());
}

TEST(SudokuGrid, ReadsTextsOfEveryLength) {
    // Sides are square roots rounded down. 80 characters give a grid of 8, and its boxes are 2
    // wide because the root of 8 is below 3.
    const struct {
        std::size_t length;
        int size;
        Point quadSize;
    } cases[] = {{81, 9, {3, 3}}, {36, 6, {2, 2}}, {80, 8, {2, 2}}, {256, 16, {4, 4}}, {1, 1, {1, 1}}};
    for (const auto& [length, size, quadSize] : cases) {
        const SudokuGrid grid(std::string(length, '0'));
        EXPECT_EQ(grid.Size(), size);
        EXPECT_EQ(grid.QuadSize(), quadSize);
        EXPECT_EQ(grid.GetPossibleValues(grid.TotalElements() - 1), grid.Max());
    }
    EXPECT_THROW(SudokuGrid(""), std::invalid_argument);
    // Four characters make a 2 x 2 grid, which has no value 5.
    EXPECT_THROW(SudokuGrid("0005"), std::invalid_argument);
    EXPECT_THROW(SudokuGrid("000x"), std::invalid_argument);
    EXPECT_THROW(SudokuGrid(std::string(1024, '0')), std::invalid_argument);
    EXPECT_THROW(SudokuGrid("0000", {0, 0}), std::invalid_argument);
}

TEST(SudokuGrid, KeepsCandidatesInStepWithItsValues) {
    SudokuGrid grid(std::string(81, '0'));
    const int five = ToBits(5);
    grid.SetValue(3, five);
    // Cell 0 shares the row of cell 3, cell 75 its column, and cell 12 its column and box. The
    // cells of the next loop share no unit with it.
    for (const int cell : {0, 12, 75}) EXPECT_EQ(grid.GetPossibleValues(cell), 511 & ~five) << cell;
    for (const int cell : {9, 33, 80}) EXPECT_EQ(grid.GetPossibleValues(cell), 511) << cell;
    EXPECT_EQ(grid.GetPossibleValues(3), 0);
    grid.RemoveValue(3);
    EXPECT_EQ(grid.GetPossibleValues(0), 511);

    // A value that stands twice in a row and is removed once is allowed again until the next sync.
    grid.SetValue(3, five);
    grid.SetValue(7, five);
    grid.RemoveValue(7);
    EXPECT_EQ(grid.GetPossibleValues(0), 511);
    grid.SyncUnits();
    EXPECT_EQ(grid.GetPossibleValues(0), 511 & ~five);
    // Row 1 is cells 9 to 17. Cells 12 to 14 share a box with the five, but others in the row
    // still allow it, so the row as a whole does.
    EXPECT_EQ(grid.GetPossibleValues(RowEnumerator(grid, 1)), 511);
}

TEST(SudokuGrid, SortsUnitsIntoTheirGroups) {
    SudokuGrid grid(9);
    AddRows(grid);
    AddPatternConstraint(grid, "Girandole");
    // Row 4 exists already, yet it is added again and joins the group, which makes ten.
    AddRow(grid, 4);
    EXPECT_EQ(grid.Constraints().size(), 2);
    EXPECT_EQ(grid.GetConstraint<RowsGroup>()->Constraints().size(), 10);
    std::string names;
    for (const ISudokuUnit* unit : grid.Units()) names += dynamic_cast<const SudokuUnit*>(unit)->Name()[0];
    EXPECT_EQ(names, "RRRRRRRRRRG");
    int outside = 0;
    // With false, units inside groups are left out, so the pattern's nine cells remain.
    for (const ISudokuUnit* unit : grid.GetConstraints<ISudokuUnit>(false)) outside += unit->Size();
    EXPECT_EQ(outside, 9);
}

TEST(PatternConstraint, ExistsForKnownNamesOnNineByNineGrids) {
    // One name is turned into its known spelling. Case matters, and other sizes get no pattern
    // even for a known name.
    const struct {
        int size;
        const char* name;
        const char* expected;
    } cases[] = {{9, "Asterix", "Asterisk"}, {9, "Central", "Central"}, {9, "Usual", ""}, {9, "", ""},
                 {9, "diagonal", ""},        {16, "Diagonal", ""}};
    for (const auto& [size, name, expected] : cases) {
        SudokuGrid grid(size);
        AddPatternConstraint(grid, name);
        const auto* pattern = grid.GetConstraint<PatternConstraint>();
        EXPECT_EQ(pattern ? pattern->Name() : "", expected) << name;
    }
    EXPECT_TRUE(IsValidPatternName("Girandole"));
    EXPECT_FALSE(IsValidPatternName("Usual"));
}

TEST(SudokuGrid, SharesCellsWithOverlappingGrids) {
    const auto first = MakeTwoGrids();
    SudokuGrid& second = *first->AllGrids().at(1).grid;
    EXPECT_EQ(&second.AllGrids(), &first->AllGrids());
    EXPECT_EQ(first->AllGrids()[1].offset, (Point{6, 6}));

    second.SetValue(0, ToBits(5));
    EXPECT_EQ((*first)[60], ToBits(5));
    second.SetValue(7, ToBits(3));
    // Cell 61 is cell 1 of the second grid, so it sees the 3 in that grid's top row. Cell 54 lies
    // outside the overlap and sees the 5 alone.
    EXPECT_EQ(first->GetPossibleValues(61), 511 & ~(ToBits(5) | ToBits(3)));
    EXPECT_EQ(first->GetPossibleValues(54), 511 & ~ToBits(5));
    first->RemoveValue(60);
    EXPECT_EQ(second[0], 0);
    EXPECT_EQ(first->GetPossibleValues(61), 511 & ~ToBits(3));
}

TEST(SudokuGrid, CopiesItsWholeFamily) {
    const auto first = MakeTwoGrids();
    first->SetValue(60, ToBits(5));
    // From either member the copy has the same grids at the same places.
    for (const SudokuGridData& member : first->AllGrids()) {
        const SudokuGrid copy(*member.grid);
        ASSERT_EQ(copy.AllGrids().size(), 2);
        // The copy takes the place of the member it was made from, not always the first.
        EXPECT_EQ(copy.AllGrids()[member.index].grid, &copy);
        EXPECT_EQ(copy.AllGrids()[1].offset, (Point{6, 6}));
        SudokuGrid& copiedFirst = *copy.AllGrids()[0].grid;
        SudokuGrid& copiedSecond = *copy.AllGrids()[1].grid;
        EXPECT_EQ(copiedSecond[0], ToBits(5));
        copiedFirst.RemoveValue(60);
        copiedFirst.SetValue(61, ToBits(9));
        EXPECT_EQ(copiedSecond[0], 0);
        EXPECT_EQ(copiedSecond.GetPossibleValues(8), 511 & ~ToBits(9));
        EXPECT_EQ((*first)[60], ToBits(5));
        EXPECT_EQ((*first)[61], 0);
    }
    // A single grid can't take the values of a family of two.
    EXPECT_THROW(SudokuGrid(9).CopyValuesFrom(*first), std::invalid_argument);
}

TEST(GridsIntersection, ListsTheSharedCells) {
    std::vector<std::pair<int, int>> shared;
    for (const auto [parent, child] : GridsIntersection({0, 0}, 9, {6, 6}, 9))
        shared.emplace_back(parent, child);
    // The box starts at row 6, column 6: 6 * 9 + 6 = 60 meets cell 0, and one row on, 69 meets 9.
    EXPECT_THAT(shared, ElementsAre(std::pair(60, 0), std::pair(61, 1), std::pair(62, 2), std::pair(69, 9),
                                    std::pair(70, 10), std::pair(71, 11), std::pair(78, 18),
                                    std::pair(79, 19), std::pair(80, 20)));
    // The first offset puts the grids side by side without a shared cell, the second far below.
    for (const Point offset : {Point{9, 0}, Point{-3, 20}}) {
        for (const auto [parent, child] : GridsIntersection({0, 0}, 9, offset, 9)) ADD_FAILURE() << parent;
    }
}

TEST(ListPool, KeepsAHundredLists) {
    using Pool = ListPool<short>;
    std::vector<std::vector<short>> lent;
    for (int i = 0; i < 101; ++i) lent.push_back(Pool::Get());
    // The count belongs to the list type, not to this test, so other tests in the same run should
    // not use this pool.
    EXPECT_EQ(Pool::CountAll(), 101);
    for (auto& list : lent) Pool::Release(std::move(list));
    // The pool keeps 100 free lists and drops the last one. The next Get reuses one, so the count
    // stays.
    EXPECT_EQ(Pool::CountAll(), 100);
    Pool::Get();
    EXPECT_EQ(Pool::CountAll(), 100);
}

TEST(SaveHelper, WritesOneCharacterPerValue) {
    EXPECT_EQ(SaveHelper::CharToBits('G'), ToBits(16));
    EXPECT_EQ(SaveHelper::BitsToString(ToBits(10)), "A");
    const int notes = ToBits(1) | ToBits(3) | ToBits(10);
    EXPECT_EQ(SaveHelper::BitsToValuesString(notes), "13A");
    EXPECT_EQ(SaveHelper::ValuesStringToBits("13A"), notes);
    EXPECT_EQ(SaveHelper::ValuesStringToBits(""), 0);
    EXPECT_EQ(SaveHelper::ToValuesString(SudokuGrid(4)), "0000000000000000");
    // The first three stand right beside the ranges of digits and capital letters, and the last is
    // negative where char is signed.
    for (const char character : {'/', ':', '@', 'a', ' ', '\xff'}) {
        EXPECT_THROW(SaveHelper::CharToBits(character), std::invalid_argument);
    }
}

}  // namespace
}  // namespace model
