#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/base/DateTime.h"
#include "features/collections/achievements/CountingAchievementHandler.h"

namespace achievements {
class IAchievementsSerializer;
}
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
class StatisticsStorage;
}  // namespace statistics

namespace daily {

// Counts the daily puzzles that were won.
class DailySudokuAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    DailySudokuAchievementHandler(statistics::IStatisticsManager& statistics,
                                  const core::ITimeProvider& time);

private:
    std::int64_t Count() const override;
    void Listen(engine::Owner* listener) override;

    statistics::IStatisticsManager& _statistics;
};

// Counts the points that were earned since midnight, in levels of any kind.
class DailyRecordAchievementHandler final : public achievements::CountingAchievementHandler,
                                            public data::IRemoteStorageSyncListener {
public:
    // The count of one day, saved with the achievement.
    struct State final : achievements::IAchievementState {
        static void Fields(auto& f) {
            f("Date", &State::Date);
            f("Points", &State::Points);
        }
        engine::DateTime Date;
        std::int64_t Points = 0;
    };

    DailyRecordAchievementHandler(core::ITimeProvider& time,
                                  achievements::IAchievementsSerializer& serializer,
                                  data::IDatabase& database);

    // Points that come from the cloud were not earned today.
    void OnWillSync() override { _isRestoring = true; }
    void OnRemoteStorageSynced() override { _isRestoring = false; }
    void OnSyncFailed() override { _isRestoring = false; }

private:
    std::int64_t Count() const override { return Today().Points; }
    void Prepare() override { UpdateDate(); }
    void Listen(engine::Owner* listener) override;
    State& Today() const { return GetAchievement()->GetOrAddComponent<State>(); }
    void UpdateDate();
    void OnPointsChanged(std::int64_t previous, std::int64_t current);

    core::ITimeProvider& _time;
    statistics::StatisticsStorage& _storage;
    bool _isRestoring = false;
};

}  // namespace daily
