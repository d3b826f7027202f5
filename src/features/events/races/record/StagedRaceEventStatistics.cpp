#include "features/events/races/record/StagedRaceEventStatistics.h"

#include "engine/base/Numbers.h"

namespace races {

namespace {

void CountOneMore(data::ValueData<int>& counter) {
    counter.SetValue(engine::ToInt(std::int64_t{counter.Value()} + 1));
}

}  // namespace

int StagedRaceEventStatistics::TrophiesCount() const {
    return engine::ToInt(std::int64_t{GoldenTrophiesCount()} + SilverTrophiesCount() + BronzeTrophiesCount());
}

void StagedRaceEventStatistics::Start() {
    CountOneMore(_storage.StartedCount);
}

void StagedRaceEventStatistics::Complete(RaceTrophyType trophy) {
    CountOneMore(_storage.CompletedCount);
    if (trophy == RaceTrophyType::Bronze) CountOneMore(_storage.BronzeTrophiesCount);
    if (trophy == RaceTrophyType::Silver) CountOneMore(_storage.SilverTrophiesCount);
    if (trophy == RaceTrophyType::Gold) CountOneMore(_storage.GoldenTrophiesCount);
}

void StagedRaceEventStatistics::SetStats(int started, int completed, int gold, int silver, int bronze) {
    _storage.StartedCount.SetValue(started);
    _storage.CompletedCount.SetValue(completed);
    _storage.GoldenTrophiesCount.SetValue(gold);
    _storage.SilverTrophiesCount.SetValue(silver);
    _storage.BronzeTrophiesCount.SetValue(bronze);
}

}  // namespace races
