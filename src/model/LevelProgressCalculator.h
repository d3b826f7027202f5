#pragma once

namespace model {
class LevelInfo;
class PerGridData;
}  // namespace model

// How far a level is solved. Open cells are those that were not given; where grids overlap, each place counts
// once.
namespace model::LevelProgressCalculator {

int TotalEmptyCells(const LevelInfo& level);
// Counts the open cells that are empty or wrong.
int RemainingCells(const LevelInfo& level);
int FilledCells(const LevelInfo& level);
// Returns the progress from 0 to 1.
float Calculate(const LevelInfo& level);

// Counts all cells, given ones too.
int UniqueCells(const LevelInfo& level);
int UniqueCells(const PerGridData& grid, bool skipTwins);

}  // namespace model::LevelProgressCalculator
