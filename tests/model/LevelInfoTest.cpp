/*
 * Checks a level while it is played: values and notes, undo, selection, hints, overlapping grids,
 * progress and lives. Values and notes are bit masks with one bit for a symbol, so a solution can
 * be used directly as a note. Setting a value or a note does not record a step; the state of the
 * cell has to be added to the history before the change, or undo has nothing to return to. A cell
 * that lies in several grids is tied to its twins, and a change to one of them shows in the
 * others.
 */
#include <algorithm>
#include <gtest/gtest.h>

#include "model/BitOperations.h"
#include "model/LevelHintsComponents.h"
#include "model/LevelInfo.h"
#include "model/LevelLivesComponent.h"
#include "model/LevelProgressCalculator.h"
#include "model/Levels.h"
#include "model/SudokuGrid.h"

namespace model {
namespace {

bool IsEmpty(const LevelCell& cell) {
    return cell.SymbolInfo().IsEmpty();
}

// Does what the game does with each entry.
void Enter(LevelInfo& level, LevelCell& cell, int mask) {
    // The step keeps the state of the cell as it is now, so it must be added before the value is
    // set; afterwards it would hold the new value.
    level.history.AddGroup(HistoryGroup::FromCell(cell));
    level.SetValue(cell, mask);
}

int CountNotes(PerGridData& grid, int mask) {
    // The whole mask is compared, so a cell that holds further notes besides this one is not
    // counted.
    return static_cast<int>(std::ranges::count_if(
        grid.Cells(), [&](const LevelCell& cell) { return cell.SymbolInfo().notes == mask; }));
}

TEST(LevelInfo, ARightValueTakesTheNotesOfItsPeersAway) {
    for (const char* name : {"nine", "pattern"}) {
        const auto level = MakeLevel(name);
        PerGridData& grid = level->AllGrids()[0];
        LevelCell& cell = FindCell(grid, [&](const LevelCell& c) {
            // More than one cell must still lack the symbol. The last one would complete it and
            // clear its note in the whole grid, and the cells that are not peers could no longer
            // be told apart.
            return IsEmpty(c) && c.IsPartOfPattern() == (std::string(name) == "pattern") &&
                   grid.CountRemaining(c.SymbolInfo().solution) > 1;
        });
        const int value = cell.SymbolInfo().solution;
        // The second bit is not the value entered, so it has to survive in each of the other cells
        // and shows that just one note is struck.
        for (LevelCell& other : grid.Cells()) other.SetNotes(value | 1 << 9);
        level->SetValue(cell, value);
        EXPECT_EQ(cell.SymbolInfo().notes, 0);
        for (const LevelCell& other : grid.Cells()) {
            if (&other == &cell) continue;
            // Two cells of the pattern are peers even if they share no row, column or box.
            const bool isPeer = other.Intersects(cell) || (cell.IsPartOfPattern() && other.IsPartOfPattern());
            EXPECT_EQ(other.SymbolInfo().notes, isPeer ? 1 << 9 : value | 1 << 9) << name << other.Index();
        }
    }
}

TEST(LevelInfo, ACompletedValueLeavesNoNoteBehind) {
    const auto level = MakeLevel("nine");
    PerGridData& grid = level->AllGrids()[0];
    const int value = 1;
    for (LevelCell& cell : grid.Cells()) {
        if (!IsEmpty(cell) || cell.SymbolInfo().solution != value) continue;
        // The note is put back into each cell before each entry, so the zero at the end is the
        // work of the last entry. Striking it from the peers alone would leave it in the rest of
        // the grid.
        for (LevelCell& other : grid.Cells()) other.SetNotes(value);
        level->SetValue(cell, value);
    }
    EXPECT_TRUE(grid.IsAllFoundSymbols(value));
    EXPECT_EQ(CountNotes(grid, value), 0);
    EXPECT_FALSE(grid.IsSolved());
}

TEST(LevelInfo, CountsARightValueOnce) {
    const auto level = MakeLevel("nine");
    PerGridData& grid = level->AllGrids()[0];
    LevelCell& cell = FindCell(grid, IsEmpty);
    const int filled = grid.GetFilled(cell.SymbolInfo().solution);
    // A wrong value leaves the count of its cell's solution alone, and the right one raises it by
    // one, even when it is set twice.
    level->SetValue(cell, WrongValue(cell));
    EXPECT_EQ(grid.GetFilled(cell.SymbolInfo().solution), filled);
    for (int i = 0; i < 2; ++i) level->SetValue(cell, cell.SymbolInfo().solution);
    EXPECT_EQ(grid.GetFilled(cell.SymbolInfo().solution), filled + 1);
}

TEST(LevelInfo, UndoNeverTakesBackARightValueOrAStruckNote) {
    const auto level = MakeLevel("nine");
    PerGridData& grid = level->AllGrids()[0];
    LevelCell& cell = FindCell(grid, IsEmpty);
    const int value = cell.SymbolInfo().solution;
    LevelCell& peer =
        FindCell(grid, [&](const LevelCell& c) { return IsEmpty(c) && &c != &cell && c.Intersects(cell); });
    peer.SetNotes(value | 1 << 9);
    level->history.AddGroup(HistoryGroup::FromCell(peer));
    peer.ToggleNote(1 << 10);
    Enter(*level, cell, WrongValue(cell));
    Enter(*level, cell, value);
    // One undo passes over both steps of the solved cell and reaches the older step of the peer.
    // That step holds the value's note and 1 << 9, but the struck note does not return, which
    // leaves 1 << 9.
    level->Undo();
    EXPECT_EQ(cell.SymbolInfo().currentSolution, value);
    EXPECT_EQ(peer.SymbolInfo().notes, 1 << 9);
    level->Undo();
    EXPECT_TRUE(level->history.IsEmpty());
}

TEST(LevelInfo, UndoPassesOverAStepThatARightValueHasLeftWithoutEffect) {
    const auto level = MakeLevel("nine");
    PerGridData& grid = level->AllGrids()[0];
    LevelCell& cell = FindCell(grid, IsEmpty);
    LevelCell& peer =
        FindCell(grid, [&](const LevelCell& c) { return IsEmpty(c) && &c != &cell && c.Intersects(cell); });
    for (const int note : {1 << 9, cell.SymbolInfo().solution}) {
        level->history.AddGroup(HistoryGroup::FromCell(peer));
        peer.ToggleNote(note);
    }
    level->SetValue(cell, cell.SymbolInfo().solution);
    // The newest step holds the note 1 << 9, which is also what the peer has left after the
    // value's note was struck. Undoing it would show nothing, so the same call goes on to the step
    // before and leaves no notes.
    level->Undo();
    EXPECT_EQ(peer.SymbolInfo().notes, 0);
}

TEST(LevelInfo, UndoBringsBackThePlayersAndTheAutomaticNotes) {
    const auto level = MakeLevel("nine");
    LevelCell& cell = FindCell(level->AllGrids()[0], IsEmpty);
    cell.SetNotes(1 << 9);
    // The two kinds of notes are kept in separate masks, and one step has to bring both back.
    cell.SetAllNotes(1 << 10);
    level->history.AddGroup(HistoryGroup::FromCell(cell));
    cell.Erase();
    level->Undo();
    EXPECT_EQ(cell.SymbolInfo().notes, 1 << 9);
    EXPECT_EQ(cell.SymbolInfo().allNotes, 1 << 10);
}

TEST(HistoryHelper, KeepsAHundredSteps) {
    const auto level = MakeLevel("nine");
    LevelCell& cell = FindCell(level->AllGrids()[0], IsEmpty);
    for (int i = 0; i < 101; ++i) {
        level->history.AddGroup(HistoryGroup::FromCell(cell));
        cell.SetNotes(i + 1);
    }
    // The 101 steps hold the notes 0 to 100, and the oldest, with 0, is dropped. A hundred undos
    // lead back to 1, and the last one finds an empty history and changes nothing.
    for (int i = 0; i < 101; ++i) level->Undo();
    EXPECT_EQ(cell.SymbolInfo().notes, 1);
}

TEST(LevelInfo, OverlappingGridsShareCellsAndTheirHistory) {
    const auto level = MakeLevel("two");
    PerGridData& first = level->AllGrids()[0];
    PerGridData& second = level->AllGrids()[1];
    LevelCell& shared =
        FindCell(second, [](const LevelCell& cell) { return IsEmpty(cell) && !cell.Twins().empty(); });
    // The list of twins contains the cell itself and follows the order of the grids, so the first
    // entry belongs to the first grid.
    ASSERT_EQ(shared.Twins().size(), 2);
    LevelCell& twin = *shared.Twins()[0];
    EXPECT_EQ(&twin.GridData(), &first);
    shared.ToggleNote(1);
    EXPECT_EQ(twin.SymbolInfo().notes, 1);

    LevelCell& alone =
        FindCell(first, [](const LevelCell& cell) { return IsEmpty(cell) && cell.Twins().empty(); });
    Enter(*level, twin, WrongValue(twin));
    Enter(*level, alone, WrongValue(alone));
    EXPECT_EQ(second.Grid()[shared.Index()], WrongValue(shared));
    // Undo works for the active grid. The newest step belongs to a cell that lies in the first
    // grid alone, so it is passed over and the shared cell is emptied; the second undo finds no
    // step for this grid.
    level->activeGridIndex = 1;
    level->Undo();
    EXPECT_TRUE(IsEmpty(shared));
    EXPECT_EQ(second.Grid()[shared.Index()], 0);
    EXPECT_FALSE(IsEmpty(alone));
    level->Undo();
    EXPECT_FALSE(IsEmpty(alone));

    const int value = shared.SymbolInfo().solution;
    const int filled[] = {first.GetFilled(value), second.GetFilled(value)};
    for (PerGridData& grid : level->AllGrids()) {
        for (LevelCell& cell : grid.Cells()) cell.SetNotes(value);
    }
    level->SetValue(shared, value);
    EXPECT_EQ(first.GetFilled(value), filled[0] + 1);
    EXPECT_EQ(second.GetFilled(value), filled[1] + 1);
    // An index of x is the top row of the twin's column, and x + 54 the seventh row of the shared
    // cell's column, as 54 is 6 rows of 9. The note has to go from the columns of both grids.
    EXPECT_EQ(first[twin.Position().x].SymbolInfo().notes, 0);
    EXPECT_EQ(second[shared.Position().x + 54].SymbolInfo().notes, 0);
}

TEST(LevelInfo, HighlightsWhatTheSelectedCellMeans) {
    const auto level = MakeLevel("nine");
    PerGridData& grid = level->AllGrids()[0];
    LevelCell& cell = FindCell(grid, IsEmpty);
    // Compares the highlight of each cell in the grid with a rule. The situations follow one
    // another on the same level, so each starts from the selection and values that the one before
    // has left.
    const auto expect = [&](const char* situation, auto expected) {
        for (const LevelCell& other : grid.Cells()) {
            EXPECT_EQ(other.SelectType(), expected(other)) << situation << other.Index();
        }
    };
    const auto holdsSame = [&](const LevelCell& other) {
        return other.SymbolInfo().currentSolution == cell.SymbolInfo().currentSolution;
    };

    EXPECT_FALSE(level->Select(&cell, true));
    expect("empty", [&](const LevelCell& other) {
        if (&other == &cell) return SelectType::Selected;
        return other.Intersects(cell) ? SelectType::Intersection : SelectType::None;
    });
    // A wrong value that stands in the same row.
    LevelCell& cause = FindCell(
        grid, [&](const LevelCell& c) { return !IsEmpty(c) && c.Position().y == cell.Position().y; });
    // A value already present in the row is sure to be wrong here and gives the error a visible
    // cause: peers that hold the same value.
    level->SetValue(cell, cause.SymbolInfo().currentSolution);
    level->Select(&cell, false);
    expect("wrong", [&](const LevelCell& other) {
        if (&other == &cell) return SelectType::Error;
        if (!other.Intersects(cell)) return SelectType::None;
        return holdsSame(other) ? SelectType::ErrorCause : SelectType::Intersection;
    });
    // Once the value is right, peers count as intersections again, and equal values elsewhere in
    // the grid are marked as the same number.
    level->SetValue(cell, cell.SymbolInfo().solution);
    level->Select(&cell, false);
    expect("right", [&](const LevelCell& other) {
        if (&other == &cell) return SelectType::Selected;
        if (other.Intersects(cell)) return SelectType::Intersection;
        return holdsSame(other) ? SelectType::SameNumber : SelectType::None;
    });
    // With true, selecting the selected cell again clears the selection; with false, as above, it
    // just works out the highlights anew.
    level->Select(&cell, true);
    expect("again", [](const LevelCell&) { return SelectType::None; });
    EXPECT_EQ(level->Selected(), nullptr);

    const int value = cause.SymbolInfo().currentSolution;
    LevelCell& wrong =
        FindCell(grid, [&](const LevelCell& c) { return IsEmpty(c) && c.SymbolInfo().solution != value; });
    level->SetValue(wrong, value);
    level->Select(value);
    // Selecting no cell with false keeps the chosen value highlighted, and with true it drops the
    // value too. A cell that holds the value wrongly is marked as a cause of error.
    level->Select(nullptr, false);
    expect("value", [&](const LevelCell& other) {
        if (&other == &wrong) return SelectType::ErrorCause;
        return other.SymbolInfo().currentSolution == value ? SelectType::SameNumber : SelectType::None;
    });
    level->Select(nullptr, true);
    expect("nothing", [](const LevelCell&) { return SelectType::None; });
}

TEST(LevelInfo, IsPlayedByHintsToItsEndAndStartsAgain) {
    for (const char* name : {"six", "sixteen", "five"}) {
        const auto level = MakeLevel(name);
        SetLives(*level, 3);
        const int total = LevelProgressCalculator::TotalEmptyCells(*level);
        EXPECT_EQ(LevelProgressCalculator::Calculate(*level), 0);
        level->Mistake();
        level->time = 100;
        bool isLastComplete = false;
        for (PerGridData& grid : level->AllGrids()) {
            // FindWrongCell returns null once the grid is right, which ends the loop. Each hint
            // must therefore settle its cell, or the loop would not end.
            while (LevelCell* cell = grid.FindWrongCell()) {
                EXPECT_FALSE(level->IsSolved());
                level->ApplyHint(*cell);
                isLastComplete = level->Select(cell, false);
            }
            EXPECT_TRUE(isLastComplete);
        }
        EXPECT_TRUE(level->IsSolved());
        // One hint is used for each empty place, so the number of hints equals the total taken
        // before the first one.
        EXPECT_EQ(level->usedHints, total);
        EXPECT_EQ(LevelProgressCalculator::FilledCells(*level), total);

        const std::string text = Serializer().Serialize(MakeLevel(name).get());
        // A restart brings back the lives, the time and the numbers of the problem, but it keeps
        // the mistake and counts one more start.
        level->Restart();
        EXPECT_FALSE(level->IsSolved());
        EXPECT_EQ(HasLives(*level)->LivesLeft(), 3);
        EXPECT_EQ(level->time, 0);
        EXPECT_EQ(level->startCount, 2);
        EXPECT_EQ(level->mistakesCount, 1);
        EXPECT_EQ(LevelProgressCalculator::RemainingCells(*level), total);
        for (const PerGridData& grid : level->AllGrids())
            EXPECT_EQ(grid.Grid().Numbers(), grid.Problem().Numbers());
    }
    // Two grids of 81 cells have 162 together; the 9 places they share count once, which leaves
    // 153.
    EXPECT_EQ(LevelProgressCalculator::UniqueCells(*MakeLevel("two")), 153);
}

TEST(LevelCell, IsOneWithAllItsTwins) {
    // Three grids share one place.
    const std::string grid = R"("problem":"0000","solution":"1221")";
    // Cell 3 of the main grid lies at 1x1, where the first extra grid begins, and the second extra
    // grid covers the main one completely, so three grids meet there.
    const std::string text = "{" + grid + R"(,"extra_grids":[{"index":1,"offset":"1x1",)" + grid +
                             R"(},{"index":2,"offset":"0x0",)" + grid + "}]}";
    const auto level = LevelFactory::FromJson(text, 0, ComplexityType::Easy);
    ASSERT_TRUE(level);
    LevelCell& cell = level->AllGrids()[0][3];
    ASSERT_EQ(cell.Twins().size(), 3);
    for (int i = 0; i < 3; ++i) EXPECT_EQ(cell.Twins()[i]->GridData().Index(), i);
    // The mark is cleared through one twin, the note set through another and both read through the
    // third, so the state has to be common to them.
    cell.Twins()[2]->SetDirty(false);
    cell.Twins()[1]->ToggleNote(2);
    EXPECT_TRUE(cell.IsDirty());
    EXPECT_EQ(cell.SymbolInfo().notes, 2);
}

TEST(LevelLivesComponent, TellsOfEveryChangeOnce) {
    LevelInfo level;
    EXPECT_FALSE(LivesDepleted(level));
    // Without lives a level is not depleted, and taking one does nothing.
    TakeLive(level);
    SetLives(level, 3);
    engine::Owner listener;
    int changes = 0;
    HasLives(level)->Changed.Subscribe(&listener, [&] { ++changes; });
    // The fourth call finds no life left, so it changes nothing and tells nobody.
    for (int i = 0; i < 4; ++i) TakeLive(level);
    EXPECT_EQ(changes, 3);
    EXPECT_TRUE(LivesDepleted(level));
    SetPerkLives(level, 1);
    EXPECT_EQ(HasLives(level)->LivesLeft(), 1);
    ResetLives(level);
    AddLive(level);
    // The three calls since the last count raise it by two, so one of them leaves the lives as
    // they were and stays silent. Setting equal lives twice is told once for the same reason.
    EXPECT_EQ(changes, 5);
    SetLives(level, 3, 2, 0, 1);
    SetLives(level, 3, 2, 0, 1);
    EXPECT_EQ(changes, 6);
    EXPECT_EQ(HasLives(level)->UsedLives(), 2);
}

}  // namespace
}  // namespace model
