#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "TempFolder.h"
#include "core/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/data/Preferences.h"
#include "services/consent/ConsentSettings.h"
#include "ui/activities/IScreensManager.h"

using namespace engine;

namespace core {
namespace {

// A hidden game of a player who has accepted the terms of use. Its clocks are turned by hand.
struct HiddenGame {
    explicit HiddenGame(const TempFolder& folder)
        : instance(folder.Path()), application({.isHidden = true}, RunFolder(folder.Path()), instance) {
        Preferences preferences(application.Folder().Preferences());
        consent::ConsentSettings(preferences).SetTermsUseConfirm(true);
        preferences.Save();
        game.emplace(application);
    }
    bool HasScreen() { return game->Services().Resolve<ui::IScreensManager>().CurrentScreen(); }
    void RunFrame() {
        AdvanceStoppedClocks(0.016);
        application.RunFrame(0.016);
    }

    SingleInstance instance;
    Application application;
    std::optional<Game> game;
};

// All work from the start of the program to the first screen, but for drawing: 300 ms at most. The player
// waits longer, since the splash and the loading screen take their time. No frame should hold them up.
void StartToFirstScreen(benchmark::State& state) {
    StopClocks(DateTime(2025, 3, 12, 9).Ticks());
    const TempFolder folder;
    int frames = 0;
    std::chrono::steady_clock::duration longest{};
    for (auto _ : state) {
        HiddenGame game(folder);
        for (frames = 0; !game.HasScreen() && frames < 1000; ++frames) {
            const auto start = std::chrono::steady_clock::now();
            game.RunFrame();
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
    HiddenGame game(folder);
    for (int i = 0; i < 500; ++i) game.RunFrame();
    MeasureFrame(state, [&] { game.RunFrame(); });
    ReleaseClocks();
}
BENCHMARK(IdleFrame);

}  // namespace
}  // namespace core
