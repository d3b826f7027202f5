#include "social/friends/screen/FriendsTab.h"

#include <algorithm>

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "sdk/system/SystemActions.h"
#include "social/cloud/FirestoreManager.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/SocialDocumentProvider.h"
#include "social/friends/SocialEvents.h"
#include "social/friends/news/FriendsLeaderboard.h"
#include "social/friends/screen/FriendsList.h"
#include "social/friends/screen/LoadingScope.h"
#include "social/profile/ProfileScreenData.h"
#include "ui/activities/IScreensManager.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace social {

using engine::Task;

void FriendsTab::Open() {
    Tab::Open();
    _friendsList->Init();
    _friendsList->GetNode().SetActive(false);
    _noFriendsView->SetActive(false);
    _shareProfileButton->IsActive = true;
    engine::Owner* opening = &_opening.emplace(*this);
    _friendsList->FriendClicked.Subscribe(opening,
                                          [this](const FriendsListItemModel& row) { OnFriendClicked(row); });
    _shareProfileButton->OnClickEvent.Subscribe(opening, [this] { _opening->Start(ShareProfile()); });
    _leaderboard->Open();
    opening->Start(Load());
}

void FriendsTab::Close() {
    Tab::Close();
    if (_opening) _opening->EndLifetime();
    _friendsList->Clear();
}

Task<> FriendsTab::Load() {
    const LoadingScope loading(*_loadingView);
    // A player whose lists cannot be read may have friends, so he sees only the spinner until they come.
    auto friends = co_await _socialManager->GetFriends();
    while (!friends) {
        co_await engine::Delay(SecondsAfterFailure, {.clock = engine::Clock::Real});
        friends = co_await _socialManager->GetFriends();
    }
    ShowFriends(friends->Accepted);
    const auto& events = _analytics->GetEvent<SocialScreenEvents>();
    _listedIds.empty() ? events.NoFriendsState() : events.CommonState();
    // A friend may come or go while the player looks, such as the one whom he has just invited.
    friends->OnChangeEvent.Subscribe(&*_opening, [this, &accepted = friends->Accepted] {
        if (accepted != _listedIds) ShowFriends(accepted);
    });
    // Friends, and the player on another device, may have won something while the game was away.
    _firestoreManager->ResyncEnded.Subscribe(&*_opening, [this] { ShowFriends(_listedIds); });
}

void FriendsTab::ShowFriends(std::vector<std::string> ids) {
    if (_listing) _listing->EndLifetime();
    _listedIds = std::move(ids);
    _friendsList->GetNode().SetActive(!_listedIds.empty());
    _noFriendsView->SetActive(_listedIds.empty());
    if (!_listedIds.empty()) {
        _listing.emplace(static_cast<engine::Owner&>(*_opening)).Start(LoadUsers(_listedIds));
    } else {
        _friendsList->Clear();
        _leaderboard->Save({});  // otherwise the mark of a friend who has left would stay for ever
    }
}

Task<> FriendsTab::LoadUsers(std::vector<std::string> ids) {
    // To show who has passed whom, all must be there at once.
    const int pageSize = _leaderboard->IsChanged() ? UsersLoadOperationBuilder::NoLimit
                                                   : _friendsList->RowsInViewport() + ItemsLeftToFetchMore;
    UsersLoadOperation load =
        _usersLoader->LoadUsersBySocialIDs(std::move(ids)).WithPageSize(pageSize).OrderByPoints().Build();
    while (true) {
        const std::optional<RemoteUsers> page = co_await LoadPage(load);
        if (!page) {
            co_await engine::Delay(SecondsAfterFailure, {.clock = engine::Clock::Real});
            continue;
        }
        const bool isFirst = page->size() == load.Users().size();
        if (isFirst) {
            // Old rows stay until there are new ones, and until they have slid to their places.
            co_await engine::Until([this] { return _friendsList->IsEnabled(); });
            _friendsList->Clear();
            _currentUserIndex.reset();
        }
        AddUsers(*page, load.IsAllLoaded());
        if (load.IsAllLoaded()) {
            if (isFirst) ShowChanges(*page);
            co_return;
        }
        co_await engine::Until([this] { return _friendsList->RowsBelowViewport() < ItemsLeftToFetchMore; });
    }
}

Task<std::optional<RemoteUsers>> FriendsTab::LoadPage(UsersLoadOperation& load) {
    const LoadingScope loading(*_loadingView);
    co_return co_await load.LoadNextPage();
}

void FriendsTab::AddUsers(const RemoteUsers& users, bool isAllLoaded) {
    std::vector<FriendsListItemModel> rows;
    for (const auto& user : users)
        rows.push_back({user->Profile(*_converter), user->Points(*_converter), user});
    // The cloud puts points that are no number first; here they are 0.
    std::ranges::stable_sort(rows, std::greater(), &FriendsListItemModel::Points);
    if (!_currentUserIndex) AddCurrentUser(rows, isAllLoaded);
    _friendsList->Data.InsertItems(_friendsList->Data.Count(), std::move(rows));
}

// The player stands above friends with as many points. If all friends on this page have more, a later one may
// hold his place.
void FriendsTab::AddCurrentUser(std::vector<FriendsListItemModel>& rows, bool isAllLoaded) {
    const std::int64_t points = _statistics->Get<statistics::IGeneralStatistics>()->Points();
    const auto target = std::ranges::find_if(rows, [&](const auto& row) { return row.Points <= points; });
    if (target == rows.end() && !isAllLoaded) return;
    _currentUserIndex = _friendsList->Data.Count() + static_cast<int>(target - rows.begin());
    rows.insert(target,
                {ProfileData(_profile->Name(), _profile->AvatarID(), _profile->SkinID()), points, nullptr});
}

// `users` must hold all friends.
void FriendsTab::ShowChanges(const RemoteUsers& users) {
    const Leaderboard cached = _leaderboard->GetCached();
    const Leaderboard current = _leaderboard->Save(users);
    _friendsList->AnimateToCurrentPlaces(GetPreviousPlacesFor(cached, current), _currentUserIndex.value());
}

void FriendsTab::OnFriendClicked(const FriendsListItemModel& row) {
    _screensManager->Open<meta::ProfileScreenView>(ProfileScreenData(row.RemoteUser));
}

Task<> FriendsTab::ShareProfile() {
    _analytics->GetEvent<FriendsEvents>().Share();
    _shareProfileButton->IsActive = false;
    const std::string link = co_await GenerateLink();
    _shareProfileButton->IsActive = true;
    if (link.empty()) {
        ui::TellOffline(*_toastsManager);
    } else {
        _system->Share(_shareMessage.Value() + " " + link);
    }
}

Task<std::string> FriendsTab::GenerateLink() {
    const LoadingScope loading(*_sharingView);
    co_return co_await _socialManager->GenerateFriendsLink();
}

}  // namespace social
