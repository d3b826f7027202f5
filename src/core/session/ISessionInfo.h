#pragma once

#include <string>

#include "core/session/IVersionInfo.h"
#include "engine/base/DateTime.h"

namespace core {

// What is known about the player's visits. It does not change before the next start.
class ISessionInfo {
public:
    virtual ~ISessionInfo() = default;
    virtual bool IsFirstSession() const = 0;
    virtual bool IsFirstSessionAfterUpdate() const = 0;
    virtual IVersionInfo& VersionInfo() const = 0;
    virtual std::int64_t SessionsCount() const = 0;
    virtual std::int64_t DaysInGame() const = 0;  // the days on which the game was played
    // Returns the time of the player's previous visit.
    virtual engine::DateTime LastSessionTime() const = 0;
    virtual engine::DateTime FirstSessionTime() const = 0;

    // Returns whether this is the first visit after an update from that version. Only its first `parts`
    // numbers count.
    virtual bool IsUpdateFrom(const std::string& version, int parts) const = 0;
    // Returns whether this is the first visit after an update from an earlier version than that one. All
    // numbers count, whatever `parts` is.
    virtual bool IsUpdateFromBefore(const std::string& version, int parts) const = 0;
};

}  // namespace core
