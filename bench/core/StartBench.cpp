#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "TempFolder.h"
#include "core/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "ui/activities/IScreensManager.h"

using namespace engine;

namespace core {
namespace {

// All work from the start of the program to the first screen, but for drawing: 300 ms at most. The player
// waits longer, since the splash and the loading screen take their time. No frame should hold them up.
void StartToFirstScreen(benchmark::State& state) {
    StopClocks(DateTime(2025, 3, 12, 9).Ticks());
    const TempFolder folder;
    int frames = 0;
    std::chrono::steady_clock::duration longest{};
    for (auto _ : state) {
        SingleInstance instance(folder.Path());
        Application application({.isHidden = true}, RunFolder(folder.Path()), instance);
        Game game(application);
        const auto& screens = game.Services().Resolve<ui::IScreensManager>();
        for (frames = 0; !screens.CurrentScreen() && frames < 1000; ++frames) {
            AdvanceStoppedClocks(0.016);
            const auto start = std::chrono::steady_clock::now();
            application.RunFrame(0.016);
            longest = std::max(longest, std::chrono::steady_clock::now() - start);
        }
    }
    state.counters["seconds until then"] = frames * 0.016;
    state.counters["longest frame in ms"] = std::chrono::duration<double, std::milli>(longest).count();
    ReleaseClocks();
}
BENCHMARK(StartToFirstScreen)->Unit(benchmark::kMillisecond);

// A frame in which the player thinks. It allocates nothing.
void IdleFrame(benchmark::State& state) {
    StopClocks(DateTime(2025, 3, 12, 9).Ticks());
    const TempFolder folder;
    SingleInstance instance(folder.Path());
    Application application({.isHidden = true}, RunFolder(folder.Path()), instance);
    const Game game(application);
    const auto runFrame = [&] {
        AdvanceStoppedClocks(0.016);
        application.RunFrame(0.016);
    };
    for (int i = 0; i < 500; ++i) runFrame();
    MeasureFrame(state, runFrame);
    ReleaseClocks();
}
BENCHMARK(IdleFrame);

}  // namespace
}  // namespace core
