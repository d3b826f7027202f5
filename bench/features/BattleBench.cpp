#include <benchmark/benchmark.h>

#include "features/battle/BotRig.h"

namespace battle {
namespace {

// In 1,000 battles at one difficulty the drawn winner should win 85 % or more.
void BattleFates(benchmark::State& state) {
    BotRig rig;
    double trueFates = 0;
    for (auto _ : state) trueFates += rig.FateComesTrue(static_cast<model::ComplexityType>(state.range()));
    state.counters["percent true"] = 100 * trueFates / static_cast<double>(state.iterations());
}
BENCHMARK(BattleFates)->DenseRange(0, 4)->Iterations(1000)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace battle
