#pragma once

#include "tools/generator/grading/Stats.h"

namespace generator::StatsComparer {

// Returns a negative number if the first level is easier, a positive one if the second is, and 0 if neither
// is.
int CompareStats(const Stats& x, const Stats& y);

}  // namespace generator::StatsComparer
