/*
 * Times the analytics pipeline on a PipelineStage whose frames are run by hand. The two event
 * benchmarks share MeasureMainThread, which reports its own time and leaves out the wait for the
 * workers; one of them first stores 10,000 known events. The third fills the queue while offline
 * and times restarts.
 */
#include <benchmark/benchmark.h>
#include <chrono>

#include "engine/app/SmoothFrames.h"
#include "engine/base/Crypto.h"
#include "services/analytics/pipeline/PipelineStage.h"

namespace bi {
namespace {

// Adds up the time that the main thread spends in the work and in the frames that follow it.
void MeasureMainThread(benchmark::State& state, PipelineStage& stage, const std::function<void()>& work) {
    for (auto _ : state) {
        std::chrono::duration<double> spent{};
        // The work runs in frame 0; the three frames after it catch what it leaves for the main
        // thread to do later.
        for (int frame = 0; frame < 4; ++frame) {
            const auto start = std::chrono::steady_clock::now();
            if (frame == 0) work();
            engine::AdvanceStoppedClocks(0.016);
            stage.loop.RunFrame(0.016);
            spent += std::chrono::steady_clock::now() - start;
            // The clock has been read by now, so this wait is not counted, and the next frame
            // finds the workers done.
            stage.loop.Workers().WaitUntilDone();
        }
        state.SetIterationTime(spent.count());
    }
}

void SendOneEvent(benchmark::State& state) {
    PipelineStage stage;
    stage.Init();
    MeasureMainThread(state, stage, [&] { stage.Move(); });
}
BENCHMARK(SendOneEvent)
    ->Name("an event of our own, on the main thread: under 2 ms")
    ->UseManualTime()
    ->Iterations(500)
    ->Unit(benchmark::kMillisecond);

void SendOneValidatedEvent(benchmark::State& state) {
    PipelineStage stage;
    // As in the real program, the heap must keep the megabytes that each save borrows.
    engine::PrepareSmoothFrames(stage.loop);
    engine::Json::Object counted;
    for (int i = 0; i < 10'000; ++i) counted.Append(engine::NewUuid(), 1);
    InternalDataContainer data(stage.preferences);
    data.SetBool(BiSavedKeys::TestValidatorEnabled, true);
    data.SetString(BiSavedKeys::TestValidatorReceivedEventsIdMap, engine::Json(counted).ToText());
    data.SetString(BiSavedKeys::TestValidatorSentEventsIdMap, engine::Json(counted).ToText());
    // The restart comes after the ids are stored, so that the pipeline starts with them. The first
    // event and the second of waiting stay out of the measurement.
    stage.Restart();
    stage.Move();
    stage.Wait(1);
    MeasureMainThread(state, stage, [&] { stage.Move(); });
}
BENCHMARK(SendOneValidatedEvent)
    ->Name("the same while the validator knows 10,000 events: under 5 ms more")
    ->UseManualTime()
    ->Iterations(100)
    ->Unit(benchmark::kMillisecond);

// In this benchmark the worker's time counts, too.
void StartOnAFullQueue(benchmark::State& state) {
    PipelineStage stage;
    // Offline before Init, so that no event can be delivered while the queue fills.
    stage.http.SetOffline(true);
    stage.Init();
    while (stage.moves < 20'000) {
        stage.Move();
        stage.Step();
    }
    stage.Wait(1);
    // The limit in the name is 10 x 1024 x 1024 bytes.
    state.counters["queued bytes, at most 10,485,760"] = static_cast<double>(stage.QueueLength());
    for (auto _ : state) {
        stage.Restart();
        stage.loop.Workers().WaitUntilDone();
    }
}
BENCHMARK(StartOnAFullQueue)
    ->Name("a start after 20,000 events offline: under 50 ms")
    ->UseRealTime()
    ->Iterations(20)
    ->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace bi
