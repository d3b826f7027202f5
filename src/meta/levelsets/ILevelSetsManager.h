#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"

namespace model {
class LevelInfo;
}

namespace levelsets {

class ILevelSetStatistics;
class LevelSetEvents;
struct LevelSetSettings;
class LevelSetStorage;

// A pack of levels that are played one after the other.
class ILevelSet {
public:
    virtual ~ILevelSet() = default;

    virtual const std::string& ID() const = 0;
    virtual bool IsEnabled() const = 0;
    virtual bool IsUnlocked() const = 0;
    virtual bool IsCompleted() const = 0;
    // A set is new until the player has seen it on the list.
    virtual bool IsNew() const = 0;
    virtual void SetNew(bool isNew) = 0;

    // Returns null while the remote settings do not name the set.
    virtual const LevelSetSettings* Settings() const = 0;
    virtual LevelSetStorage& Storage() const = 0;
    virtual ILevelSetStatistics& Statistics() const = 0;
    virtual LevelSetEvents& Events() const = 0;
    // Returns what a win is worth, or 0 without settings.
    virtual int PointsPerLevel() const = 0;
    // Counts the won levels and the one in progress.
    virtual std::int64_t StartedCount() const = 0;

    virtual bool HasActiveLevel() const = 0;
    // Returns the level in progress, or else the next one of the path, or null.
    virtual std::shared_ptr<model::LevelInfo> GetCurrentLevel() = 0;
    // A null level deletes the one in progress.
    virtual void SaveLevel(const model::LevelInfo* level) = 0;
};

class ILevelSetsManager {
public:
    virtual ~ILevelSetsManager() = default;

    engine::Event<> NewSetsStateChanged;

    // Returns true if the remote settings switch on the feature and at least one set.
    virtual bool Enabled() const = 0;
    virtual const std::vector<ILevelSet*>& Sets() const = 0;
    // Returns null for an unknown id.
    virtual ILevelSet* FindByID(std::string_view id) = 0;
    virtual bool HasNewSets() const = 0;
    virtual void ClearNewSets() = 0;
};

}  // namespace levelsets
