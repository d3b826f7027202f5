/*
 * Turns a number of points into what a player reads about the rank. The update without arguments
 * fetches the player's own points, and the base class passes them, with the injected config and
 * localization, to the `Show` of the concrete view.
 */
#include "features/collections/ranks/RankTexts.h"

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankView.h"
#include "ui/localization/ILocalization.h"

namespace ranks {

void RankTextView::UpdateState() {
    UpdateState(_statistics->Get<statistics::IGeneralStatistics>()->Points());
}

void RankNameView::Show(std::int64_t points, const RankConfig& ranks, const ui::ILocalization& localization) {
    GetNode().Find<engine::Label>()->SetText(ranks.GetRankItem(points).Name(localization));
}

void SimpleRankProgressBar::Show(std::int64_t points, const RankConfig& ranks,
                                 const ui::ILocalization& localization) {
    const RankItem& rank = ranks.GetRankItem(points);
    // Only the last rank shows the whole total. With 1250 points in a rank that starts at 1000, an
    // earlier rank shows 250 and the last one 1250.
    const std::int64_t shown = ranks.IsLastItem(rank) ? points : points - rank.StartPoints;
    _progressText->SetText(
        localization.GetFormatted(ranks.KeyPointsProgress(), {engine::ToStringWithDivision(shown)}));
    _rankView->UpdateState(points);
}

}  // namespace ranks
