/*
 * Applies single techniques to a 9x9 grid and compares the logged steps and the remaining
 * candidates. A Sheet joins the board, its notes and a logger that keeps the lines: a test sets
 * the given digits, strikes candidates until a pattern stands out, then applies one technique.
 * Since the notes keep their changes, applying it again shows what is left to do. Cells and units
 * are numbered from 0, row by row, and candidates are bits of a mask.
 */
#include <gmock/gmock.h>

#include "model/SudokuGrid.h"
#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Steps final : public ISolutionLogger {
public:
    void LogLevelInfo(std::string_view, std::string_view) override {}
    void Log(std::string_view message) override { lines.emplace_back(message); }
    void Clear() override { lines.clear(); }
    void Flush() override {}

    std::vector<std::string> lines;
};

// Value v takes bit v - 1, so {1, 3} becomes 0b101 = 5.
Mask Values(std::initializer_list<int> values) {
    int mask = 0;
    for (const int value : values) mask |= 1 << (value - 1);
    return static_cast<Mask>(mask);
}

// A classic grid of which the first rows are given, and whose notes a test thins out.
class Sheet {
public:
    // The digits may number 81 at most, because the subtraction is unsigned and would wrap around
    // for a longer text.
    explicit Sheet(std::string rows = "")
        : board(model::SudokuGrid(rows + std::string(81 - rows.size(), '0'))),
          notes(BoardGrid(board, 0), &_steps) {}

    // Takes the values out of all cells of a row, column or box but these.
    Sheet& KeepOnly(UnitKind kind, int number, std::initializer_list<int> values,
                    std::initializer_list<int> cells) {
        // KeepOnly(Quad, 0, {5}, {9, 11}) strikes the 5 from cells 0, 1, 2, 10, 18, 19 and 20. The
        // other candidates stay, and an empty list of cells strikes the values from the whole
        // unit.
        for (const int cell : notes.Grid().Shape().CellsOf(kind, number)) {
            if (std::ranges::find(cells, cell) == cells.end()) notes.Remove(cell, Values(values));
        }
        return *this;
    }
    Sheet& SetNotes(int cell, std::initializer_list<int> values) {
        // Removes the complement, so it can narrow a cell but not bring back a candidate that was
        // struck before.
        notes.Remove(cell, ~Values(values));
        return *this;
    }
    std::vector<int> CellsWith(int value) const {
        std::vector<int> cells;
        for (int cell = 0; cell < 81; ++cell) {
            if (notes[cell] & Values({value})) cells.push_back(cell);
        }
        return cells;
    }
    std::vector<std::string> Apply(const Technique& technique) {
        // Old lines go first, so the result holds the steps of this call alone, whereas the
        // changes in the notes remain.
        _steps.lines.clear();
        technique.Apply(notes);
        return _steps.lines;
    }

private:
    // Stands before notes because members are built in the order of their declaration, and notes
    // is given the address of this logger.
    Steps _steps;

public:
    Board board;
    Notes notes;
};

constexpr UnitKind Row = UnitKind::Row;
constexpr UnitKind Column = UnitKind::Column;
constexpr UnitKind Quad = UnitKind::Quad;

TEST(Techniques, LastCellsFollowTheGridAndNotTheNotes) {
    // The row lacks one digit here, while the next row lacks two, which is too many for
    // LastFreeCell.
    EXPECT_THAT(Sheet("123456780").Apply(LastFreeCell), ElementsAre("LastFreeCell (Basic): 8 => 9"));
    EXPECT_THAT(Sheet("123456700").Apply(LastFreeCell), IsEmpty());

    // Later cells see what was placed before.
    EXPECT_THAT(Sheet("123456700" + std::string(34, '0') + "9").Apply(LastPossibleNumber),
                ElementsAre("LastPossibleNumber (Basic): 7 => 8", "LastPossibleNumber (Basic): 8 => 9"));
    // The note says that cell 7 must be 8, but by the grid both cells could still take 8 or 9, so
    // a technique that reads the grid finds nothing.
    EXPECT_THAT(Sheet("123456700").SetNotes(7, {8}).Apply(LastPossibleNumber), IsEmpty());
    // ObviousSingles does read the notes: once 8 is placed in cell 7, cell 8 is left with 9.
    EXPECT_THAT(Sheet("123456700").SetNotes(7, {8}).Apply(ObviousSingles),
                ElementsAre("ObviousSingles (Advanced): 7 => 8", "ObviousSingles (Advanced): 8 => 9"));
}

