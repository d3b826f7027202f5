/*
 * Registers the view classes of the friends feature and binds its services in the container.
 * Services are bound under the interfaces by which the rest of the game reaches them, such as
 * loading, deep links, saving and achievements, and also under their own class where AsSelf says
 * so. The order in which they are then built follows from their constructors.
 */
#include "social/friends/SocialInstaller.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/handlers/SocialAchievementHandler.h"
#include "social/account/views/SignInView.h"
#include "social/friends/AddFriendDeepLinkHandler.h"
#include "social/friends/SocialDocumentProvider.h"
#include "social/friends/SocialManager.h"
#include "social/friends/SocialSnapshotProvider.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/news/FriendsLeaderboard.h"
#include "social/friends/news/FriendsListener.h"
#include "social/friends/news/SocialNotificationsManager.h"
#include "social/friends/screen/DeleteFriendDialog.h"
#include "social/friends/screen/FriendsList.h"
#include "social/friends/screen/FriendsTab.h"
#include "social/friends/screen/SocialNavigationButton.h"
#include "social/friends/screen/SocialScreen.h"
#include "social/profile/AvatarView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/MedalView.h"
#include "ui/kit/effects/Highlight.h"
#include "ui/kit/effects/LoadingView.h"

namespace social {

void SocialInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<SocialScreen>();
    ui::EnterActivity<DeleteFriendDialog>();
    engine::EnterClass<NoNetworkView>();
    engine::EnterClass<TabsGroup>();
    engine::EnterClass<TabButton>();
    engine::EnterClass<FriendsTab>();
    engine::EnterClass<FriendsList>();
    engine::EnterClass<FriendsListItemView>();
    engine::EnterClass<SocialNavigationButton>();
    engine::EnterClass<ui::MedalView>();

    // SocialManager does not take the storage as a constructor argument but asks IDatabase for it.
    container.Bind<SocialStorage>().As<data::ISaveSource>();
    container.Bind<UsersLoader>();
    // SocialManager takes this provider by reference, so the provider exists, and has subscribed
    // to sign-in changes, before it.
    container.Bind<SocialDocumentProvider>();
    container.Bind<SocialNotificationsManager>().As<ISocialNotificationsManager, core::IAppLoadedListener>();
    container.Bind<AddFriendDeepLinkHandler>().AsSelf().As<core::IDeepLinkHandler>();
    container.Bind<FriendsLeaderboard>().AsSelf().As<ISocialNotificationProvider>();
    container.Bind<FriendsListener>().As<ISocialNotificationProvider>();
    // The class itself also offers the lists of other players, which ISocialManager does not have.
    container.Bind<SocialManager>().AsSelf().As<ISocialManager, core::IAsyncLoadable>();
    container.Bind<SocialSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
    container.Bind<achievements::SocialAchievementHandler>().As<achievements::IAchievementsHandler>();
}

}  // namespace social
