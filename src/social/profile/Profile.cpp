/*
 * Keeps the player's name, avatar and skin in the storage, and passes each write made through the
 * profile through one filter that drops blank and unchanged texts. Analytics listen to the stored
 * values themselves, so a value that other code writes to the storage is reported too, though the
 * profile's own event is not raised for it.
 */
#include "social/profile/Profile.h"

#include "engine/base/DateTime.h"
#include "engine/base/Text.h"
#include "services/analytics/IAppsflyerManager.h"
#include "social/profile/ProfileEvents.h"
#include "social/profile/ProfileStorage.h"

namespace social {

namespace {

template <class Event>
void ReportChanges(engine::Owner* owner, data::IValueContainer<std::string>& value,
                   analytics::AnalyticEvents& analytics) {
    value.Changed.Subscribe(owner, [&analytics](const std::string& before, const std::string& now) {
        if (now != before) analytics.GetEvent<Event>().Send(now);
    });
}

// Trimming serves the blank test alone; a text is stored with its outer spaces. With "Ann" stored,
// "  " and "Ann" give false, while "Ann " is stored and gives true.
bool StoreIfNew(data::IValueContainer<std::string>& value, std::string_view text) {
    if (engine::Trim(text).empty() || text == value.Value()) return false;
    value.SetValue(std::string(text));
    return true;
}

}  // namespace

Profile::Profile(data::IDatabase& database, analytics::IAppsflyerManager& attribution,
                 analytics::AnalyticEvents& analytics)
    : _storage(database.Get<ProfileStorage>()), _attribution(attribution) {
    ReportChanges<ChangeNameEvent>(this, _storage.Name, analytics);
    ReportChanges<ChangeAvatarEvent>(this, _storage.AvatarID, analytics);
    ReportChanges<ChangeSkinEvent>(this, _storage.SkinID, analytics);
}

std::string Profile::ID() const {
    return _attribution.AppsFlyerId();
}

std::string Profile::Name() const {
    return _storage.Name;
}

std::string Profile::AvatarID() const {
    return _storage.AvatarID;
}

std::string Profile::SkinID() const {
    return _storage.SkinID;
}

bool Profile::Update(std::string_view name, std::string_view avatarId, std::string_view skinId) {
    bool isChanged = StoreIfNew(_storage.Name, name);
    // Unlike `||`, `|=` always runs its right side, so a new name does not keep the other two from
    // being stored.
    isChanged |= StoreIfNew(_storage.AvatarID, avatarId);
    isChanged |= StoreIfNew(_storage.SkinID, skinId);
    if (isChanged) Changed.RaiseAll();
    return isChanged;
}

bool Profile::Choose(std::string_view name, std::string_view avatarId, std::string_view skinId) {
    const bool isChanged = Update(name, avatarId, skinId);
    // Choosing what is already held leaves the time alone, so it does not count as a newer choice
    // in a sync.
    if (isChanged) _storage.ChosenAt.SetValue(engine::DateTime::UtcNow().ToUnixMilliseconds());
    return isChanged;
}

}  // namespace social
