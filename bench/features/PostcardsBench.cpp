#include <benchmark/benchmark.h>

#include "engine/data/Files.h"
#include "engine/render/Picture.h"

namespace postcards {
namespace {

// Pictures are decoded in the background. Only the dialog of a win decodes the preview of the picture on the
// device immediately, and even a whole picture would fit into a frame: under 16 ms.
void DecodingAPostcard(benchmark::State& state) {
    const std::string jpeg = engine::ReadFile("assets/services/content/postcards/lakes/lakes_5.jpg").value();
    for (auto _ : state) benchmark::DoNotOptimize(engine::DecodePicture(jpeg));
}
BENCHMARK(DecodingAPostcard)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace postcards
