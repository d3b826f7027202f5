/*
 * Times the opening of a level set's screen and the fetch of its current level in a hidden game.
 * The finished count is set once from the argument, so one run has no wins and the other 989.
 * Before each timed opening the game goes back to LevelSetsScreenView with the clock paused.
 */
#include <benchmark/benchmark.h>

#include "HiddenGame.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetScreenData.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace levelsets {

class LevelSetsScreenView;

namespace {

// The frame in which a path opens, and the fetching of its next level. Level 990 takes no longer than
// level 1.
void LevelSetOpensAfterWins(benchmark::State& state) {
    HiddenGame hidden;
    hidden.RunToFirstScreen();
    engine::Container& services = hidden.game->Services();
    services.Resolve<ui::IDialogsManager>().Clear();
    auto& screens = services.Resolve<ui::IScreensManager>();
    ILevelSet& set = *services.Resolve<ILevelSetsManager>().FindByID("samurai");
    set.Statistics().SetFinishedCount(state.range(0));
    for (auto _ : state) {
        state.PauseTiming();
        for (int i = 0; i < 30; ++i) hidden.Frame();
        screens.Open<LevelSetsScreenView>();
        // These untimed frames let the screen just opened settle, so that its work stays out of
        // the one measured frame.
        for (int i = 0; i < 30; ++i) hidden.Frame();
        state.ResumeTiming();
        screens.Open<LevelSetScreenView>(LevelSetScreenData(set.ID()));
        hidden.Frame();
        benchmark::DoNotOptimize(set.GetCurrentLevel());
    }
}
BENCHMARK(LevelSetOpensAfterWins)->Arg(0)->Arg(989)->Unit(benchmark::kMillisecond)->Iterations(10);

}  // namespace

}  // namespace levelsets
