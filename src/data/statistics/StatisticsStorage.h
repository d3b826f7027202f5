#pragma once

#include "data/statistics/LevelTimesArray.h"
#include "data/storage/IDatabase.h"
#include "data/storage/StoredCounts.h"

namespace statistics {

// The stored statistics. Those of classic levels have a value for each difficulty; times are whole seconds.
class StatisticsStorage final : public data::ISaveSource {
    data::StoredCounts _counts;

public:
    explicit StatisticsStorage(data::IStorage& storage)
        : _counts(storage),
          FirstSession(storage, "first_run_db", engine::DateTime::Now()),
          LastSession(storage, "last_session_date", engine::DateTime::Now()),
          DaysInGame(_counts, "days_in_game"),
          SessionsCount(_counts, "count_sessions_db"),
          Points(_counts, "points_st_db"),
          IsLevelStarted(storage, "level_is_started_st_db"),
          LevelStartedCount(_counts, "level_started_st_db"),
          LevelFinishedCount(_counts, "level_finished_st_db"),
          BestLevelTime(_counts, "better_time_st_db"),
          AverageLevelTime(_counts, "average_time_st_db"),
          LevelTimesArray(storage, "average_time_array_st_db"),
          BestWinStreak(_counts, "better_series_victories_st_db"),
          CurrentWinStreak(_counts, "current_series_victories_st_db"),
          PerfectWinsCount(_counts, "victories_without_errors_st_db") {}

    data::ValueData<engine::DateTime> FirstSession;
    data::ValueData<engine::DateTime> LastSession;  // the last full minute of the last session
    data::ValueData<std::int64_t> DaysInGame;       // the days on which the game was played
    data::ValueData<std::int64_t> SessionsCount;
    data::ValueData<std::int64_t> Points;

    ComplexityMultiKeyValue<bool> IsLevelStarted;  // a level of the difficulty is in progress
    ComplexityMultiKeyValue<std::int64_t> LevelStartedCount;
    ComplexityMultiKeyValue<std::int64_t> LevelFinishedCount;
    ComplexityMultiKeyValue<std::int64_t> BestLevelTime;
    ComplexityMultiKeyValue<std::int64_t> AverageLevelTime;
    statistics::LevelTimesArray LevelTimesArray;
    ComplexityMultiKeyValue<std::int64_t> BestWinStreak;
    ComplexityMultiKeyValue<std::int64_t> CurrentWinStreak;
    ComplexityMultiKeyValue<std::int64_t> PerfectWinsCount;
};

}  // namespace statistics
