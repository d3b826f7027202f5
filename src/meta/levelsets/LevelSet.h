/*
 * Declares the level set that joins its storage, statistics, events and settings behind one
 * interface. It holds only references and copies no state, so each answer reflects what those
 * objects say at the time. Whatever depends on the settings has to cope with their absence.
 */
#pragma once

#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetsSettings.h"

namespace data {
class IDatabase;
}
namespace model {
class ILevelSerializer;
}

namespace levelsets {

class ILevelSetLevelProvider;
class LevelSetUnlocker;

// One level set. All of its state lies in its storage and in the remote settings.
class LevelSet final : public ILevelSet {
public:
    LevelSet(LevelSetEvents& events, ILevelSetStatistics& statistics, LevelSetUnlocker& unlocker,
             ILevelSetLevelProvider& levels, data::IConfigProvider<LevelSetsSettings>& settings,
             model::ILevelSerializer& serializer, data::IDatabase& database);

    const std::string& ID() const override;
    // A set that the settings do not name counts as disabled.
    bool IsEnabled() const override { return Settings() && Settings()->Enabled; }
    bool IsUnlocked() const override;
    bool IsCompleted() const override;
    bool IsNew() const override;
    void SetNew(bool isNew) override;

    // Looked up on each call instead of being kept, so a change in the settings shows at once.
    const LevelSetSettings* Settings() const override { return _settings.Get().TryGetSettings(ID()); }
    // The set being const does not protect its parts: callers can change the storage through this
    // reference.
    LevelSetStorage& Storage() const override { return _storage; }
    ILevelSetStatistics& Statistics() const override { return _statistics; }
    LevelSetEvents& Events() const override { return _events; }
    int PointsPerLevel() const override { return Settings() ? Settings()->PointsPerLevel : 0; }
    std::int64_t StartedCount() const override;

    bool HasActiveLevel() const override;
    std::shared_ptr<model::LevelInfo> GetCurrentLevel() override;
    void SaveLevel(const model::LevelInfo* level) override;

private:
    // None of these is owned, so they must all outlive the set.
    LevelSetEvents& _events;
    ILevelSetStatistics& _statistics;
    LevelSetUnlocker& _unlocker;
    ILevelSetLevelProvider& _levels;
    data::IConfigProvider<LevelSetsSettings>& _settings;
    model::ILevelSerializer& _serializer;
    LevelSetStorage& _storage;
};

}  // namespace levelsets
