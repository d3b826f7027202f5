#include <benchmark/benchmark.h>

#include "engine/async/Waits.h"
#include "engine/base/Event.h"
#include "engine/container/Container.h"

namespace engine {
namespace {

// These benchmarks measure the basics that everything else builds on. The figures are from a busy 8-core
// machine.

Task<> Wait(double seconds) {
    while (true) co_await Delay(seconds);
}

// A frame takes 0.18 ms when all 10,000 tasks resume in every frame, and 0.06 ms when all sleep.
void FrameWithTasks(benchmark::State& state) {
    FrameLoop loop;
    const auto owner = MakeOwned<Owner>();
    for (int i = 0; i < 10'000; ++i) owner->Start(Wait(static_cast<double>(state.range(0))));
    for (auto _ : state) loop.RunFrame(0.016);
}
BENCHMARK(FrameWithTasks)->ArgName("seconds")->Arg(0)->Arg(1'000'000)->Unit(benchmark::kMicrosecond);

// 0.26 µs
void EventWith100Listeners(benchmark::State& state) {
    Event<int> event;
    Owner owner;
    int sum = 0;
    for (int i = 0; i < 100; ++i) event.Subscribe(&owner, [&sum](int value) { sum += value; });
    for (auto _ : state) event.Raise(1);
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(EventWith100Listeners);

struct IService {
    virtual ~IService() = default;
};
struct Service final : IService {};

// 8 ns
void ResolveBoundService(benchmark::State& state) {
    Container container;
    container.Bind<Service>().As<IService>();
    for (auto _ : state) benchmark::DoNotOptimize(&container.Resolve<IService>());
}
BENCHMARK(ResolveBoundService);

}  // namespace
}  // namespace engine
