/*
 * Tests by random play that what is updated step by step equals what a fresh count gives.
 * RandomPlay makes moves on a level, and Compare then checks the grid values, the counts of right
 * values, the struck notes and a save and load round trip. The second test does the same for the
 * candidates of two overlapping grids, with a fresh copy as the measure. Fixed seeds make a
 * failure repeatable.
 */
#include <gtest/gtest.h>
#include <random>
#include <set>

#include "model/BitOperations.h"
#include "model/Levels.h"
#include "model/SudokuGrid.h"
#include "model/constraints/ExtraGridConstraint.h"
#include "model/constraints/UnitsGroup.h"

namespace model {
namespace {

// Plays at random, like a player who is mostly wrong, and compares what the level keeps in step with a fresh
// count.
class RandomPlay {
public:
    RandomPlay(const std::string& name, int seed) : _level(MakeLevel(name)), _random(seed) {
        _level->price = LevelPrice::Free;  // a level without a price is saved as free
        _level->ActiveGridData().allNotesActivated = true;
    }

    const LevelInfo& Level() const { return *_level; }

    void Move() {
        // The grid and the cell are drawn first, even for moves that don't need the cell. Showing
        // notes and renewing them are rare, about one in 40, and undo is about one in six; the
        // rest changes the cell.
        _level->activeGridIndex = Next(static_cast<int>(_level->AllGrids().size()));
        PerGridData& grid = _level->ActiveGridData();
        LevelCell& cell = grid[Next(grid.TotalElements())];
        if (Next(40) == 0) return ShowAllNotes(grid, Next(2) == 0);
        if (_hasOneGrid && Next(40) == 0) return RenewAllNotes(grid);
        if (Next(6) == 0) return Undo(grid);
        // A right value is final, so the move is spent without a history step.
        if (cell.SymbolInfo().IsRightSolution()) return;
        _level->history.AddGroup(HistoryGroup::FromCell(cell));
        // In a 9 x 9 grid a draw of 4 gives 1 << 4 = 16, the mask of value 5.
        const int mask = 1 << Next(grid.Size());
        switch (Next(4)) {
            case 0:
                return cell.Erase();
            case 1:
                return Enter(cell, cell.SymbolInfo().solution);
            case 2:
                return Enter(cell, mask);
            default:
                cell.ToggleNote(mask);
                // The player may write a struck note again by hand, so it is no longer expected to
                // be absent. The flag tells which of the two sets of notes was switched.
                _struck.erase({&cell.SymbolInfo(), cell.SymbolInfo().allNotesActive, mask});
        }
    }

    void Compare() const {
        for (const PerGridData& grid : _level->AllGrids()) {
            std::vector<int> counts(grid.Size());
            for (const LevelCell& cell : grid.Cells()) {
                const SymbolInfo& info = cell.SymbolInfo();
                ASSERT_EQ(grid.Grid()[cell.Index()], info.currentSolution);
                // Just right values count; value 5 goes to place 4.
                if (info.IsRightSolution()) ++counts[BitOperations::ToValue(info.solution) - 1];
            }
            for (int i = 0; i < grid.Size(); ++i) ASSERT_EQ(grid.GetFilled(1 << i), counts[i]);
        }
        for (const auto& [info, isAutomatic, mask] : _struck)
            ASSERT_EQ((isAutomatic ? info->allNotes : info->notes) & mask, 0);
        const std::string text = Serializer().Serialize(_level.get());
        // Comparing texts covers whatever is saved, the history included.
        ASSERT_EQ(Serializer().Serialize(Serializer().Deserialize(text).get()), text);
    }

private:
    // Gives 0 to count - 1, so count must be above 0. The plain remainder keeps the sequence the
    // same with each standard library, which distributions do not promise.
    int Next(int count) { return static_cast<int>(_random() % count); }

    static void ShowAllNotes(PerGridData& grid, bool isOn) {
        for (LevelCell& cell : grid.Cells()) cell.SetAllNotesActive(isOn);
    }

    // Several cells change in one step.
    void RenewAllNotes(PerGridData& grid) {
        HistoryGroup step;
        for (LevelCell& cell : grid.Cells()) {
            if (cell.SymbolInfo().IsRightSolution() || Next(3) == 0) continue;
            // The old contents are kept before SetAllNotes, and in one group, so that one undo
            // restores these cells together.
            step.items.push_back(HistoryItem::FromCell(cell));
            // With 9 values this draws 0 to 511, a random set of notes. Struck ones are then taken
            // out, or Compare would blame undo for them.
            int notes = Next(1 << grid.Size());
            for (int mask = 1; mask < 1 << grid.Size(); mask <<= 1) {
                if (_struck.contains({&cell.SymbolInfo(), true, mask})) notes &= ~mask;
            }
            cell.SetAllNotes(notes);
        }
        if (!step.items.empty()) _level->history.AddGroup(std::move(step));
    }

