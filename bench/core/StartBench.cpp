#include <benchmark/benchmark.h>

#include "HiddenGame.h"

namespace core {
namespace {

// All work from the start of the program to the first screen, except for drawing: 300 ms at most. The player
// waits longer, since the splash and the loading screen take their time: 3.5 s at most.
void StartToFirstScreen(benchmark::State& state) {
    for (auto _ : state) state.counters["seconds until then"] = HiddenGame().RunToFirstScreen();
}
// It runs only once, since a second start in one process finds fonts and drawings ready.
BENCHMARK(StartToFirstScreen)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->Iterations(1);

}  // namespace
}  // namespace core
