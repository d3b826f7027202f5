#pragma once

#include <map>
#include <string>

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/StoredCounts.h"
#include "data/storage/ValueData.h"

namespace levelsets {

// What is remembered of one set. Times are seconds.
class LevelSetStorage final {
    data::StoredCounts _counts;

public:
    LevelSetStorage(const std::string& id, data::IStorage& storage);

    data::ValueData<bool> Unlocked;
    data::ValueData<std::string> LevelState;  // the level in progress
    data::ValueData<bool> IsNew;
    data::ValueData<bool> HasStartedLevel;        // the started level is neither won nor lost yet
    data::ValueData<std::int64_t> StartedCount;   // the won levels and the started one
    data::ValueData<std::int64_t> FinishedCount;  // this is also the index of the next level
    data::ValueData<std::int64_t> AttemptsCount;
    data::ValueData<std::int64_t> PerfectWinsCount;
    data::ValueData<std::int64_t> CurrentWinStreak;
    data::ValueData<std::int64_t> BestWinStreak;
    data::ValueData<std::int64_t> BestLevelTime;
    data::ValueData<double> AverageLevelTime;
    data::ValueData<std::string> LevelTimes;
    data::ValueData<int> StartedTodayCount;  // on the day of `Date`
    data::ValueData<engine::DateTime> Date;

    // These flags mark what the set's screen has not shown yet: a new stage of the achievement, and a won
    // level.
    data::ValueData<bool> IsAchievementDirty;
    data::ValueData<bool> HasCompletedLevel;
};

class LevelSetsStorage final : public data::ISaveSource {
public:
    explicit LevelSetsStorage(data::IStorage& storage);

    LevelSetStorage& GetFor(const std::string& id) {
        return _sets.try_emplace(id, id, _storage).first->second;
    }

    data::ValueData<bool> NewSetsMessageShown;

private:
    data::IStorage& _storage;
    std::map<std::string, LevelSetStorage> _sets;
};

}  // namespace levelsets
