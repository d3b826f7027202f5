/*
 * Joins the stored days, the cache of live puzzles and the app's load and sync callbacks in one
 * object. Callers take a day's puzzle, replace it through UpdateLevelForDay and finish it through
 * SetDayCompleted. The constructor only stores references; the real work begins in OnAppLoaded.
 */
#pragma once

#include <map>

#include "core/lifecycle/AppListeners.h"
#include "data/levels/IDailyManager.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"

namespace core {
class IFeaturesActivator;
class ISessionInfo;
}  // namespace core
namespace data {
class IDatabase;
}
namespace model {
class ILevelSerializer;
}
namespace statistics {
class IStatisticsManager;
}

namespace daily {

class DailyLevelsHelper;
class DailyStorage;
class DailyTrophiesProvider;

// Keeps the puzzles of the days, opens the feature, and watches for the next day.
class DailyManager final : public data::IDailyManager,
                           public core::IAppLoadedListener,
                           public data::IRemoteStorageSyncListener,
                           public engine::Owner {
public:
    DailyManager(model::ILevelSerializer& serializer, data::IDatabase& database, daily::DailyInfo& info,
                 DailyLevelsHelper& levels, DailyTrophiesProvider& trophies,
                 statistics::IStatisticsManager& statistics, core::IFeaturesActivator& features,
                 core::ISessionInfo& session);

    // Inside the class this method hides the type of the same name, which is why the type is
    // written with its namespace.
    daily::DailyInfo& DailyInfo() override { return _info; }
    std::int64_t CurrentDay() const override;
    std::int64_t FirstDay() const override;

    std::shared_ptr<model::LevelInfo> GetLevelInfoForDay(std::int64_t day) override;
    // Stores the level as the day's puzzle, in saved text and cache alike; null removes it from
    // both.
    void UpdateLevelForDay(const std::shared_ptr<model::LevelInfo>& level, std::int64_t day) override;
    void SetDayCompleted(std::int64_t day, bool isCompleted) override;
    bool IsCompleted(std::int64_t day) override;

    data::InfoMonth GetInfoMonth(const engine::DateTime& date) override;
    std::vector<data::InfoMonth> GetAllAvailableMonths() override;
    std::vector<std::vector<data::InfoMonth>> GetAllYears() override;

    void OnAppLoaded() override;
    // A sync can change the stored days without any win passing through the statistics, so the
    // counts are built anew.
    void OnRemoteStorageSynced() override { Recount(); }

private:
    // Returns null when the stored text gives no level, which tells the caller to produce one.
    std::shared_ptr<model::LevelInfo> ReadLevel(std::int64_t day);
    // Saves the new puzzle at once, so a later start reads the same one instead of generating
    // another.
    std::shared_ptr<model::LevelInfo> ProduceLevel(std::int64_t day);
    void TryUnlock();
    void Recount();
    engine::Task<> CheckChangeDay(std::int64_t knownDay);

    // The collaborators are held by reference and not owned, so they must outlive the manager.
    model::ILevelSerializer& _serializer;
    DailyStorage& _storage;
    daily::DailyInfo& _info;
    DailyLevelsHelper& _levels;
    DailyTrophiesProvider& _trophies;
    statistics::IStatisticsManager& _statistics;
    core::IFeaturesActivator& _features;
    core::ISessionInfo& _session;
    // The game screen, its saver and the calendar's button work on the same object.
    std::map<std::int64_t, std::shared_ptr<model::LevelInfo>> _cacheLevels;
};

}  // namespace daily
