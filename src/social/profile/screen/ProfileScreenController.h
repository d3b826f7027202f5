/*
 * Declares the controller of the profile screen, which works with a separate controller for each
 * part of the profile, such as statistics or trophies. It is both the screen's controller and a
 * listener for cloud syncs, so its methods are entered from two sides.
 */
#pragma once

#include "social/cloud/IRemoteStorageSyncListener.h"
#include "social/profile/screen/ProfileScreenView.h"

namespace achievements {
class ProfileAchievementTutorialController;
}

namespace social {

// References need no more than these declarations; code that calls the controllers must include
// their headers.
class IRemoteStorageSyncEvent;
class ProfileAchievementController;
class ProfileDataController;
class ProfileLevelHistoryController;
class ProfileSignInController;
class ProfileStatisticsController;
class ProfileTrophiesController;

// Shows the player's own profile, and shows it anew when progress comes from the cloud.
class ProfileScreenController final : public IScreenController, public IRemoteStorageSyncListener {
public:
    // The constructor body is empty and the list just binds references, so listening to the sync
    // event has to start elsewhere.
    ProfileScreenController(ProfileDataController& data, ProfileSignInController& signIn,
                            ProfileStatisticsController& statistics, ProfileTrophiesController& trophies,
                            ProfileLevelHistoryController& levelHistory,
                            ProfileAchievementController& achievements,
                            achievements::ProfileAchievementTutorialController& tutorial,
                            IRemoteStorageSyncEvent& syncEvent)
        : _data(data),
          _signIn(signIn),
          _statistics(statistics),
          _trophies(trophies),
          _levelHistory(levelHistory),
          _achievements(achievements),
          _tutorial(tutorial),
          _syncEvent(syncEvent) {}

    void OnWillShow(ProfileScreenView& screen, const std::shared_ptr<RemoteUser>& user,
                    engine::Owner* visit) override;
    void OnShown() override;
    void OnWillHide() override;
    // No screen is passed here, though UpdateData needs one; _screen is the member that can supply
    // it.
    void OnRemoteStorageSynced() override;

private:
    void UpdateData(ProfileScreenView& screen);

    // These references cannot be bound anew, so the objects behind them must outlive this
    // controller.
    ProfileDataController& _data;
    ProfileSignInController& _signIn;
    ProfileStatisticsController& _statistics;
    ProfileTrophiesController& _trophies;
    ProfileLevelHistoryController& _levelHistory;
    ProfileAchievementController& _achievements;
    achievements::ProfileAchievementTutorialController& _tutorial;
    IRemoteStorageSyncEvent& _syncEvent;
    engine::Ref<ProfileScreenView> _screen;
};

}  // namespace social
