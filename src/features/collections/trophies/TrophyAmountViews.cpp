/*
 * Writes the numbers of trophies won into labels. Each Setup reads its provider once and does not
 * follow later changes, so it has to be called again for new counts.
 */
#include "features/collections/trophies/TrophyAmountViews.h"

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"

namespace trophies {

void DailyMedalsAmountView::Setup(const IDailyMedalsAmountProvider& provider) {
    const auto [won, months] = provider.GetMedalsAmount();
    // With 9 medals in 14 months this is "9/14", which then fills the one placeholder value of the
    // localized text.
    const std::string share = engine::FormatText("{0}/{1}", {won, months});
    _text->SetText(ui::LocalizedString("daily_medals.amount").GetFormatted({share}));
}

void CompetitionTrophyView::SetAmount(int amount) {
    GetNode().SetActive(amount > 0);
    _amount->SetText(std::to_string(amount));
}

void CompetitionTrophiesAmountView::Setup(const ICompetitionTrophiesAmountProvider& provider) {
    SetAmounts(provider.FirstPlaceAmount(_competitionType), provider.SecondPlaceAmount(_competitionType),
               provider.ThirdPlaceAmount(_competitionType));
}

void CompetitionTrophiesAmountView::SetAmounts(int first, int second, int third) {
    // Each place shows or hides by itself: 2, 0 and 1 leave the first and third in sight, with "2"
    // and "1".
    _firstPlace->SetAmount(first);
    _secondPlace->SetAmount(second);
    _thirdPlace->SetAmount(third);
}

void PostcardsAmountView::Setup(const IPostcardsAmountProvider& provider) {
    _text->SetText(_format.GetFormatted({provider.TrophiesCount()}));
}

}  // namespace trophies
