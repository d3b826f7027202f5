#pragma once

#include <algorithm>
#include <vector>

#include "tools/generator/grading/StatsCalculator.h"
#include "tools/generator/grading/StatsComparer.h"

// Puts levels in order from the easiest to the hardest. Levels that are alike keep their order.
namespace generator::LevelsSorter {

inline bool IsEasier(const IndexedStats& a, const IndexedStats& b) {
    return StatsComparer::CompareStats(a.stats, b.stats) < 0;
}

inline void SortStats(std::vector<IndexedStats>& grades) {
    std::ranges::stable_sort(grades, IsEasier);
}

// Afterwards each place holds the level that the grade at this place names.
template <class Level>
void ApplySorting(const std::vector<IndexedStats>& grades, std::vector<Level>& levels) {
    std::vector<Level> sorted;
    for (const IndexedStats& grade : grades) sorted.push_back(std::move(levels.at(grade.index)));
    levels = std::move(sorted);
}

// Takes one grade for each level.
template <class Level>
void Sort(std::vector<Level>& levels, std::vector<IndexedStats> grades) {
    SortStats(grades);
    ApplySorting(grades, levels);
}

}  // namespace generator::LevelsSorter
