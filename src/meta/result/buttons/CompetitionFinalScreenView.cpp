/*
 * Offers the screen of the running competition as the continuation of a result that carries a
 * points reward. GetContinuation uses the pointers that Construct stores, so Construct must run
 * first.
 */
#include "meta/result/buttons/CompetitionFinalScreenView.h"

#include "data/internet/IInternetManager.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/ICompetitive.h"
#include "game/result/ButtonController.h"
#include "game/result/FinalScreenData.h"

namespace result {

void CompetitionFinalScreenView::Construct(events::ICompetitive& competitive,
                                           data::IInternetManager& internetManager,
                                           data::IDatabase& database) {
    _competitive = &competitive;
    _internetManager = &internetManager;
    _events = &database.Get<events::EventsStorage>();
}

std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>> CompetitionFinalScreenView::GetContinuation(
    const game::FinalScreenData& data) {
    // The empty pair holds null screen data and stands for no continuation; the competition is not
    // asked for until these checks pass.
    if (!game::HasPointsReward(data) || !_events->IsTutorialShown || !_internetManager->IsActive()) return {};
    const auto competition = _competitive->CurrentCompetition();
    if (!competition || !competition->IsStarted()) return {};
    const auto next = std::make_shared<events::CompetitiveScreenData>();
    // The next screen gets a copy, while the result keeps its own controller.
    if (data.ButtonController) next->ButtonController = data.ButtonController->Copy();
    return {ToScreenType(competition->Type()), next};
}

}  // namespace result
