/*
 * Presents the player's own profile by handing each section of the screen to a controller of its
 * own. ProfileScreenView selects this class when it has no user and calls it around each visit,
 * while the sync event calls it in between. Both paths end in UpdateData.
 */
#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "meta/profile/ProfileScreenView.h"

namespace achievements {
class ProfileAchievementTutorialController;
}
namespace social {
class IRemoteStorageSyncEvent;
}

namespace meta {

class ProfileAchievementController;
class ProfileDataController;
class ProfileLevelHistoryController;
class ProfileSignInController;
class ProfileStatisticsController;
class ProfileTrophiesController;

// Shows the player's own profile, and shows it anew when progress comes from the cloud.
class ProfileScreenController final : public IScreenController, public data::IRemoteStorageSyncListener {
public:
    ProfileScreenController(ProfileDataController& data, ProfileSignInController& signIn,
                            ProfileStatisticsController& statistics, ProfileTrophiesController& trophies,
                            ProfileLevelHistoryController& levelHistory,
                            ProfileAchievementController& achievements,
                            achievements::ProfileAchievementTutorialController& tutorial,
                            social::IRemoteStorageSyncEvent& syncEvent)
        : _data(data),
          _signIn(signIn),
          _statistics(statistics),
          _trophies(trophies),
          _levelHistory(levelHistory),
          _achievements(achievements),
          _tutorial(tutorial),
          _syncEvent(syncEvent) {}

    // Subscriptions made for the sections belong to visit and end with it, so they need no
    // counterpart in OnWillHide.
    void OnWillShow(ProfileScreenView& screen, const std::shared_ptr<social::RemoteUser>& user,
                    engine::Owner* visit) override;
    void OnShown() override;
    void OnWillHide() override;
    void OnRemoteStorageSynced() override;

private:
    // Refills the sections without subscribing again, so it may run repeatedly within a visit.
    void UpdateData(ProfileScreenView& screen);

    // Held by reference and not owned, so these objects must outlive the controller.
    ProfileDataController& _data;
    ProfileSignInController& _signIn;
    ProfileStatisticsController& _statistics;
    ProfileTrophiesController& _trophies;
    ProfileLevelHistoryController& _levelHistory;
    ProfileAchievementController& _achievements;
    achievements::ProfileAchievementTutorialController& _tutorial;
    social::IRemoteStorageSyncEvent& _syncEvent;
    // Set in OnWillShow and cleared in OnWillHide; the callbacks test it to learn whether there is
    // a screen to fill.
    engine::Ref<ProfileScreenView> _screen;
};

}  // namespace meta
