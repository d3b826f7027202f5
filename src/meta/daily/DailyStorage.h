#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/StoredCounts.h"
#include "data/storage/ValueData.h"

namespace daily {

// What the daily puzzle remembers. Values that older releases kept under other keys move over when this
// storage is made.
class DailyStorage final : public data::ISaveSource {
    data::StoredCounts _counts;

public:
    explicit DailyStorage(data::IStorage& storage);

    data::ValueData<bool> IsUnlocked;
    data::ValueData<bool> VisitedToday;
    data::ValueData<bool> IsTutorialShown;  // the tutorial has been queued
    data::ValueData<bool> ShowHowToPlay;

    // `DailyLevelsHelper` chooses the next puzzle by these.
    data::ValueData<int> DifficultyCounter;
    data::ValueData<int> LastComplexity;
    data::ValueData<std::string> PatternsHistory;

    data::ValueData<std::string> Trophies;

    // Read and write these three through `DailyInfo`.
    data::FormattedMultiKeyValue<std::string, std::int64_t> DaysData;
    data::FormattedMultiKeyValue<bool, std::int64_t> CompletedDays;
    data::ValueData<std::string> PlayedMonths;

    // Times are whole seconds.
    data::ValueData<std::int64_t> ActiveLevelsCount;
    data::ValueData<std::int64_t> FinishedLevelsCount;
    data::ValueData<std::int64_t> BestLevelTime;
    data::ValueData<std::int64_t> AverageLevelTime;
    data::ValueData<std::string> LevelTimesArray;
    data::ValueData<std::int64_t> BestWinStreak;
    data::ValueData<std::int64_t> CurrentWinStreak;
    data::ValueData<std::int64_t> PerfectWinsCount;
    data::ValueData<int> CompletedMonthsCount;

private:
    void MigrateStatistics(data::IStorage& storage);
    static void MigrateKeys(data::IStorage& storage);
};

}  // namespace daily
