#include <benchmark/benchmark.h>

#include "HiddenGame.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "social/cloud/SnapshotRestorer.h"

namespace social {
namespace {

// The game of a player who has solved every daily puzzle and taken part in every event for five years.
struct OldHand : HiddenGame {
    OldHand() { RunToFirstScreen(); }

    sdk::CloudValue::Map Build() {
        data::Snapshot snapshot = game->Services().Resolve<data::ISnapshotAggregator>().Write();
        return data::ToCloud(*snapshot.Write("!ForceLoad", true).Write("History", history).Data);
    }
    void Apply(const sdk::CloudValue::Map& save) {
        game->Services().Resolve<SnapshotRestorer>().Apply(data::Snapshot(data::FromCloud(save)));
    }

    // This history has the size and the shape of what the features write, but none of them reads it.
    const data::SnapshotList history = [] {
        data::SnapshotList entries;
        for (int day = 0; day < 5 * 365; ++day) {
            entries.emplace_back(day);
            entries.emplace_back(
                data::SnapshotMap{{"Start", day}, {"End", day + 1}, {"Place", 2}, {"Type", "paper_race"}});
        }
        return entries;
    }();
};

void BuildSave(benchmark::State& state) {
    OldHand player;
    for (auto _ : state) benchmark::DoNotOptimize(player.Build());
}
BENCHMARK(BuildSave)->Name("a cloud save of five years built: under 20 ms")->Unit(benchmark::kMillisecond);

void ApplySave(benchmark::State& state) {
    OldHand player;
    const auto save = player.Build();
    for (auto _ : state) player.Apply(save);
}
BENCHMARK(ApplySave)->Name("a cloud save of five years applied: under 20 ms")->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace social
