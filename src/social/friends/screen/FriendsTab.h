/*
 * Loads the friends' IDs when the tab opens, then their profiles page by page, and puts the
 * player's row where his points belong. Open starts Load, which passes the accepted IDs to
 * ShowFriends, and that starts LoadUsers afresh for each new listing. These tasks run under the
 * two owners kept here, so closing the tab or starting another listing ends the earlier work.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/SubOwner.h"
#include "social/friends/UsersLoader.h"
#include "social/friends/screen/TabsGroup.h"
#include "ui/localization/LocalizedString.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class SnapshotConverter;
}
namespace sdk {
class ISystemActions;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IScreensManager;
class IToastsManager;
class LoadingView;
}  // namespace ui

namespace social {

class FirestoreManager;
class FriendsLeaderboard;
class FriendsList;
struct FriendsListItemModel;
class IProfile;
class ISocialManager;

// Fills the list with the player and his friends, the most points first and page by page as it scrolls. It
// also sends invitations.
class FriendsTab final : public Tab {
public:
    // Used twice: with 7 rows in the viewport a page holds 10, and the next one is loaded once
    // fewer than 3 rows are left below.
    static constexpr int ItemsLeftToFetchMore = 3;
    // Tries go on at this interval until one succeeds or the owner ends.
    static constexpr double SecondsAfterFailure = 5;

    static void Fields(auto& f) {
        Tab::Fields(f);
        f("_friendsList", &FriendsTab::_friendsList);
        f("_noFriendsView", &FriendsTab::_noFriendsView);
        f("_shareProfileButton", &FriendsTab::_shareProfileButton);
        f("_shareMessage", &FriendsTab::_shareMessage);
        f("_loadingView", &FriendsTab::_loadingView);
        f("_sharingView", &FriendsTab::_sharingView);
        f.Inject(&FriendsTab::_socialManager, &FriendsTab::_screensManager, &FriendsTab::_usersLoader,
                 &FriendsTab::_converter, &FriendsTab::_statistics, &FriendsTab::_leaderboard,
                 &FriendsTab::_profile, &FriendsTab::_analytics, &FriendsTab::_system,
                 &FriendsTab::_toastsManager, &FriendsTab::_firestoreManager);
    }

    void Open() override;
    void Close() override;

private:
    engine::Task<> Load();
    // Needs a living `_opening`. Takes a copy because it is also called with `_listedIds`, which
    // it then overwrites.
    void ShowFriends(std::vector<std::string> ids);
    engine::Task<> LoadUsers(std::vector<std::string> ids);
    // Empty after a failure, and LoadUsers then waits and calls it again.
    engine::Task<std::optional<RemoteUsers>> LoadPage(UsersLoadOperation& load);
    void AddUsers(const RemoteUsers& users, bool isAllLoaded);
    // With 50 points and rows of 80, 50 and 30, the player is inserted at index 1.
    void AddCurrentUser(std::vector<FriendsListItemModel>& rows, bool isAllLoaded);
    // `_currentUserIndex` is set by then, since AddUsers places the player at the latest when all
    // are loaded.
    void ShowChanges(const RemoteUsers& users);
    void OnFriendClicked(const FriendsListItemModel& row);
    engine::Task<> ShareProfile();
    engine::Task<std::string> GenerateLink();

    engine::Ref<FriendsList> _friendsList;
    engine::Ref<engine::Node> _noFriendsView;
    engine::Ref<ui::BaseButton> _shareProfileButton;
    ui::LocalizedString _shareMessage;
    engine::Ref<ui::LoadingView> _loadingView;
    engine::Ref<ui::LoadingView> _sharingView;  // turns on the share button
    ISocialManager* _socialManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    const UsersLoader* _usersLoader = nullptr;
    const data::SnapshotConverter* _converter = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    FriendsLeaderboard* _leaderboard = nullptr;
    const IProfile* _profile = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    sdk::ISystemActions* _system = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    FirestoreManager* _firestoreManager = nullptr;

    std::optional<engine::SubOwner> _opening;
    std::optional<engine::SubOwner> _listing;  // loads the pages of `_listedIds`
    // Compared with the accepted IDs, so that a change which leaves them equal reloads nothing.
    std::vector<std::string> _listedIds;
    std::optional<int> _currentUserIndex;  // absent until the page with the player's place has come
};

}  // namespace social
