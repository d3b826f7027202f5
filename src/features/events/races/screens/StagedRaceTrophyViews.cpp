/*
 * Hands trophy data to the widgets: a picture and a day for a single trophy, three counts for the
 * button.
 */
#include "features/events/races/screens/StagedRaceTrophyViews.h"

#include "engine/ui/Image.h"

namespace races {

void StagedRaceTrophyView::Init(std::shared_ptr<const engine::Sprite> picture, engine::DateTime date) {
    _image->SetSprite(std::move(picture));
    _date->SetDate(date);
}

void StagedRaceTrophiesButton::Setup(const IStagedRaceTrophyAmountProvider& provider) {
    GetNode().SetActive(provider.HasTrophies());
    // The amounts are set even while the node is hidden, so none from an earlier provider remain.
    _trophiesAmount->SetAmounts(provider.GetTrophiesCountByType(RaceTrophyType::Gold),
                                provider.GetTrophiesCountByType(RaceTrophyType::Silver),
                                provider.GetTrophiesCountByType(RaceTrophyType::Bronze));
}

}  // namespace races
