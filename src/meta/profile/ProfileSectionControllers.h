/*
 * Connects the sections of the player's own profile with the services behind them. A controller
 * keeps nothing but references from its constructor, so the services must outlive it. The view
 * comes in with the call instead of being a field, and an owner for the visit comes with it where
 * `Init` takes one. The trophy section differs: its two methods are plain forwards to the view,
 * and the controller holds a set of count providers for them.
 */
#pragma once

#include "engine/base/Owner.h"
#include "features/events/races/record/StagedRaceTrophies.h"
#include "meta/profile/ProfileTrophiesView.h"

namespace achievements {
class AchievementView;
class IAchievementsManager;
class IFavoriteAchievementsService;
}  // namespace achievements
namespace analytics {
class AnalyticEvents;
}
namespace battle {
class PlayerBattleTrophyAmountProvider;
}
namespace data {
class IDatabase;
class ILevelsHistoryService;
}  // namespace data
namespace social {
class IAuthenticationManager;
class IProfile;
}  // namespace social
namespace statistics {
class IStatisticsManager;
}
namespace streaks {
class IStreakService;
}
namespace ui {
class IDialogsManager;
class IScreensManager;
}  // namespace ui

// Each of these controllers fills one section of the player's own profile. `Init` makes the section work for
// as long as `visit` lives, and `UpdateData` shows how things stand.
namespace meta {

class LevelsHistoryProfileStatisticsView;
class PlayerDailyMedalsAmountProvider;
class PlayerPostcardsAmountProvider;
class PlayerTrophiesAmountProvider;
class ProfileAchievementView;
class ProfileDataView;
class ProfileSignInView;
class ProfileStatisticsView;

// The card it fills takes points, profile, first day and streak length together in one
// `ProfileDataView::Content`.
class ProfileDataController {
public:
    ProfileDataController(social::IProfile& profile, statistics::IStatisticsManager& statistics,
                          data::IDatabase& database, const streaks::IStreakService& streakService,
                          ui::IDialogsManager& dialogsManager)
        : _profile(profile),
          _statistics(statistics),
          _database(database),
          _streakService(streakService),
          _dialogsManager(dialogsManager) {}

    void Init(ProfileDataView& view, engine::Owner* visit);
    void UpdateData(ProfileDataView& view) const;

private:
    social::IProfile& _profile;
    statistics::IStatisticsManager& _statistics;
    data::IDatabase& _database;
    const streaks::IStreakService& _streakService;
    ui::IDialogsManager& _dialogsManager;
};

// Its view depends on two facts, whether signing in is available and whether the player has done
// it. The section shows if the first holds without the second.
class ProfileSignInController {
public:
    ProfileSignInController(social::IAuthenticationManager& authentication,
                            ui::IDialogsManager& dialogsManager)
        : _authentication(authentication), _dialogsManager(dialogsManager) {}

    void Init(ProfileSignInView& view, engine::Owner* visit);
    void UpdateData(ProfileSignInView& view) const;

private:
    social::IAuthenticationManager& _authentication;
    ui::IDialogsManager& _dialogsManager;
};

class ProfileStatisticsController {
public:
    ProfileStatisticsController(statistics::IStatisticsManager& statistics,
                                ui::IScreensManager& screensManager)
        : _statistics(statistics), _screensManager(screensManager) {}

    void Init(ProfileStatisticsView& view, engine::Owner* visit);
    void UpdateData(ProfileStatisticsView& view) const;

private:
    statistics::IStatisticsManager& _statistics;
    ui::IScreensManager& _screensManager;
};

// Has no `Init` and takes no `visit`, so through this class the section changes just when
// `UpdateData` is called.
class ProfileLevelHistoryController {
public:
    explicit ProfileLevelHistoryController(data::ILevelsHistoryService& history) : _history(history) {}

    void UpdateData(LevelsHistoryProfileStatisticsView& view) const;

private:
    data::ILevelsHistoryService& _history;
};

class ProfileTrophiesController {
public:
    // Defined out of line because binding the providers to the interfaces in
    // `ProfileTrophyAmounts` needs their full definitions. The race is part of the parameter type
    // here, while the two race fields of the struct share one type.
    ProfileTrophiesController(
        const PlayerDailyMedalsAmountProvider& daily,
        const races::OfRace<races::StagedRaceTrophyProvider, races::ClimbRace>& climbRace,
        const races::OfRace<races::StagedRaceTrophyProvider, races::DiveRace>& diveRace,
        const PlayerPostcardsAmountProvider& postcards,
        const battle::PlayerBattleTrophyAmountProvider& battle,
        const PlayerTrophiesAmountProvider& competitions);

    // Needs no `visit`, as nothing is subscribed. A visited profile passes false to the same
    // method of the view.
    void Init(ProfileTrophiesView& view) const { view.SetButtonsActivity(true); }
    // Hands over the same providers at each call, so the choice between the buttons and the empty
    // view is made anew from their current counts.
    void UpdateData(ProfileTrophiesView& view) const { view.Init(_amounts); }

private:
    // A struct of references: it copies no counts, and the six providers must live as long as the
    // controller.
    ProfileTrophyAmounts _amounts;
};

// A tap on a slot lets the player choose what it shows.
class ProfileAchievementController {
public:
    ProfileAchievementController(ui::IScreensManager& screensManager, ui::IDialogsManager& dialogsManager,
                                 const achievements::IAchievementsManager& manager,
                                 analytics::AnalyticEvents& analytics,
                                 achievements::IFavoriteAchievementsService& favorites)
        : _screensManager(screensManager),
          _dialogsManager(dialogsManager),
          _manager(manager),
          _analytics(analytics),
          _favorites(favorites) {}

    void Init(ProfileAchievementView& view, engine::Owner* visit);
    void UpdateData(ProfileAchievementView& view) const;

private:
    // Gets the tapped slot besides the whole view, since the view holds several slots.
    void Edit(ProfileAchievementView& view, achievements::AchievementView& slot, engine::Owner* visit);
    // Takes the view as const, so saving can read the slots but not rearrange them.
    void SaveShowcase(const ProfileAchievementView& view);
    void UpdateNotification(ProfileAchievementView& view) const;

    ui::IScreensManager& _screensManager;
    ui::IDialogsManager& _dialogsManager;
    // Achievements are just read through this const reference. The favorites service below is the
    // one that can be changed from here.
    const achievements::IAchievementsManager& _manager;
    analytics::AnalyticEvents& _analytics;
    achievements::IFavoriteAchievementsService& _favorites;
};

}  // namespace meta
