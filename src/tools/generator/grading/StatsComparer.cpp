#include "tools/generator/grading/StatsComparer.h"

namespace generator::StatsComparer {
namespace {

constexpr TechniqueLevel ComparisonOrder[] = {TechniqueLevel::Expert, TechniqueLevel::Advanced,
                                              TechniqueLevel::Normal};

int Compare(int x, int y) {
    return (x > y) - (x < y);
}

// The harder level is the one that needs the harder kind of technique at all.
int CompareByUsage(const Stats& x, const Stats& y) {
    for (const TechniqueLevel level : ComparisonOrder) {
        if (const int order = Compare(x.GetUsagesFor(level) != 0, y.GetUsagesFor(level) != 0)) return order;
    }
    return 0;
}

// Both need the same kinds: the harder level is the one that needs them earlier.
int CompareByFirstEntry(const Stats& x, const Stats& y) {
    for (const TechniqueLevel level : ComparisonOrder) {
        if (const int order = Compare(y.GetFirstUsage(level), x.GetFirstUsage(level))) return order;
    }
    return 0;
}

}  // namespace

int CompareStats(const Stats& x, const Stats& y) {
    if (const int order = Compare(!x.isSolvable, !y.isSolvable)) return order;
    if (const int order = CompareByUsage(x, y)) return order;
    if (const int order = CompareByFirstEntry(x, y)) return order;
    if (const int order =
            Compare(static_cast<int>(x.solutionOrder.size()), static_cast<int>(y.solutionOrder.size())))
        return order;
    return Compare(x.CountUsedTechniques(), y.CountUsedTechniques());
}

}  // namespace generator::StatsComparer
