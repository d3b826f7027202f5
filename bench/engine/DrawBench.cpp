#include "Allocations.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"
#include "engine/render/Window.h"
#include "engine/ui/GameLook.h"
#include "engine/ui/UiStage.h"

namespace engine {
namespace {

// The busiest screen there is, with more than 700 graphics.
struct GameStage : UiStage {
    Window window{{.isHidden = true}, screen};
    Painter painter{window};
    GameLook look{root};

    void DrawList() { ui.GetDrawOrder().Draw(painter.Begin(Color())); }
};

void Measure(benchmark::State& state, GameStage& stage, const auto& frame) {
    frame();
    stage.painter.End();
    MeasureFrame(state, frame);
}

// Update, layout and draw list while one thing moves: under 500 µs, and nothing allocated.
void SteadyFrame(benchmark::State& state) {
    GameStage stage;
    float turn = 0;
    Measure(state, stage, [&] {
        stage.look.clock->GetNode().SetLocalRotation(turn += 1);
        stage.Frame();
        stage.DrawList();
    });
}
BENCHMARK(SteadyFrame)->Unit(benchmark::kMicrosecond);

// The draw list alone.
void DrawListOfBusyScreen(benchmark::State& state) {
    GameStage stage;
    Measure(state, stage, [&] { stage.DrawList(); });
}
BENCHMARK(DrawListOfBusyScreen)->Unit(benchmark::kMicrosecond);

// A second passes on the clock: a text is set anew.
void TickingClock(benchmark::State& state) {
    GameStage stage;
    int second = 0;
    Measure(state, stage, [&] {
        second = (second + 1) % 60;
        stage.look.clock->SetText("07:" + std::to_string(second + 10));
        stage.Frame();
        stage.DrawList();
    });
}
BENCHMARK(TickingClock)->Unit(benchmark::kMicrosecond);

// A screen opens: its parts are made, its texts set and its first list drawn.
void OpeningScreen(benchmark::State& state) {
    GameStage stage;
    stage.DrawList();
    for (auto _ : state) {
        Node& canvas = UiStage::MakeCanvas("second");
        const GameLook second(canvas);
        stage.DrawList();
        state.PauseTiming();
        canvas.Destroy();
        stage.Frame();
        state.ResumeTiming();
    }
}
BENCHMARK(OpeningScreen)->Unit(benchmark::kMicrosecond);

// The processor does the drawing here, which takes 3 ms on eight cores.
void DrawnFrame(benchmark::State& state) {
    GameStage stage;
    float turn = 0;
    Measure(state, stage, [&] {
        stage.look.clock->GetNode().SetLocalRotation(turn += 1);
        stage.DrawList();
        stage.painter.End();
        stage.window.Capture();
    });
}
BENCHMARK(DrawnFrame)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