TEST(Techniques, LastRemainingCellsInLinesDependOnHowEmptyTheLineIs) {
    EXPECT_THAT(Sheet("000100000000000100000000000").KeepOnly(Quad, 0, {1}, {}).Apply(LastRemainingCellBasic),
                IsEmpty());
    // The ones in rows 0 and 1 push the 1 of the first box into row 2. Cell 19 is taken by the 2,
    // which leaves both 18 and 20.
    EXPECT_THAT(Sheet("000100000000000100020000000003000000").Apply(LastRemainingCellBasic), IsEmpty());
    // Now 18 and 19 are taken, and cell 20 is the one place left.
    EXPECT_THAT(Sheet("000100000000000100420000000").Apply(LastRemainingCellBasic),
                ElementsAre("LastRemainingCell/SudokuQuad (Basic): 20 => 1"));

    const std::string nines = "000000900000000090";  // in columns 6 and 7, below the row that lacks a nine
    // Row 0 has three empty cells, and the nines below block columns 6 and 7, so the 9 goes to
    // cell 8.
    EXPECT_THAT(Sheet("123456000" + std::string(18, '0') + nines).Apply(LastRemainingCellNormal),
                ElementsAre("LastRemainingCell/SudokuRow (Normal): 8 => 9"));
    const std::string more = "000009000" + nines;
    // A fourth empty cell, blocked by the nine in column 5, leaves the answer the same but moves
    // the step from Normal to Advanced.
    EXPECT_THAT(Sheet("123450000" + std::string(18, '0') + more).Apply(LastRemainingCellNormal), IsEmpty());
    EXPECT_THAT(Sheet("123450000" + std::string(18, '0') + more).Apply(LastRemainingCellAdvanced),
                ElementsAre("LastRemainingCell/SudokuRow (Advanced): 8 => 9"));
}

TEST(Techniques, PointingClearsTheLineOrTheBoxThatHoldsAllPlacesOfAValue) {
    Sheet pair;
    // Both places for 5 lie in row 1, so the 5 of that row must be in this box, and cells 12 to 17
    // lose it.
    pair.KeepOnly(Quad, 0, {5}, {9, 11});
    EXPECT_THAT(pair.Apply(PointingTriples), IsEmpty());
    EXPECT_THAT(pair.Apply(PointingPairs), ElementsAre("PointingPairs/Row (Advanced): 1 => 5"));
    EXPECT_THAT(pair.CellsWith(5),
                testing::Not(testing::Contains(testing::AllOf(testing::Ge(12), testing::Le(17)))));
    // The pair is still there but has nothing left to clear, so no step is logged.
    EXPECT_THAT(pair.Apply(PointingPairs), IsEmpty());

    EXPECT_THAT(Sheet().KeepOnly(Quad, 4, {2}, {31, 40, 49}).Apply(PointingTriples),
                ElementsAre("PointingTriples/Column (Advanced): 4 => 2"));
    // Cells 0 and 10 share neither a row nor a column, so they point nowhere.
    EXPECT_THAT(Sheet().KeepOnly(Quad, 0, {5}, {0, 10}).Apply(PointingPairs), IsEmpty());
    // The other way round: the 7 of row 4 must be in the box of cells 36 and 38, so the rest of
    // that box loses it.
    EXPECT_THAT(Sheet().KeepOnly(Row, 4, {7}, {36, 38}).Apply(PointingPairs),
                ElementsAre("PointingPairs/Quad Reduction, Row (Advanced): 4 => 7"));
    EXPECT_THAT(Sheet().KeepOnly(Column, 8, {7}, {62, 71}).Apply(PointingPairs),
                ElementsAre("PointingPairs/Quad Reduction, Column (Advanced): 8 => 7"));
}

