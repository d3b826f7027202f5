/*
 * Registers what the profile screen needs, in two steps. First it enters the screen activity and
 * the component classes of its sections, then it binds the controllers and the amount providers
 * that the container passes to their constructors. A new section needs both steps: its view
 * entered and its controller bound.
 */
#include "meta/profile/ProfileScreenInstaller.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/battle/trophies/BattleTrophiesViews.h"
#include "features/collections/achievements/ProfileAchievementTutorialController.h"
#include "features/collections/ranks/RankView.h"
#include "features/collections/trophies/TrophyButtons.h"
#include "features/events/races/screens/StagedRaceTrophyViews.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "meta/profile/ProfileAchievementView.h"
#include "meta/profile/ProfileScreenController.h"
#include "meta/profile/ProfileSectionControllers.h"
#include "meta/profile/ProfileSectionViews.h"
#include "meta/profile/TrophiesAnalyticsController.h"
#include "meta/profile/TrophyAmounts.h"
#include "meta/profile/VisitingProfileScreenController.h"
#include "social/profile/AvatarView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void ProfileScreenInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<ProfileScreenView>();
    engine::EnterClass<ProfileDataView>();
    engine::EnterClass<ProfileSignInView>();
    engine::EnterClass<ProfileTrophiesView>();
    engine::EnterClass<ProfileStatisticsView>();
    engine::EnterClass<ProfileAchievementView>();
    engine::EnterClass<ProfileDeleteFriendView>();
    engine::EnterClass<ProfileNavigationView>();

    // ProfileScreenController takes six of these section controllers by reference. It also takes
    // the tutorial controller and the sync event, which are not bound here and must come from
    // another installer.
    container.Bind<ProfileDataController>();
    container.Bind<ProfileSignInController>();
    container.Bind<ProfileStatisticsController>();
    container.Bind<ProfileLevelHistoryController>();
    container.Bind<ProfileAchievementController>();
    container.Bind<ProfileTrophiesController>();
    container.Bind<ProfileScreenController>();
    container.Bind<VisitingProfileTrophiesController>();
    container.Bind<VisitingProfileScreenController>();

    // ProfileTrophiesController, bound above, takes three of these providers, so a class may be
    // bound before its dependencies. The Player and RemoteUser kinds are separate types, which
    // lets a constructor ask for exactly one.
    container.Bind<PlayerDailyMedalsAmountProvider>();
    container.Bind<RemoteUserDailyMedalsAmountProvider>();
    container.Bind<PlayerPostcardsAmountProvider>();
    container.Bind<RemoteUserPostcardsAmountProvider>();
    container.Bind<PlayerTrophiesAmountProvider>();
    container.Bind<RemoteUserCompetitionTrophiesAmountProvider>();
    // Eager asks for the object to be built without waiting for another class to request it.
    container.Bind<TrophiesAnalyticsController>().Eager();
}

}  // namespace meta
