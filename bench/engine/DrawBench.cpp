#include <benchmark/benchmark.h>
#include <cstdlib>
#include <new>

#include "engine/render/Painter.h"
#include "engine/render/Picture.h"
#include "engine/render/Window.h"
#include "engine/ui/GameLook.h"
#include "engine/ui/UiStage.h"

namespace {

std::size_t allocations = 0;

}  // namespace

// Counts for all benchmarks; those that promise to allocate nothing show it.
void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept {
    std::free(memory);
}
void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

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
    for (int i = 0; i < 3; ++i) {
        frame();
        stage.painter.End();
    }
    const std::size_t before = allocations;
    for (auto _ : state) frame();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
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

// Drawn by the processor here; 3 ms on eight cores.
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