TEST(Techniques, SubsetsKeepTheirCellsOrTheirValuesToThemselves) {
    Sheet obvious;
    // Cells 3 and 5 share row 0 and also box 1. One call clears a single unit, so the row comes
    // first and the box needs a second call.
    obvious.SetNotes(3, {1, 2}).SetNotes(5, {1, 2});
    EXPECT_THAT(obvious.Apply(ObviousPairs), ElementsAre("ObviousPairs/SudokuRow (Advanced): 3 5 => 1 2"));
    EXPECT_THAT(obvious.notes[0], Values({3, 4, 5, 6, 7, 8, 9}));
    EXPECT_THAT(obvious.Apply(ObviousPairs), ElementsAre("ObviousPairs/SudokuQuad (Advanced): 3 5 => 1 2"));
    // No cell holds all three values; it is enough that three cells together hold no more than 1,
    // 2 and 3.
    EXPECT_THAT(Sheet().SetNotes(0, {1, 2}).SetNotes(10, {2, 3}).SetNotes(20, {1, 3}).Apply(ObviousTriples),
                ElementsAre("ObviousTriples/SudokuQuad (Advanced): 0 10 20 => 1 2 3"));
    // Two empty cells of a row need no pair, but their box does.
    EXPECT_THAT(Sheet("123456700").Apply(ObviousPairs),
                ElementsAre("ObviousPairs/SudokuQuad (Advanced): 7 8 => 8 9"));
    // Only the first subset of a unit counts, even when it has nothing left to clear.
    Sheet second;
    // The first pair has nothing to clear, as KeepOnly has already struck 1 and 2 from the rest of
    // the row. The pair in cells 5 and 6 could clear something but is not reached.
    second.KeepOnly(Row, 0, {1, 2}, {0, 3}).SetNotes(0, {1, 2}).SetNotes(3, {1, 2});
    second.SetNotes(5, {3, 4}).SetNotes(6, {3, 4});
    EXPECT_THAT(second.Apply(ObviousPairs), IsEmpty());

    Sheet hidden;
    // In column 0 the values 4 and 9 fit into cells 9 and 63 alone, so those two cells lose their
    // other candidates.
    hidden.KeepOnly(Column, 0, {4, 9}, {9, 63});
    EXPECT_THAT(hidden.Apply(HiddenPairs), ElementsAre("HiddenPairs/SudokuColumn (Advanced): 9 63 => 4 9"));
    EXPECT_THAT(hidden.notes[63], Values({4, 9}));
    EXPECT_THAT(hidden.Apply(HiddenPairs), IsEmpty());
    EXPECT_THAT(Sheet().KeepOnly(Quad, 8, {1, 2, 3, 4}, {60, 61, 70, 80}).Apply(HiddenQuads),
                ElementsAre("HiddenQuads/SudokuQuad (Advanced): 60 61 70 80 => 1 2 3 4"));
    EXPECT_THAT(Sheet().KeepOnly(Quad, 8, {6}, {70}).Apply(HiddenSingles),
                ElementsAre("HiddenSingles/SudokuQuad (Advanced):70 => 6"));
}

