/*
 * Changes the stored counters of a race: Start and Complete count up one race at a time, while
 * SetStats overwrites all five values.
 */
#include "features/events/races/record/StagedRaceEventStatistics.h"

#include "data/storage/CountUp.h"
#include "engine/base/Numbers.h"

namespace races {

int StagedRaceEventStatistics::TrophiesCount() const {
    // The first term is widened, so the whole sum is made in 64 bits and cannot overflow before
    // ToInt.
    return engine::ToInt(std::int64_t{GoldenTrophiesCount()} + SilverTrophiesCount() + BronzeTrophiesCount());
}

void StagedRaceEventStatistics::Start() {
    CountUp(_storage.StartedCount);
}

void StagedRaceEventStatistics::Complete(RaceTrophyType trophy) {
    CountUp(_storage.CompletedCount);
    // A race that ended without a trophy matches none of these lines and counts only as completed.
    if (trophy == RaceTrophyType::Bronze) CountUp(_storage.BronzeTrophiesCount);
    if (trophy == RaceTrophyType::Silver) CountUp(_storage.SilverTrophiesCount);
    if (trophy == RaceTrophyType::Gold) CountUp(_storage.GoldenTrophiesCount);
}

void StagedRaceEventStatistics::SetStats(int started, int completed, int gold, int silver, int bronze) {
    _storage.StartedCount.SetValue(started);
    _storage.CompletedCount.SetValue(completed);
    _storage.GoldenTrophiesCount.SetValue(gold);
    _storage.SilverTrophiesCount.SetValue(silver);
    _storage.BronzeTrophiesCount.SetValue(bronze);
}

}  // namespace races
