/*
 * Follows the player's friends document and works out what changed by comparing its lists with a
 * copy stored on the device. Each change event runs the same steps: read the old copy, store the
 * new one, send analytics for friends gained and lost, then announce new requests. The copy
 * outlasts a restart, so changes made while the game was closed are noticed as well.
 */
#include "social/friends/news/FriendsListener.h"

#include <algorithm>
#include <set>

#include "engine/base/Guarded.h"
#include "social/friends/SocialDocumentProvider.h"
#include "social/friends/SocialEvents.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/news/StoredRecord.h"

namespace social {

namespace {

struct FriendsDocumentCache {
    std::vector<std::string> Sent;
    std::vector<std::string> Received;
    std::vector<std::string> Accepted;

    // The stored lists are found by these names. Under another name a list stored earlier would be
    // missed, and its codes would all count as new.
    static void Fields(auto& f) {
        f("_sent", &FriendsDocumentCache::Sent);
        f("_received", &FriendsDocumentCache::Received);
        f("_accepted", &FriendsDocumentCache::Accepted);
    }
};

// Counts each occurrence, so {A, B, B} against {A} gives 2. The set only views the strings in
// `others`, which outlive it.
std::ptrdiff_t CountNotIn(const std::vector<std::string>& codes, const std::vector<std::string>& others) {
    const std::set<std::string_view> known(others.begin(), others.end());
    return std::ranges::count_if(codes, [&](const std::string& code) { return !known.contains(code); });
}

}  // namespace

FriendsListener::FriendsListener(SocialDocumentProvider& documents, analytics::AnalyticEvents& analytics,
                                 data::IDatabase& database)
    : _documents(documents), _analytics(analytics), _storage(database.Get<SocialStorage>()) {}

// The lists may still be empty. They are compared as soon as the cloud has sent them.
void FriendsListener::Enable() {
    // Ends an earlier subscription first, so that enabling twice does not report each change
    // twice.
    StopListening();
    _friends = _documents.GetFriends();
    if (!_friends) return;
    _friends->OnChangeEvent.Subscribe(&_listening.emplace(*this), [this] { OnFriendsDocumentChanged(); });
    OnFriendsDocumentChanged();
}

void FriendsListener::Disable() {
    // Listening ends before the values are deleted, or a late change could store the old account's
    // lists again.
    StopListening();
    _requiresAttention = false;
    _storage.FriendsDocumentCache.DeleteValue();
    _storage.ShowNewFriendRequestMessage.DeleteValue();
}

void FriendsListener::StopListening() {
    if (_listening) _listening->EndLifetime();
    _friends = nullptr;
}

void FriendsListener::OnFriendsDocumentChanged() {
    // Lists that have not arrived look empty, and comparing them would report every known friend
    // as deleted.
    if (!_friends->Loaded) return;
    const FriendsDocumentCache now{_friends->Sent, _friends->Received, _friends->Accepted};
    _analytics.GetEvent<FriendsCountUserProperty>().Send(static_cast<int>(now.Accepted.size()));
    const auto before = ReadStoredRecord<FriendsDocumentCache>(_storage.FriendsDocumentCache);
    _storage.FriendsDocumentCache.SetValue(engine::RecordToJson(now));

    const auto& events = _analytics.GetEvent<FriendsEvents>();
    // One event goes out per friend: from {A, B} to {B, C, D} it is two added and one deleted.
    for (auto added = CountNotIn(now.Accepted, before.Accepted); added > 0; --added) events.FriendAdded();
    for (auto gone = CountNotIn(before.Accepted, now.Accepted); gone > 0; --gone) events.FriendDeleted();

    // This is set first, since the listeners that hear of the request read it.
    _requiresAttention = !now.Received.empty();
    // A request seen before keeps the mark but is not announced again.
    if (CountNotIn(now.Received, before.Received) == 0) return;
    _storage.ShowNewFriendRequestMessage.SetValue(true);
    NotificationReceived.RaiseAll(*GetNotification());
}

std::optional<SocialNotification> FriendsListener::GetNotification() {
    if (!_storage.ShowNewFriendRequestMessage) return std::nullopt;
    // Showing the message does not remove the mark, which stays until a change leaves no received
    // requests.
    return SocialNotification{"social.notifications.new_friend_request", engine::Guarded(this, [this] {
                                  _storage.ShowNewFriendRequestMessage.SetValue(false);
                              })};
}

}  // namespace social
