/*
 * Measures a frame of a machine that runs six events at once, first with nothing changed by the
 * benchmark and then with one event marked as dirty before each frame. Both benchmarks build their
 * own SixEvents, so neither sees what the other stored.
 */
#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "core/eventmachine/SampleEvents.h"

namespace core {
namespace {

struct SixEvents {
    SixEvents() {
        game.runner.Init();
        for (const char* name : {"battle", "race", "space_race", "climb_race", "dive_race", "pictures"}) {
            game.AddEvent(name);
        }
    }

    // The folder comes first, since the machine's database lies in it.
    TempFolder folder;
    MachineRun game{folder / "prefs.db"};
};

void RunEvents(benchmark::State& state) {
    SixEvents six;
    MeasureFrame(state, [&] { six.game.Frame(); });
}
BENCHMARK(RunEvents)->Name("a frame with six events: under 20 us, nothing allocated");

void SaveEvents(benchmark::State& state) {
    SixEvents six;
    SampleEvent& event = six.game.Runner("race").Event();
    for (auto _ : state) {
        ++event.Points;
        event.SetDirty();
        six.game.Frame();
    }
}
BENCHMARK(SaveEvents)->Name("six events saved: under 2 ms");

}  // namespace
}  // namespace core
