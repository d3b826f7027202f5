#include <benchmark/benchmark.h>

#include "engine/data/Files.h"
#include "engine/render/Picture.h"

namespace postcards {
namespace {

// A worker decodes the preview of a picture. The main thread decodes it again where it is shown larger, at
// most whole. That must fit into a frame: under 16 ms.
void DecodingAPostcard(benchmark::State& state) {
    const std::string jpeg = engine::ReadFile("assets/services/content/postcards/lakes/lakes_5.jpg").value();
    for (auto _ : state) benchmark::DoNotOptimize(engine::DecodePicture(jpeg));
}
BENCHMARK(DecodingAPostcard)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace postcards
