/*
 * Opens the trophies screen on the panel of the button clicked, and shows a profile's counts on
 * the buttons that have something to show.
 */
#include "features/collections/trophies/TrophyButtons.h"

#include "engine/scene/Node.h"
#include "ui/activities/IScreensManager.h"

namespace trophies {

void TrophiesPanelButton::OnClick() {
    // Panel() is virtual, so `_panel` counts only where a derived button does not name its own.
    _screensManager->Open<TrophiesScreenView>(TrophiesScreenData(_transitionScreenType.Type(), Panel()));
}

void DailyTrophiesButton::Setup(const IDailyMedalsAmountProvider& provider) {
    // A count of 0 still shows the button; a negative one hides it, as does a locked puzzle.
    const bool isShown = provider.IsUnlocked() && provider.GetMedalsAmount().Won >= 0;
    GetNode().SetActive(isShown);
    if (isShown) _medalsAmount->Setup(provider);
}

void CompetitiveTrophiesButton::Setup(const ICompetitionTrophiesAmountProvider& provider) {
    const bool isShown = provider.HasTrophies(_competitionType);
    GetNode().SetActive(isShown);
    // The amount view reads the counts of its own `_competitionType`, which must therefore match
    // the button's.
    if (isShown) _trophiesAmount->Setup(provider);
}

void PostcardsTrophiesButton::Setup(const IPostcardsAmountProvider& provider) {
    GetNode().SetActive(provider.HasTrophies());
    if (provider.HasTrophies()) _amountView->Setup(provider);
}

}  // namespace trophies
