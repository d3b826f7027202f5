/*
 * Records a visit on construction and then follows the clock each minute to notice a new day. The
 * previous visit and version are copied to members, since the stored last session moves on with
 * time.
 */
#include "core/session/SessionInfo.h"

#include "core/time/TimeProvider.h"
#include "core/utils/VersionsComparer.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"

namespace core {

using namespace engine;

SessionInfo::SessionInfo(data::IDatabase& database, IVersionInfo& versionInfo, ITimeProvider& timeProvider)
    : _storage(database.Get<statistics::StatisticsStorage>()), _versionInfo(versionInfo) {
    const auto& general = database.Get<data::GenericStorage>();
    const DateTime now = timeProvider.Now();
    if (!_storage.FirstSession.HasValue()) _storage.FirstSession.SetValue(now);
    if (!_storage.LastSession.HasValue()) _storage.LastSession.SetValue(now);
    _storage.SessionsCount.SetValue(_storage.SessionsCount + 1);
    _isFirstSession = _storage.SessionsCount == 1;

    // Has to be read before the next line replaces it with the present time.
    _lastSessionTime = _storage.LastSession;
    _storage.LastSession.SetValue(now);
    if (!_storage.DaysInGame.HasValue()) {
        // The very first visit gives 0 + 1 = 1. The update below then adds nothing, because both
        // of its times are equal.
        _storage.DaysInGame.SetValue((now - _storage.FirstSession).Days() + 1);
    }
    timeProvider.MinutePassed.Subscribe(
        this, [this, &timeProvider] { UpdateDaysInGame(_storage.LastSession, timeProvider.Now()); });
    UpdateDaysInGame(_lastSessionTime, now);

    _lastVersion = general.LastVersion;
    // A first visit never counts as an update, whatever the stored versions are.
    _isFirstSessionAfterUpdate =
        !_isFirstSession && VersionsComparer::IsSmaller(_lastVersion, general.CurrentVersion.Value());
}

// Adds one day per change of date, however long the gap: 23:59 to 00:00 adds one, and so does an
// absence of three days. A clock that stands still or goes back adds none.
void SessionInfo::UpdateDaysInGame(DateTime previous, DateTime current) {
    if (current <= previous) return;
    // The next minute compares with this time; otherwise one midnight would be counted again and
    // again.
    _storage.LastSession.SetValue(current);
    if (current.Date() != previous.Date()) _storage.DaysInGame.SetValue(_storage.DaysInGame + 1);
}

std::int64_t SessionInfo::SessionsCount() const {
    return _storage.SessionsCount;
}

std::int64_t SessionInfo::DaysInGame() const {
    return _storage.DaysInGame;
}

DateTime SessionInfo::FirstSessionTime() const {
    return _storage.FirstSession;
}

bool SessionInfo::IsUpdateFrom(const std::string& version, int parts) const {
    return _isFirstSessionAfterUpdate && VersionsComparer::IsSameVersion(_lastVersion, version, parts);
}

bool SessionInfo::IsUpdateFromBefore(const std::string& version, int) const {
    return _isFirstSessionAfterUpdate && VersionsComparer::IsSmaller(_lastVersion, version);
}

}  // namespace core
