/*
 * Measures how far the heap grows while ads are shown, or while the game is offline. VideoGame
 * prepares the simulated services and starts one watcher. Each benchmark first warms up, then
 * notes the heap in use, and at the end reports the difference as a counter.
 */
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "HiddenGame.h"
#include "sdk/simulation/Simulation.h"
#include "services/ads/AdWatcher.h"

namespace ads {
namespace {

double UsedKilobytes() {
    const auto heap = mallinfo2();
    // Large blocks that malloc maps on their own are counted in hblkhd and not in uordblks, so
    // both are added.
    return static_cast<double>(heap.uordblks + heap.hblkhd) / 1024;
}

struct VideoGame : HiddenGame {
    VideoGame() {
        RunToFirstScreen();
        Services().Prepare(engine::Json::Parse(R"({"ads.show": {"default": {"seconds": 0.5}}})"));
        watcher = game->Services().Resolve<AdWatcherFactory>().For("RewardedGameScreenHint");
        watcher->Start();
    }
    sdk::Simulation& Services() { return game->Services().Resolve<sdk::Simulation>(); }
    void Wait(double seconds) {
        for (double time = 0; time < seconds; time += FrameLength) {
            Frame();
            // Waiting in each frame keeps the workers in step with the game's time, however fast
            // the frames run.
            application->Frames().Workers().WaitUntilDone();
        }
    }
    void Watch(int videos) {
        for (int i = 0; i < videos; ++i) {
            while (!watcher->IsAvailable()) Frame();
            watcher->Show([](bool) {});
            // Two seconds outlast the prepared half second of video, so it can end before the next
            // Show.
            Wait(2);
        }
    }

    engine::Owned<AdWatcher> watcher;
};

// Memory must not grow with the videos. Waiting tasks lie on the heap, so they count here, too.
void FiveHundredVideos(benchmark::State& state) {
    VideoGame game;
    game.Watch(20);
    const double before = UsedKilobytes();
    for (auto _ : state) game.Watch(500);
    state.counters["kB grown"] = UsedKilobytes() - before;
}
BENCHMARK(FiveHundredVideos)->Unit(benchmark::kMillisecond)->Iterations(1);

// Memory must not grow with failed loads either.
void AnHourOfLoadsOffline(benchmark::State& state) {
    VideoGame game;
    game.Watch(1);
    game.Services().SetOffline(true);
    game.Wait(120);
    const double before = UsedKilobytes();
    for (auto _ : state) game.Wait(3600);
    state.counters["kB grown"] = UsedKilobytes() - before;
}
BENCHMARK(AnHourOfLoadsOffline)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace ads
