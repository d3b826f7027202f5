#pragma once

#include "tools/generator/grading/Stats.h"

namespace generator::StatsComparer {

// Negative when the first level is the easier one, positive when the second is, 0 when neither.
int CompareStats(const Stats& x, const Stats& y);

}  // namespace generator::StatsComparer
