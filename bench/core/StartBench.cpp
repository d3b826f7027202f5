#include <benchmark/benchmark.h>

#include "TempFolder.h"
#include "core/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/scene/World.h"

using namespace engine;

namespace core {
namespace {

// All work from the start of the program to the first screen, but for drawing. The player waits longer, since
// the splash and the loading screen take their time. 300 ms at most.
void StartToFirstScreen(benchmark::State& state) {
    StopClocks(DateTime(2025, 3, 12, 9).Ticks());
    const TempFolder folder;
    int frames = 0;
    for (auto _ : state) {
        SingleInstance instance(folder.Path());
        Application application({.isHidden = true}, RunFolder(folder.Path()), instance);
        const Game game(application);
        for (frames = 0; !World::Current().FindNode("main_screen") && frames < 1000; ++frames) {
            AdvanceStoppedClocks(0.016);
            application.RunFrame(0.016);
        }
    }
    state.counters["seconds until then"] = frames * 0.016;
    ReleaseClocks();
}
BENCHMARK(StartToFirstScreen)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace core
