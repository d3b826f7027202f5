#pragma once

#include <benchmark/benchmark.h>
#include <cstddef>

// Counts the allocations of this thread. Benchmarks that promise to allocate nothing report it.
extern thread_local std::size_t allocations;

// Measures a frame after a few that fill its buffers.
template <class Frame>
void MeasureFrame(benchmark::State& state, const Frame& frame) {
    for (int i = 0; i < 3; ++i) frame();
    const std::size_t before = allocations;
    for (auto _ : state) frame();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
}
