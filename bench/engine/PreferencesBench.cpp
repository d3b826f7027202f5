#include <benchmark/benchmark.h>
#include <chrono>
#include <thread>

#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/preferences/Preferences.h"

namespace engine {
namespace {

// A frame that stores so many changed keys, 60 times a second as in a running game: between the frames the
// caches grow cold, which a tight loop would hide. 20 keys must stay under 0.3 ms: 0.24 ms on a busy 8-core
// machine, 0.17 ms for one key.
void PreferencesCommit(benchmark::State& state) {
    const TempFolder folder;
    FrameLoop loop;
    Preferences preferences(folder / "prefs.db");
    for (int i = 0; i < 400; ++i) preferences.SetString("key" + std::to_string(i), std::string(50, 'x'));
    int value = 0;
    for (auto _ : state) {
        std::this_thread::sleep_for(std::chrono::milliseconds(16));
        ++value;
        for (int i = 0; i < state.range(0); ++i) preferences.SetInt("key" + std::to_string(i), value);
        const auto start = std::chrono::steady_clock::now();
        loop.RunFrame(0.016);
        const std::chrono::duration<double> spent = std::chrono::steady_clock::now() - start;
        state.SetIterationTime(spent.count());
    }
}
BENCHMARK(PreferencesCommit)
    ->ArgName("keys")
    ->Arg(0)
    ->Arg(1)
    ->Arg(20)
    ->UseManualTime()
    ->Iterations(60)
    ->Repetitions(5)
    ->ReportAggregatesOnly()
    ->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
