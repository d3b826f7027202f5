/*
 * Narrows the trophies of all competitions to one type and fills a view for each, with the cup
 * looked up by type and place.
 */
#include "features/events/competitions/entrance/CompetitionTrophiesTab.h"

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "features/events/CupsConfig.h"

namespace events {

void CompetitionTrophy::SetPlace(CompetitionType type, int place) {
    const Cup* cup = _cups->GetCup(type, place);
    // Set in both directions, so a view that was hidden for one trophy comes back when it is given
    // another that has a cup.
    GetNode().SetActive(cup != nullptr);
    if (cup) _image->SetSprite(cup->Sprite);
}

std::vector<CompetitionTrophyData> CompetitionTrophiesTab::GetTrophies() const {
    std::vector<CompetitionTrophyData> trophies = _provider->GetTypedTrophies();
    // Works on the local vector. The trophies that stay keep their order: of three where the
    // second has another type, the first and third remain.
    std::erase_if(trophies,
                  [this](const CompetitionTrophyData& trophy) { return trophy.Type != _competitionType; });
    return trophies;
}

void CompetitionTrophiesTab::SetupTrophy(CompetitionTrophy& view, const CompetitionTrophyData& trophy,
                                         engine::DateTime date) {
    view.SetPlace(trophy.Type, trophy.Place);
    view.SetDate(date);
}

}  // namespace events
