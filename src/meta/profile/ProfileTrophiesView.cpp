/*
 * Shows either the trophy buttons or the empty view, depending on whether one of the six count
 * providers has something to show. The buttons then get their providers, and a separate switch
 * decides whether they react and how they look.
 */
#include "meta/profile/ProfileTrophiesView.h"

#include "features/battle/trophies/BattleTrophiesViews.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/collections/trophies/TrophyButtons.h"
#include "features/events/races/screens/StagedRaceTrophyViews.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

// The daily puzzle counts from its first month on, also without a medal.
bool ProfileTrophyAmounts::HasTrophies() const {
    // An empty amount, as for a locked daily puzzle, has no months and does not count.
    return Daily.GetMedalsAmount().Months > 0 || ClimbRace.HasTrophies() || DiveRace.HasTrophies() ||
           Postcards.HasTrophies() || Battle.HasTrophies() ||
           Competitions.HasTrophies(events::CompetitionType::PaperRace) ||
           Competitions.HasTrophies(events::CompetitionType::SpaceRace);
}

void ProfileTrophiesView::Init(const ProfileTrophyAmounts& amounts) {
    const bool hasTrophies = amounts.HasTrophies();
    _emptyView->SetActive(!hasTrophies);
    _buttons->SetActive(hasTrophies);
    // The buttons are set up even if their panel has just been hidden.
    _daily->Setup(amounts.Daily);
    _climbRace->Setup(amounts.ClimbRace);
    _diveRace->Setup(amounts.DiveRace);
    _postcards->Setup(amounts.Postcards);
    _battle->Setup(amounts.Battle);
    // Both competition buttons share one provider that is asked by type, so this call does not
    // tell them which cups are theirs.
    _paperRace->Setup(amounts.Competitions);
    _spaceRace->Setup(amounts.Competitions);
}

void ProfileTrophiesView::SetButtonsActivity(bool isActive) {
    for (auto* button : _buttons->FindAllDown<trophies::TrophiesPanelButton>()) {
        button->IsActive = isActive;
        // The flag serves as the style number: 0 for an active button, 1 for an inactive one. A
        // button therefore needs a StyleSwitch that can be found from its node.
        button->GetNode().Find<ui::StyleSwitch>()->SetStyle(!isActive);
    }
}

}  // namespace meta
