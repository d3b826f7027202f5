#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "TempFolder.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/ValueData.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/preferences/Preferences.h"

namespace data {
namespace {

// Screens read stored values as if they were members, and the play time is written in every frame.
struct Stored {
    TempFolder folder;
    engine::FrameLoop loop;
    engine::Preferences preferences{folder / "prefs.db"};
    PreferencesStorage storage{preferences};
};

void ReadValue(benchmark::State& state) {
    Stored stored;
    const ValueData<bool> sound(stored.storage, "sound_db", true);
    MeasureFrame(state, [&] { benchmark::DoNotOptimize(sound.Value()); });
}
BENCHMARK(ReadValue)->Name("a stored value read: under 100 ns, nothing allocated");

void CountPlayTime(benchmark::State& state) {
    Stored stored;
    ValueData<double> time(stored.storage, "app_time_spent");
    double seconds = 0;
    MeasureFrame(state, [&] { time.SetValue(seconds += 0.016); });
}
BENCHMARK(CountPlayTime)->Name("the play time written: under 1 us, one allocation");

}  // namespace
}  // namespace data
