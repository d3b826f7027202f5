/*
 * Runs a loop that compares the friends' points with the player's and raises a notification when a
 * friend has gone past him. Its state lives in three stored values: the last board, a flag that is
 * false while a change waits, and a flag for a message not yet shown. A check either replaces the
 * stored board or, on a change, leaves it and sets both flags; checks then pause until Save stores
 * a new board or the change is forgotten.
 */
#include "social/friends/news/FriendsLeaderboard.h"

#include <algorithm>
#include <cmath>

#include "core/time/TimeProvider.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Guarded.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/SocialDocumentProvider.h"
#include "social/friends/SocialEvents.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/news/StoredRecord.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"

namespace meta {
class MainScreenView;
}

namespace social {

using engine::Task;

FriendsLeaderboard::FriendsLeaderboard(ISocialManager& socialManager,
                                       statistics::IStatisticsManager& statistics,
                                       const UsersLoader& usersLoader,
                                       const data::SnapshotConverter& converter,
                                       analytics::AnalyticEvents& analytics,
                                       const ui::IScreensManager& screensManager, data::IDatabase& database)
    : _socialManager(socialManager),
      _statistics(statistics),
      _usersLoader(usersLoader),
      _converter(converter),
      _analytics(analytics),
      _screensManager(screensManager),
      _storage(database.Get<SocialStorage>()) {}

void FriendsLeaderboard::Enable() {
    // A second call while the loop still runs does nothing, so two loops never check side by side.
    if (!_checking || _checking->HasEnded()) _checking.emplace(*this).Start(ListenToScoreChange());
}

void FriendsLeaderboard::Disable() {
    if (_checking) _checking->EndLifetime();
    _storage.FriendsLeaderboards.DeleteValue();
    ForgetChange();
}

void FriendsLeaderboard::ForgetChange() {
    _storage.UpdateLeaderboard.DeleteValue();
    _storage.ShowFriendsOrderChangedMessage.DeleteValue();
}

Task<> FriendsLeaderboard::ListenToScoreChange() {
    std::optional<engine::DateTime> lastCheck;
    // Each continue below leads to the one-second delay, so the conditions are looked at about
    // once a second, while the cloud is asked far less often.
    for (co_await engine::NextFrame();; co_await engine::Delay(1, {.clock = engine::Clock::Real})) {
        // Once the message has been shown its flag is false, so leaving the screen no longer drops
        // the change.
        if (!IsOnMainScreen()) {
            // The player left before he was told, and the next puzzle may win the place back.
            if (_storage.ShowFriendsOrderChangedMessage) ForgetChange();
            continue;
        }
        const engine::DateTime now = core::TimeProvider::Now();
        // A clock that was set back must not put the checks off.
        if (lastCheck && std::abs((now - *lastCheck).TotalSeconds()) < SecondsBetweenChecks) continue;
        if (!_socialManager.Enabled() || IsChanged()) continue;
        // Set before the wait for the cloud, so a failed check counts too and is not repeated
        // every second. Passes skipped above do not count, so a due check starts soon after the
        // conditions allow it.
        lastCheck = now;
        if (!co_await UpdateLeaderboard()) continue;
        // GetNotification returns nothing unless this flag is set, so it must come before the
        // result is dereferenced below.
        _storage.ShowFriendsOrderChangedMessage.SetValue(true);
        _storage.UpdateLeaderboard.SetValue(false);
        NotificationReceived.RaiseAll(*GetNotification());
    }
}

bool FriendsLeaderboard::IsOnMainScreen() const {
    const ui::IScreen* screen = _screensManager.CurrentScreen();
    return screen && ui::ActivityType::Of<meta::MainScreenView>().IsInstance(*screen);
}

// Returns whether a friend has passed the player.
Task<bool> FriendsLeaderboard::UpdateLeaderboard() {
    const std::optional<Leaderboard> current = co_await GetLeaderboard();
    if (!current) co_return false;
    // With the player at 100 points, a friend stored at 90 and now at 120 is a change. If the
    // stored board has no friends, nobody can have passed, so a first check only stores the
    // current board.
    if (!GetAllChanged(GetCached(), *current).empty()) co_return true;
    _storage.FriendsLeaderboards.SetValue(engine::RecordToJson(*current));
    co_return false;
}

// Returns nothing without friends, and when the cloud fails.
Task<std::optional<Leaderboard>> FriendsLeaderboard::GetLeaderboard() {
    const auto friends = co_await _socialManager.GetFriends();
    if (!friends) co_return std::nullopt;
    UsersLoadOperation load = _usersLoader.LoadUsersBySocialIDs(friends->Accepted).OrderByPoints().Build();
    const std::optional<RemoteUsers> users = co_await load.LoadNextPage();
    if (!users) co_return std::nullopt;
    co_return CreateLeaderboard(*users);
}

// The comparisons of boards stop at the first friend who is not ahead, so the entries must go down
// in points. Friends with equal points keep the order in which they came.
Leaderboard FriendsLeaderboard::CreateLeaderboard(const RemoteUsers& users) const {
    Leaderboard board{.PlayerPoints = _statistics.Get<statistics::IGeneralStatistics>()->Points()};
    for (const auto& user : users) board.Entries.push_back({user->SocialID, user->Points(_converter)});
    // The cloud puts points that are no number first; here they are 0.
    std::ranges::stable_sort(board.Entries, std::greater(), &Leaderboard::Entry::Points);
    return board;
}

std::optional<SocialNotification> FriendsLeaderboard::GetNotification() {
    if (!_storage.ShowFriendsOrderChangedMessage) return std::nullopt;
    return SocialNotification{"social.notifications.leaderboard_place_changed",
                              engine::Guarded(this, [this] { OnNotificationShown(); })};
}

void FriendsLeaderboard::OnNotificationShown() {
    // Only the message is done with. IsChanged stays true, so the mark remains and no new check
    // starts until Save or Disable.
    _storage.ShowFriendsOrderChangedMessage.SetValue(false);
    _analytics.GetEvent<SocialMessagesEvents>().LeaderboardChanged();
}

void FriendsLeaderboard::Open() {
    _storage.ShowFriendsOrderChangedMessage.SetValue(false);
}

bool FriendsLeaderboard::IsChanged() const {
    return !_storage.UpdateLeaderboard;
}

Leaderboard FriendsLeaderboard::GetCached() const {
    return ReadStoredRecord<Leaderboard>(_storage.FriendsLeaderboards);
}

Leaderboard FriendsLeaderboard::Save(const RemoteUsers& users) {
    Leaderboard board = CreateLeaderboard(users);
    // This replaces the board that GetPreviousPlacesFor compares with, so a caller who wants the
    // old places must take GetCached first.
    _storage.FriendsLeaderboards.SetValue(engine::RecordToJson(board));
    _storage.UpdateLeaderboard.SetValue(true);
    return board;
}

}  // namespace social
