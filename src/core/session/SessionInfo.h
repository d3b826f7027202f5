/*
 * Answers from two sources: facts fixed at construction, such as the previous visit, and counters
 * read from the storage at each call. The number of days can therefore rise while the game runs.
 */
#pragma once

#include "core/session/ISessionInfo.h"
#include "engine/base/Owner.h"

namespace data {
class IDatabase;
}
namespace statistics {
class StatisticsStorage;
}

namespace core {

class ITimeProvider;

class SessionInfo final : public ISessionInfo, public engine::Owner {
public:
    // Creating the object counts as a visit and raises the stored number of sessions, so it should
    // happen once per start.
    SessionInfo(data::IDatabase& database, IVersionInfo& versionInfo, ITimeProvider& timeProvider);

    bool IsFirstSession() const override { return _isFirstSession; }
    bool IsFirstSessionAfterUpdate() const override { return _isFirstSessionAfterUpdate; }
    IVersionInfo& VersionInfo() const override { return _versionInfo; }
    std::int64_t SessionsCount() const override;
    std::int64_t DaysInGame() const override;
    engine::DateTime LastSessionTime() const override { return _lastSessionTime; }
    engine::DateTime FirstSessionTime() const override;
    bool IsUpdateFrom(const std::string& version, int parts) const override;
    bool IsUpdateFromBefore(const std::string& version, int parts) const override;

private:
    // Counts a new day, also when it begins while the player is here.
    void UpdateDaysInGame(engine::DateTime previous, engine::DateTime current);

    statistics::StatisticsStorage& _storage;
    IVersionInfo& _versionInfo;
    std::string _lastVersion;  // of the previous launch
    // The stored time before this visit replaced it, or the time of this start if none was stored.
    engine::DateTime _lastSessionTime;
    bool _isFirstSession = false;
    // While this is false, both questions about updates from a version give false.
    bool _isFirstSessionAfterUpdate = false;
};

}  // namespace core