TEST(Techniques, FishesClearTheLinesThatCrossThem) {
    Sheet wing;
    // Both rows have their 4 in column 2 or 7. One row takes one column and the other row the
    // other, so the rest of both columns, such as cells 2 and 79, loses the 4.
    wing.KeepOnly(Row, 1, {4}, {11, 16}).KeepOnly(Row, 5, {4}, {47, 52});
    EXPECT_THAT(wing.Apply(XWing), ElementsAre("XWing/ColumnEnumerator (Expert): 11-16 47-52 => 4"));
    EXPECT_THAT(wing.notes[2] & Values({4}), 0);
    EXPECT_THAT(wing.notes[79] & Values({4}), 0);
    EXPECT_THAT(wing.notes[0] & Values({4}), Values({4}));
    // The same pattern turned by a quarter: two columns hold their 4 in rows 1 and 8, and it is
    // the rows that are cleared.
    EXPECT_THAT(Sheet().KeepOnly(Column, 0, {4}, {9, 72}).KeepOnly(Column, 5, {4}, {14, 77}).Apply(XWing),
                ElementsAre("XWing/RowEnumerator (Expert): 9-72 14-77 => 4"));

    // Rows with the value in columns 0 and 3, 0 and 6, 3 and 6. The third column is left alone.
    Sheet swordfish;
    swordfish.KeepOnly(Row, 0, {4}, {0, 3}).KeepOnly(Row, 4, {4}, {36, 42}).KeepOnly(Row, 8, {4}, {75, 78});
    EXPECT_THAT(swordfish.Apply(Swordfish),
                ElementsAre("Swordfish/ColumnEnumerator (Expert): 0-3 36-42 75-78 => 4"));
    EXPECT_THAT(swordfish.notes[9] & Values({4}), 0);
    EXPECT_THAT(swordfish.notes[12] & Values({4}), 0);
    EXPECT_THAT(swordfish.notes[15] & Values({4}), Values({4}));
    // With the rows in this order, the technique does not find the swordfish.
    EXPECT_THAT(Sheet()
                    .KeepOnly(Row, 0, {4}, {0, 3})
                    .KeepOnly(Row, 4, {4}, {39, 42})
                    .KeepOnly(Row, 8, {4}, {72, 78})
                    .Apply(Swordfish),
                IsEmpty());
}

TEST(Techniques, YWingClearsWhatBothPincersSee) {
    Sheet box;  // one pincer in the pivot's box, one in its row
    // Cell 0 is the pivot. If it is 1, cell 10 must be 3; if it is 2, cell 6 must be 3. Either way
    // a cell that sees both pincers cannot be 3.
    box.SetNotes(0, {1, 2}).SetNotes(10, {1, 3}).SetNotes(6, {2, 3});
    EXPECT_THAT(box.Apply(YWing), ElementsAre("YWing (Expert): 0 10 6 => 3"));
    // Cells 1 and 2 share the box of 10 and the row of 6, cells 15 to 17 the row of 10 and the box
    // of 6. Those in the next line see just one pincer and keep their 3.
    for (const int cell : {1, 2, 15, 16, 17}) EXPECT_EQ(box.notes[cell] & Values({3}), 0) << cell;
    for (const int cell : {3, 9, 24}) EXPECT_EQ(box.notes[cell] & Values({3}), Values({3})) << cell;

    Sheet lines;  // one in its row, one in its column
    lines.SetNotes(40, {1, 2}).SetNotes(44, {1, 3}).SetNotes(4, {2, 3});
    EXPECT_THAT(lines.Apply(YWing), ElementsAre("YWing (Expert): 40 44 4 => 3"));
    EXPECT_EQ(lines.notes[8] & Values({3}), 0);

    // The pincers have no third value in common here, 3 against 4.
    EXPECT_THAT(Sheet().SetNotes(0, {1, 2}).SetNotes(10, {1, 3}).SetNotes(6, {2, 4}).Apply(YWing), IsEmpty());
    // Both pincers share the 1 with the pivot, so a pivot of 2 would force neither of them to be
    // 3.
    EXPECT_THAT(Sheet().SetNotes(0, {1, 2}).SetNotes(10, {1, 3}).SetNotes(6, {1, 3}).Apply(YWing), IsEmpty());
}

}  // namespace
}  // namespace generator
