/*
 * Connects the sections of the player's own profile to their data. Init subscribes a section's
 * buttons and change events for one visit, and UpdateData copies the current values into the view,
 * so it can run again whenever something changes. The showcase also writes back: a tap opens the
 * chooser, its result goes into the tapped slot, and the whole showcase is then read from the
 * slots and saved. The views come from the caller each time; handlers hold them by reference until
 * the visit ends.
 */
#include "meta/profile/ProfileSectionControllers.h"

#include <algorithm>

#include "data/levels/ILevelsHistoryService.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Guarded.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"
#include "features/collections/achievements/views/AchievementButtonComponent.h"
#include "features/collections/streaks/IStreakService.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "meta/profile/ProfileAchievementView.h"
#include "meta/profile/ProfileSectionViews.h"
#include "meta/profile/TrophyAmounts.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/SignInDialogSettings.h"
#include "social/profile/IProfile.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace achievements {
// Named only as template arguments when something is opened, so declarations are enough.
class AchievementsScreenView;
}
namespace social {
class ProfileDialog;
}
namespace statistics {
class StatisticsScreenView;
}

namespace meta {

using achievements::AchievementPtr;
using engine::Owner;

void ProfileDataController::Init(ProfileDataView& view, Owner* visit) {
    view.EditClicked().Subscribe(visit, [this] { _dialogsManager.Open<social::ProfileDialog>(); });
    // The handler captures the view by reference, so visit must end before the view is destroyed.
    _profile.Changed.Subscribe(visit, [this, &view] { UpdateData(view); });
}

void ProfileDataController::UpdateData(ProfileDataView& view) const {
    // Builds the whole model anew, so a changed profile also brings the points and the streak up
    // to date.
    view.Init({.Points = _statistics.Get<statistics::IGeneralStatistics>()->Points(),
               .Profile = _profile,
               .RegistrationDate = _database.Get<statistics::StatisticsStorage>().FirstSession.Value(),
               .IsEditable = true,
               .StreakDays = _streakService.CurrentDays()});
}

void ProfileSignInController::Init(ProfileSignInView& view, Owner* visit) {
    view.SaveButton->OnClickEvent.Subscribe(visit, [this] {
        _dialogsManager.Open<social::SignInDialog>(
            social::SignInDialogSettings(social::SignInDialogSettings::OpenedFrom::Profile));
    });
    // Lets the section follow a sign-in or sign-out that happens while the screen is open.
    _authentication.SignInChanged.Subscribe(visit, [this, &view] { UpdateData(view); });
}

void ProfileSignInController::UpdateData(ProfileSignInView& view) const {
    view.UpdateState(_authentication.IsAuthenticationAvailable(), _authentication.IsAuthenticated());
}

void ProfileStatisticsController::Init(ProfileStatisticsView& view, Owner* visit) {
    // Switched on explicitly, because the same section views also serve friends' profiles.
    view.SeeAllButton->GetNode().SetActive(true);
    view.SeeAllButton->OnClickEvent.Subscribe(
        visit, [this] { _screensManager.Open<statistics::StatisticsScreenView>(); });
}

void ProfileStatisticsController::UpdateData(ProfileStatisticsView& view) const {
    view.SetData(_statistics.Get<statistics::ILevelStatistics>()->StartedCount(),
                 _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty());
}

void ProfileLevelHistoryController::UpdateData(LevelsHistoryProfileStatisticsView& view) const {
    // Without an available history the section is hidden, though its numbers are still set below.
    view.GetNode().SetActive(_history.Available());
    view.UpdateView(_history.FinishedLevels(), _history.StartedLevels(), true);
}

// The two staged races share one provider template and differ only in the race type given to
// OfRace, which is how the constructor asks for each of them.
ProfileTrophiesController::ProfileTrophiesController(
    const PlayerDailyMedalsAmountProvider& daily,
    const races::OfRace<races::StagedRaceTrophyProvider, races::ClimbRace>& climbRace,
    const races::OfRace<races::StagedRaceTrophyProvider, races::DiveRace>& diveRace,
    const PlayerPostcardsAmountProvider& postcards, const battle::PlayerBattleTrophyAmountProvider& battle,
    const PlayerTrophiesAmountProvider& competitions)
    : _amounts{daily, climbRace, diveRace, postcards, battle, competitions} {}

void ProfileAchievementController::Init(ProfileAchievementView& view, Owner* visit) {
    view.SeeAllButton->GetNode().SetActive(true);
    view.SeeAllButton->OnClickEvent.Subscribe(
        visit, [this] { _screensManager.Open<achievements::AchievementsScreenView>(); });
    // Makes the slots' buttons active, since here a tap edits the showcase.
    view.SetSlotsActive(true);
    for (const auto& slot : view.Achievements) {
        auto* button = slot->GetViewComponent<achievements::AchievementButtonComponent>();
        // A slot without the button component cannot be tapped, so there is nothing to subscribe
        // to.
        if (!button) continue;
        button->AchievementSelected.Subscribe(
            visit, [this, &view, visit](const auto& tapped) { Edit(view, *tapped.View, visit); });
    }
}

void ProfileAchievementController::UpdateData(ProfileAchievementView& view) const {
    std::vector<AchievementPtr> showcase;
    // The order of the ids decides the slot: the first goes to slot 0, the second to slot 1.
    for (const std::string& id : _favorites.GetFavoriteAchievementsId())
        showcase.push_back(_manager.GetAchievement(id));
    view.SetData(showcase);
    // Must follow SetData, which switches the mark off.
    UpdateNotification(view);
}

void ProfileAchievementController::Edit(ProfileAchievementView& view, achievements::AchievementView& slot,
                                        Owner* visit) {
    achievements::ChooseFavoriteAchievementsDialogSettings settings;
    settings.Achievement = slot.ViewModel()->GetAchievement();
    // The dialog may stay open longer than the visit, and the callback holds view and slot by
    // reference, so it is tied to visit.
    settings.OnAchievementSaved = engine::Guarded(visit, [this, &view, &slot](const AchievementPtr& chosen) {
        // Looks the achievement up by Id instead of using the dialog's object; no choice empties
        // the slot. The slot must change before SaveShowcase, which reads the showcase back from
        // the slots.
        slot.UpdateView(chosen ? _manager.GetAchievement(chosen->Id) : nullptr);
        SaveShowcase(view);
    });
    _dialogsManager.Open<achievements::ChooseFavoriteAchievementsDialog>(std::move(settings));
    UpdateNotification(view);  // the chooser has shown the news
}

void ProfileAchievementController::SaveShowcase(const ProfileAchievementView& view) {
    std::vector<AchievementPtr> showcase;
    std::vector<std::string> ids;
    for (const auto& slot : view.Achievements) {
        // An empty slot adds a null here and still adds an entry to ids, so positions are kept:
        // with slots 0 and 2 of three filled, three entries are saved, not two.
        showcase.push_back(slot->ViewModel()->GetAchievement());
        ids.push_back(showcase.back() ? showcase.back()->Id : "");
    }
    _favorites.SetFavoriteAchievementsId(ids);
    // The event gets the same list as the slots, nulls included.
    _analytics.GetEvent<achievements::AchievementsShowcaseUserProperty>().Send(showcase);
}

void ProfileAchievementController::UpdateNotification(ProfileAchievementView& view) const {
    // Looks at all achievements, not just those in the showcase, with the same dirty test that
    // ProfileButtonView uses for its dot.
    view.SetNotificationActive(
        std::ranges::any_of(_manager.GetAchievements(), &achievements::Achievement::IsDirty));
}

}  // namespace meta
