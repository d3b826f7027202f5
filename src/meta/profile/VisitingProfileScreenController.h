/*
 * Fills a profile screen from a `social::RemoteUser` that is handed in with the view when the
 * screen is about to show. `OnWillShow` receives the view, the user and an owner for the visit,
 * and the private steps below each take one part of the view or the whole of it. The trophies are
 * left to a separate controller, which has its own `Init` and `Dispose`, and hiding the screen
 * disposes it. Both controllers keep references to their collaborators and own none of them, so
 * those must outlive the controllers.
 */
#pragma once

#include "features/events/races/record/StagedRaceTrophies.h"
#include "meta/profile/ProfileScreenView.h"

namespace analytics {
class AnalyticEvents;
}
namespace battle {
class RemoteUserBattleTrophyAmountProvider;
}
namespace data {
class ILevelsHistoryService;
}
namespace levelsets {
class LevelSetsConfig;
}
namespace social {
class ISocialManager;
}
namespace ui {
class IDialogsManager;
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace meta {

class RemoteUserDailyMedalsAmountProvider;
class RemoteUserCompetitionTrophiesAmountProvider;
class RemoteUserPostcardsAmountProvider;

// Counts the trophies in a visited player's cloud save.
class VisitingProfileTrophiesController {
public:
    // Puts the race into the type of a constructor parameter, so that the climb and dive providers
    // can't be swapped unnoticed by whoever passes them, as long as `OfRace` yields a different
    // type for each race.
    template <class Race>
    using RaceAmounts = races::OfRace<races::RemoteUserStagedRaceTrophyAmountProvider, Race>;

    VisitingProfileTrophiesController(RemoteUserDailyMedalsAmountProvider& daily,
                                      RaceAmounts<races::ClimbRace>& climbRace,
                                      RaceAmounts<races::DiveRace>& diveRace,
                                      RemoteUserPostcardsAmountProvider& postcards,
                                      battle::RemoteUserBattleTrophyAmountProvider& battle,
                                      RemoteUserCompetitionTrophiesAmountProvider& competitions)
        : _daily(daily),
          _climbRace(climbRace),
          _diveRace(diveRace),
          _postcards(postcards),
          _battle(battle),
          _competitions(competitions) {}

    // Pairs with `Dispose`, which the screen controller calls from `OnWillHide`.
    void Init(ProfileTrophiesView& view, const social::RemoteUser& user);
    void Dispose();

private:
    RemoteUserDailyMedalsAmountProvider& _daily;
    // Both race fields have the same plain type, so from here on only their names tell climb from
    // dive. Mixing them up would still compile.
    races::RemoteUserStagedRaceTrophyAmountProvider& _climbRace;
    races::RemoteUserStagedRaceTrophyAmountProvider& _diveRace;
    RemoteUserPostcardsAmountProvider& _postcards;
    battle::RemoteUserBattleTrophyAmountProvider& _battle;
    RemoteUserCompetitionTrophiesAmountProvider& _competitions;
};

// Shows a friend as his cloud save was when the visit began. All that can be pressed is the way back and the
// end of the friendship.
class VisitingProfileScreenController final : public IScreenController, public engine::Owner {
public:
    VisitingProfileScreenController(const data::SnapshotConverter& converter,
                                    const levelsets::LevelSetsConfig& levelSets,
                                    data::ILevelsHistoryService& history,
                                    VisitingProfileTrophiesController& trophies,
                                    social::ISocialManager& socialManager,
                                    ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
                                    ui::IToastsManager& toastsManager, analytics::AnalyticEvents& analytics)
        : _converter(converter),
          _levelSets(levelSets),
          _history(history),
          _trophies(trophies),
          _socialManager(socialManager),
          _dialogsManager(dialogsManager),
          _screensManager(screensManager),
          _toastsManager(toastsManager),
          _analytics(analytics) {}

    // The user comes as a shared pointer, but the steps that only show data take a plain
    // reference. `OfferDeletion` takes the pointer itself, so that it can keep the user alive
    // after this call has returned.
    void OnWillShow(ProfileScreenView& screen, const std::shared_ptr<social::RemoteUser>& user,
                    engine::Owner* visit) override;
    void OnWillHide() override { _trophies.Dispose(); }

private:
    // The three steps that show data are const: they write to the view they are given and leave
    // the controller's own members as they are.
    void ShowCard(ProfileDataView& view, const social::RemoteUser& user) const;
    void ShowLevels(ProfileScreenView& screen, const social::RemoteUser& user) const;
    void ShowAchievements(ProfileAchievementView& view, const social::RemoteUser& user) const;
    void OfferDeletion(ProfileDeleteFriendView& view, const std::shared_ptr<social::RemoteUser>& user,
                       engine::Owner* visit);
    // Takes the ID by value, so that a coroutine body has its own copy and does not depend on the
    // caller's string after it has been suspended.
    engine::Task<> DeleteFriend(std::string socialID);
    void OfferWayBack(ProfileNavigationView& view, engine::Owner* visit);

    const data::SnapshotConverter& _converter;
    const levelsets::LevelSetsConfig& _levelSets;
    data::ILevelsHistoryService& _history;
    VisitingProfileTrophiesController& _trophies;
    social::ISocialManager& _socialManager;
    ui::IDialogsManager& _dialogsManager;
    ui::IScreensManager& _screensManager;
    ui::IToastsManager& _toastsManager;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace meta
