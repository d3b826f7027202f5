#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "HiddenGame.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/render/DrawList.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Ui.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "model/Levels.h"
#include "model/SudokuGrid.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace game {
namespace {

using namespace engine;

// The running game behind its first screen, without a window.
struct RunningGame : HiddenGame {
    RunningGame() {
        RunToFirstScreen();
        Wait(3);
        game->Services().Resolve<ui::IDialogsManager>().Clear();
        Leave();
    }

    // Runs a frame and builds its draw list. The drawing itself is left out, as it is the graphics
    // processor's work.
    void DrawnFrame() {
        Frame();
        list.Begin({540, 960}, Color());
        Ui::Current().GetDrawOrder().Draw(list);
    }
    void Wait(double seconds) {
        for (double time = 0; time < seconds; time += FrameLength) Frame();
    }
    void Leave() {
        auto& screens = game->Services().Resolve<ui::IScreensManager>();
        screens.Open(screens.DefaultScreenType(), {}, ui::ScreenOpenOptions::PopTo);
        Wait(1);
    }
    GameScreenView& Open(std::shared_ptr<model::LevelInfo> level) {
        auto data = std::make_shared<GameScreenData>();
        data->Level = std::move(level);
        game->Services().Resolve<ui::IScreensManager>().Open<GameScreenView>(data);
        return *World::Current().Find<GameScreenView>();
    }

    DrawList list;
};

// All work between the tap on "New game" and the first frame with the board: under 50 ms.
void NewGameToFirstFrame(benchmark::State& state) {
    RunningGame running;
    auto& screens = running.game->Services().Resolve<ui::IScreensManager>();
    auto& levels = running.game->Services().Resolve<data::ILevelInfosManager>();
    running.DrawnFrame();
    for (auto _ : state) {
        levels.GenerateNewLevelInfoWithSave(model::ComplexityType::Easy);
        screens.Open<GameScreenView>();
        running.DrawnFrame();
        state.PauseTiming();
        if (!World::Current().FindNode("cell")) state.SkipWithError("there is no board");
        running.Wait(3);
        running.Leave();
        state.ResumeTiming();
    }
}
BENCHMARK(NewGameToFirstFrame)->Unit(benchmark::kMillisecond);

// A frame in which the player thinks, with all notes written: under 0.5 ms, and 1 ms for large boards. It
// allocates nothing; a count below one is from a chore of every few seconds, such as polling the network.
void FrameInPlay(benchmark::State& state, const char* name) {
    RunningGame running;
    const auto level = model::MakeLevel(name);
    GameScreenView& screen = running.Open(level);
    running.Wait(4);
    running.game->Services().Resolve<ui::IDialogsManager>().Clear();  // large levels open with an explanation
    for (model::PerGridData& grid : level->AllGrids()) {
        for (model::LevelCell& cell : grid.Cells()) {
            if (cell.SymbolInfo().IsEmpty()) cell.SetNotes(grid.Grid().GetPossibleValues(cell.Index()));
        }
    }
    screen.Context()->GameState.RunUpdateStateEvent();
    // The measurement starts at the beginning of a second, so that the clock's text does not change and the
    // level is not saved during it.
    running.Wait(11);
    for (const std::int64_t second = level->time; level->time == second;) running.Frame();
    MeasureFrame(state, [&] { running.DrawnFrame(); });
}
BENCHMARK_CAPTURE(FrameInPlay, nine, "nine")->Unit(benchmark::kMicrosecond)->Iterations(50);
BENCHMARK_CAPTURE(FrameInPlay, sixteen, "sixteen")->Unit(benchmark::kMicrosecond)->Iterations(50);
BENCHMARK_CAPTURE(FrameInPlay, five, "five")->Unit(benchmark::kMicrosecond)->Iterations(50);

// A frame of a battle in which both sides think: under 0.5 ms.
void FrameInBattle(benchmark::State& state) {
    RunningGame running;
    auto& battles = running.game->Services().Resolve<battle::IBattleLevelsProvider>();
    const auto level = battles.GetNextLevel(battles.CreateBotPrototype(), {"Jonas", "owl", "moss"});
    running.Open(level);
    running.Wait(15);
    for (const std::int64_t second = level->time; level->time == second;) running.Frame();
    MeasureFrame(state, [&] { running.DrawnFrame(); });
}
BENCHMARK(FrameInBattle)->Unit(benchmark::kMicrosecond)->Iterations(50);

// From the tap on a key to the changed picture.
void EnterDigit(benchmark::State& state) {
    RunningGame running;
    const auto level = model::MakeLevel("nine");
    GameState& play = running.Open(level).Context()->GameState;
    running.Wait(4);
    model::LevelCell& cell = *level->ActiveGridData().FindWrongCell();
    int note = 1;
    play.IsNote.SetValue(true);
    for (auto _ : state) {
        play.UpdateItemGrid(&cell, note, nullptr, true);
        running.DrawnFrame();
        note = note == 256 ? 1 : note * 2;
    }
}
BENCHMARK(EnterDigit)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game