    // No step back takes notes that the player does not see. Where grids overlap, this holds for his own.
    void Undo(PerGridData& grid) {
        const auto read = [&](auto value) {
            std::vector<int> values;
            for (const LevelCell& cell : grid.Cells()) values.push_back(value(cell.SymbolInfo()));
            return values;
        };
        // A digit covers the notes of its cell.
        const auto seen = [](const SymbolInfo& info) {
            // The shift keeps digits apart from notes: digit 3 is 4 << 16, while note 3 is 4.
            return info.IsFull() ? info.currentSolution << 16 : info.NoteSet();
        };
        const auto notes = [&](const SymbolInfo& info) {
            // Packs both sets of notes into one number, manual ones low and automatic ones high.
            // With several grids the automatic ones are left out.
            return info.IsFull() ? 0 : info.notes | (_hasOneGrid ? info.allNotes << 16 : 0);
        };
        const auto seenBefore = read(seen);
        const auto notesBefore = read(notes);
        const bool isDone = _level->Undo();
        // If the step changed nothing that can be seen, hidden notes must not have changed either.
        if (read(seen) == seenBefore) EXPECT_EQ(read(notes), notesBefore);
        // With nothing to undo, the move switches the automatic notes: over and back for a single
        // grid, off for several.
        if (!isDone) ShowAllNotes(grid, _hasOneGrid && !grid[0].SymbolInfo().allNotesActive);
    }

    // Remembers which notes a right value strikes out: no undo may bring them back.
    void Enter(LevelCell& cell, int mask) {
        _level->SetValue(cell, mask);
        if (cell.SymbolInfo().IsWrongSolution()) return;
        // A shared cell has a twin in another grid, so the value strikes notes there too. Both
        // sets of notes are affected, whichever is shown.
        cell.ForEachTwin([&](LevelCell& twin) {
            for (const LevelCell& peer : twin.GridData().Cells()) {
                if (!peer.Intersects(twin)) continue;
                for (const bool isAutomatic : {false, true})
                    _struck.emplace(&peer.SymbolInfo(), isAutomatic, mask);
            }
        });
    }

    std::shared_ptr<LevelInfo> _level;
    std::mt19937 _random;
    // Must stay below _level, from which it is initialized.
    bool _hasOneGrid = _level->AllGrids().size() == 1;
    // The addresses stay valid because _level is not replaced during a play.
    std::set<std::tuple<const SymbolInfo*, bool, int>> _struck;
};

TEST(RandomPlay, KeepsTheLevelInStep) {
    for (const char* name : {"nine", "pattern", "two"}) {
        for (int seed = 0; seed < 3; ++seed) {
            RandomPlay play(name, seed);
            int moves = 0;
            for (; !play.Level().IsSolved() && moves < 20000; ++moves) {
                play.Move();
                // Moves 0 to 300 are compared one by one, later ones at every fiftieth, such as
                // 350, to save time.
                if (moves > 300 && moves % 50 != 0) continue;
                // A failed ASSERT leaves just Compare, so this macro is needed to end the test as
                // well.
                ASSERT_NO_FATAL_FAILURE(play.Compare()) << name << ", seed " << seed << ", move " << moves;
            }
            EXPECT_TRUE(play.Level().IsSolved());
        }
    }
}

// Returns all candidates of a family, which must be the same after a fresh count.
std::vector<int> Candidates(const SudokuGrid& grid) {
    std::vector<int> candidates;
    for (const SudokuGridData& data : grid.AllGrids()) {
        for (int i = 0; i < data.grid->TotalElements(); ++i)
            candidates.push_back(data.grid->GetPossibleValues(i));
    }
    return candidates;
}

TEST(RandomPlay, KeepsCandidatesInStepWithoutCounting) {
    SudokuGrid first(9);
    SudokuGrid second(9);
    AddClassicConstraints(first);
    AddClassicConstraints(second);
    // The second grid lies 3 columns right and 6 rows down, so they share 6 x 3 = 18 cells. Its
    // own constraint has the opposite offset.
    first.AddConstraint(std::make_unique<ExtraGridConstraint>(first, second, Point{3, 6}));
    second.AddConstraint(std::make_unique<ExtraGridConstraint>(second, first, Point{-3, -6}));
    std::mt19937 random(1);
    for (int move = 0; move < 3000; ++move) {
        SudokuGrid& grid = random() % 2 == 0 ? first : second;
        const int cell = static_cast<int>(random() % 81);
        if (grid[cell] != 0) {
            grid.RemoveValue(cell);
        } else if (const int possible = grid.GetPossibleValues(cell); possible != 0) {
            // Takes the lowest candidate: 22 has the bits 2, 4 and 16, and 22 & -22 is 2.
            grid.SetValue(cell, possible & -possible);
        }
        ASSERT_EQ(Candidates(first), Candidates(SudokuGrid(first))) << move;
    }
}

}  // namespace
}  // namespace model
