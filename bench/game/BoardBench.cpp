#include "Allocations.h"
#include "engine/render/Painter.h"
#include "engine/render/Window.h"
#include "game/board/BoardStage.h"

namespace game {
namespace {

// A level in play with all its notes, and a clock beside it.
struct PlayedBoard : BoardStage {
    explicit PlayedBoard(const std::string& level) : BoardStage(level) {
        for (model::PerGridData& grid : playing.level->AllGrids()) {
            for (model::LevelCell& cell : grid.Cells()) {
                if (cell.SymbolInfo().IsEmpty()) cell.SetNotes(grid.Grid().GetPossibleValues(cell.Index()));
            }
        }
        playing.state.RunUpdateStateEvent();
        Reveal();
        Draw();
        painter.End();
    }
    void Draw() { ui.GetDrawOrder().Draw(painter.Begin(engine::Color())); }

    engine::Window window{{.isHidden = true}, screen};
    engine::Painter painter{window};
    engine::Node& clock = MakeBox("clock", root, {0, 500}, {100, 50});
};

// The board stands still while something beside it moves: under 500 µs for 9 x 9, 1 ms for the others, and
// nothing allocated.
void BoardAtRest(benchmark::State& state, const std::string& level) {
    PlayedBoard stage(level);
    float turn = 0;
    MeasureFrame(state, [&] {
        stage.clock.SetLocalRotation(turn += 1);
        stage.Frame();
        stage.Draw();
    });
}
BENCHMARK_CAPTURE(BoardAtRest, nine, "nine")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(BoardAtRest, sixteen, "sixteen")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(BoardAtRest, five, "five")->Unit(benchmark::kMicrosecond);

// A tap chooses another cell, and much of the board changes its colour.
void CellChosen(benchmark::State& state, const std::string& level) {
    PlayedBoard stage(level);
    int cell = 0;
    MeasureFrame(state, [&] {
        cell = (cell + 7) % stage.playing.Grid().TotalElements();
        stage.playing.state.Select(&stage.Data(cell), true, true);
        stage.Frame();
        stage.Draw();
    });
}
BENCHMARK_CAPTURE(CellChosen, nine, "nine")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(CellChosen, sixteen, "sixteen")->Unit(benchmark::kMicrosecond);

// A frame of the wave that runs over the board.
void Wave(benchmark::State& state, const std::string& level) {
    PlayedBoard stage(level);
    for (auto _ : state) {
        state.PauseTiming();
        stage.scope.Resolve<GridAnimator>().KillAnimations();
        stage.player.Start(stage.Controller().StartAnimation());
        stage.Wait(0.3);
        state.ResumeTiming();
        stage.Frame();
        stage.Draw();
    }
}
BENCHMARK_CAPTURE(Wave, nine, "nine")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Wave, five, "five")->Unit(benchmark::kMicrosecond);

// A level gets its board and the first picture of it: under 50 ms. The first time all views are new.
void OpeningBoard(benchmark::State& state, const std::string& level) {
    for (auto _ : state) {
        state.PauseTiming();
        auto stage = std::make_unique<PlayedBoard>(level);
        stage->board->Clear();
        stage->Frame();
        for (const engine::Node* spare : stage->board->SpareViews().Children())
            const_cast<engine::Node*>(spare)->Destroy();
        stage->Frame();
        state.ResumeTiming();
        stage->Begin();
        stage->Draw();
        state.PauseTiming();
        stage.reset();
        state.ResumeTiming();
    }
}
BENCHMARK_CAPTURE(OpeningBoard, nine, "nine")->Unit(benchmark::kMillisecond)->Iterations(10);
BENCHMARK_CAPTURE(OpeningBoard, sixteen, "sixteen")->Unit(benchmark::kMillisecond)->Iterations(10);
BENCHMARK_CAPTURE(OpeningBoard, five, "five")->Unit(benchmark::kMillisecond)->Iterations(10);

}  // namespace
}  // namespace game
