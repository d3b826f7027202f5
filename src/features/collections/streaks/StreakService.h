/*
 * Turns completed levels and changes of day into a history of streaks. `OnAppLoaded` must run
 * first, as it subscribes to both: a level leads to `RegisterTodayStreak`, a new day to
 * `CheckIfStreakWasMissed`. The days live in `_history`, while the active flag and the record live
 * in `_storage`. `StreakUpdated` is raised after both are written.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "features/collections/streaks/IStreakService.h"

namespace core {
class IFeaturesActivator;
class ITimeProvider;
}  // namespace core
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace streaks {

class IStreaksDataStorage;
class StreaksStorage;

// Extends the streak at the first win of a day, and breaks it when a whole day passes without one.
class StreakService final : public IStreakService, public core::IAppLoadedListener, public engine::Owner {
public:
    StreakService(statistics::IStatisticsManager& statistics, core::IFeaturesActivator& features,
                  core::ITimeProvider& timeProvider, IStreaksDataStorage& history, data::IDatabase& database);

    void OnAppLoaded() override;

    bool Available() const override;
    std::optional<StreakData> CurrentStreak() const override;
    bool IsRecord() const override;
    int Record() const override;
    int StreakPercentRank() const override;
    const std::vector<StreakData>& Streaks() const override;

    std::optional<StreakData> RecoverableStreak() const override;
    void RegisterTodayStreak() override;
    void RecoverStreak() override;

private:
    // Unlike `CurrentStreak`, this also gives a streak that is already broken, and nothing only
    // for an empty history.
    std::optional<StreakData> LastStreak() const;
    std::optional<StreakData> RecoverableOn(const engine::DateTime& day) const;
    void OnLevelCompleted();
    void CheckIfStreakWasMissed();
    // Called when a streak breaks, so a running one of 8 days can still beat a record of 5 in
    // `IsRecord`.
    void UpdateStreaksRecord(const StreakData& streak);

    statistics::IStatisticsManager& _statistics;
    core::IFeaturesActivator& _features;
    core::ITimeProvider& _timeProvider;
    IStreaksDataStorage& _history;
    StreaksStorage& _storage;
};

}  // namespace streaks
