/*
 * Fills the shared profile screen for another player. `OnWillShow` takes the sections in turn,
 * converts the user's snapshot into the values their views expect and switches off what belongs to
 * the own profile, such as editing, signing in and the bottom bar. Instead it offers to end the
 * friendship and a way back to the social screen. Click handlers are subscribed with the visit as
 * owner, while the trophy counts stay in member providers until `Dispose`.
 */
#include "meta/profile/VisitingProfileScreenController.h"

#include <ranges>

#include "core/time/TimeProvider.h"
#include "data/levels/ILevelsHistoryService.h"
#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/base/Numbers.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/collections/achievements/AchievementsSnapshot.h"
#include "features/collections/achievements/views/AchievementIconViews.h"
#include "features/collections/streaks/record/StreakSnapshotProvider.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "meta/profile/ProfileAchievementView.h"
#include "meta/profile/ProfileSectionViews.h"
#include "meta/profile/ProfileTrophiesView.h"
#include "meta/profile/TrophyAmounts.h"
#include "meta/profile/VisitedLevels.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/SocialEvents.h"
#include "social/friends/screen/DeleteFriendDialog.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/toasts/InfoToasts.h"

namespace social {
class SocialScreen;
}

namespace meta {

namespace {

// How long the player waits for an answer before he is told that he is offline.
constexpr double SecondsToDeleteAFriend = 10;

}  // namespace

// The providers must be filled before the view is, because `view.Init` asks them at once whether
// there are trophies. The struct passed there is a temporary, but it refers to members of this
// controller.
void VisitingProfileTrophiesController::Init(ProfileTrophiesView& view, const social::RemoteUser& user) {
    _daily.Init(user);
    _climbRace.Init(user.Snapshot);
    _diveRace.Init(user.Snapshot);
    _postcards.Init(user);
    _battle.Init(user.Snapshot);
    _competitions.Init(user);
    // The trophies of somebody else can be seen but not opened, so the buttons get their inactive
    // style.
    view.SetButtonsActivity(false);
    view.Init({_daily, _climbRace, _diveRace, _postcards, _battle, _competitions});
}

// Empties the six providers that `Init` filled, so that no counts of this player remain after the
// visit.
void VisitingProfileTrophiesController::Dispose() {
    _daily.Clear();
    _climbRace.Clear();
    _diveRace.Clear();
    _postcards.Clear();
    _battle.Clear();
    _competitions.Clear();
}

// Expects a user that is not null, as the pointer is dereferenced right away.
void VisitingProfileScreenController::OnWillShow(ProfileScreenView& screen,
                                                 const std::shared_ptr<social::RemoteUser>& user,
                                                 engine::Owner* visit) {
    _analytics.GetEvent<social::FriendsEvents>().Visit();
    ShowCard(*screen.DataView, *user);
    // Two times false hides the whole section, the saved text included, since signing in concerns
    // the own profile.
    screen.SignIn->UpdateState(false, false);
    ShowLevels(screen, *user);
    ShowAchievements(*screen.Achievement, *user);
    _trophies.Init(*screen.Trophies, *user);
    // Gets the shared pointer and not a reference, because the dialog and its handler need the
    // user after this call has returned.
    OfferDeletion(*screen.DeleteFriend, user, visit);
    OfferWayBack(*screen.Navigation, visit);
}

void VisitingProfileScreenController::ShowCard(ProfileDataView& view, const social::RemoteUser& user) const {
    const auto history = user.Read<streaks::StreakSnapshot>(_converter).Streaks;
    // The last streak counts if it ended today. One that ended yesterday gives 0 days, and the
    // card then shows the registration date. The checks before `back` cover a missing and an empty
    // history.
    const bool wonToday = history && !history->empty() &&
                          history->back().GlobalEndDay() == engine::ToGlobalDay(core::TimeProvider::Now());
    // `HasBadge` is not set and keeps its default of true, so a visited player appears with the
    // badge and its border.
    view.Init({.Points = user.Points(_converter),
               .Profile = user.Profile(_converter),
               .RegistrationDate = user.InstallDate(_converter),
               .IsEditable = false,
               .StreakDays = wonToday ? history->back().StreakDays() : 0});
}

void VisitingProfileScreenController::ShowLevels(ProfileScreenView& screen,
                                                 const social::RemoteUser& user) const {
    const VisitedLevels levels(user, _converter, _levelSets);
    screen.Statistics->SetData(levels.Started, levels.Favorite);
    screen.Statistics->SeeAllButton->GetNode().SetActive(false);
    // The section depends on the history service, not on whether this player has finished any
    // levels.
    screen.LevelsHistory->GetNode().SetActive(_history.Available());
    // Finished comes before started here, the reverse of the order in `VisitedLevels`.
    screen.LevelsHistory->UpdateView(engine::ToInt(levels.Finished), engine::ToInt(levels.Started), false);
}

void VisitingProfileScreenController::ShowAchievements(ProfileAchievementView& view,
                                                       const social::RemoteUser& user) const {
    view.SeeAllButton->GetNode().SetActive(false);
    view.SetSlotsActive(false);
    const auto earned = user.Read<std::optional<achievements::AchievementsSnapshot>>(_converter);
    const auto favorites = user.Read<std::optional<achievements::FavoriteAchievementsSnapshot>>(_converter);
    std::vector<achievements::AchievementPtr> showcase;
    // Needs both records: the favorites are mere ids, and the earned state turns them into
    // achievements. If one is missing, the showcase stays empty.
    if (earned && favorites) {
        // Takes no more than the view has slots: of 5 favorites on 3 slots the first 3 are shown.
        for (const std::string& id : favorites->AchievementsIds | std::views::take(view.Achievements.size()))
            showcase.push_back(earned->State.GetAchievement(id));
    }
    view.SetData(showcase);
    // Has to follow `SetData`, because it asks the slots what they hold by now. Those without an
    // achievement get the vacant look.
    for (const auto& slot : view.Achievements) {
        if (!slot->ViewModel()->GetAchievement())
            slot->GetViewComponent<achievements::AchievementIconView>()->ShowVacant();
    }
}

void VisitingProfileScreenController::OfferDeletion(ProfileDeleteFriendView& view,
                                                    const std::shared_ptr<social::RemoteUser>& user,
                                                    engine::Owner* visit) {
    view.GetNode().SetActive(true);
    // The handler shares ownership of the user, so he stays valid while the subscription lives.
    view.Button->OnClickEvent.Subscribe(visit, [this, user] {
        social::DeleteFriendDialogSettings settings;
        settings.Friend = user;
        // The deletion is started on the controller and not on the visit, so leaving the profile
        // does not end it.
        settings.DeleteFriendClicked = [this, user] { Start(DeleteFriend(user->SocialID)); };
        _dialogsManager.Open<social::DeleteFriendDialog>(std::move(settings));
    });
}

// The player may go on meanwhile. A friendship that ends later leaves his list by itself.
engine::Task<> VisitingProfileScreenController::DeleteFriend(std::string socialID) {
    // Shared because the task is used twice, for the wait with its time limit and for the result
    // afterwards.
    const auto deletion = Share(*this, _socialManager.DeleteFriendBySocialID(std::move(socialID)));
    // The order matters: `Get` is reached only if the deletion ended in time. A timeout and an
    // answer of false lead to the same message.
    if (!co_await engine::EndsWithin(SecondsToDeleteAFriend, deletion) || !deletion.Get())
        ui::TellOffline(_toastsManager);
}

// Sets up the bar and both buttons explicitly, so nothing depends on how the own profile left the
// view.
void VisitingProfileScreenController::OfferWayBack(ProfileNavigationView& view, engine::Owner* visit) {
    view.SetNavigationPanelEnabled(false);
    view.SettingsButton->GetNode().SetActive(false);
    view.BackButton->GetNode().SetActive(true);
    // Leads to the social screen by name, not to whatever screen was open before. The handler
    // captures the controller, which must therefore outlive the visit.
    view.BackButton->OnClickEvent.Subscribe(visit, [this] { _screensManager.Open<social::SocialScreen>(); });
}

}  // namespace meta
