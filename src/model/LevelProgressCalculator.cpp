/*
 * Counts the cells that meet a condition and turns the counts into progress. The public functions
 * differ in the condition they pass and in whether they walk over one grid or the whole level.
 * Nothing is cached, so each call reads the current state of the cells.
 */
#include "model/LevelProgressCalculator.h"

#include <algorithm>

#include "model/LevelInfo.h"

namespace model::LevelProgressCalculator {
namespace {

// Of the cells that share a place, only the one at the front of the twin list is counted. Two 9x9
// grids that overlap in nine cells give 81 + 72 = 153.
template <class Condition>
int CountCells(const PerGridData& grid, bool skipTwins, const Condition& condition) {
    return static_cast<int>(std::ranges::count_if(grid.Cells(), [&](const LevelCell& cell) {
        const bool isSkipped = skipTwins && !cell.Twins().empty() && cell.Twins().front() != &cell;
        return !isSkipped && condition(cell.SymbolInfo());
    }));
}

template <class Condition>
int CountCells(const LevelInfo& level, const Condition& condition) {
    int count = 0;
    for (const PerGridData& grid : level.AllGrids()) count += CountCells(grid, true, condition);
    return count;
}

}  // namespace

int TotalEmptyCells(const LevelInfo& level) {
    return CountCells(level, [](const SymbolInfo& info) { return info.problem == 0; });
}

int RemainingCells(const LevelInfo& level) {
    return CountCells(level,
                      [](const SymbolInfo& info) { return info.problem == 0 && info.IsWrongSolution(); });
}

int FilledCells(const LevelInfo& level) {
    return TotalEmptyCells(level) - RemainingCells(level);
}

float Calculate(const LevelInfo& level) {
    const int total = TotalEmptyCells(level);
    // A level without open cells is complete, which also avoids a division by zero. With 20 of 50
    // remaining, the result is 0.6.
    return total == 0 ? 1.f : 1.f - static_cast<float>(RemainingCells(level)) / static_cast<float>(total);
}

int UniqueCells(const LevelInfo& level) {
    return CountCells(level, [](const SymbolInfo&) { return true; });
}

int UniqueCells(const PerGridData& grid, bool skipTwins) {
    return CountCells(grid, skipTwins, [](const SymbolInfo&) { return true; });
}

}  // namespace model::LevelProgressCalculator
