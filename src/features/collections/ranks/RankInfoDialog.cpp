/*
 * Fills the list of ranks and draws each entry against the player's current points. The list wraps
 * the configured ranks in elements, in their own order, and scrolls to the player's rank. Each
 * entry then unwraps its rank and derives the state, the icon, the name and the range of points
 * from it.
 */
#include "features/collections/ranks/RankInfoDialog.h"

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Numbers.h"
#include "engine/render/Material.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankView.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/IThemesManager.h"
#include "ui/themes/StyleSwitch.h"

namespace ranks {
namespace {

using namespace engine;

struct RankElement final : ui::IElement {
    explicit RankElement(const RankItem& item) : rank(item) {}
    // Refers to the item inside the config, so the config must outlive the element.
    const RankItem& rank;
};

}  // namespace

void RankInfiniteScrollElementsView::WhenEnabled() {
    std::vector<std::shared_ptr<const ui::IElement>> ranks;
    for (const RankItem& rank : _rankConfig->Items()) ranks.push_back(std::make_shared<RankElement>(rank));
    ReInit(std::move(ranks));
    // The rank's index also serves as the scroll index, because the elements were added in config
    // order.
    ScrollTo(_rankConfig->GetRankItemIndex(_statistics->Get<statistics::IGeneralStatistics>()->Points()));
}

void RankInfoElementView::UpdateStateState() {
    const RankItem& rank = static_cast<const RankElement&>(*Element).rank;
    const std::int64_t points = _statistics->Get<statistics::IGeneralStatistics>()->Points();
    const bool isLocked = points < rank.StartPoints;
    // The comparison yields 1 for the player's rank and 0 for one already passed. With starts 0,
    // 100 and 300, a player with 150 points sees the states 0, 1 and 2.
    const int state = isLocked ? 2 : _rankConfig->GetRankItemIndex(points) == rank.Index;
    _style->SetStyle(state);
    for (int i = 0; i < std::ssize(_marks); ++i) _marks[static_cast<std::size_t>(i)]->SetActive(i == state);

    _rankView->UpdateState(rank, isLocked);
    _rankView->UpdateIconMaterial(isLocked
                                      ? std::make_shared<const Material>(Material{
                                            .themeColor = _themes->GetValue<Color>(_lockPlacementThemeKey)})
                                      : nullptr);

    _nameText->SetText(rank.Name(*_localization));
    // The end is the start of the next rank, as in "100 - 300". The last rank's limit is the
    // largest integer, so a sign replaces it.
    const std::string end =
        _rankConfig->IsLastItem(rank) ? "∞" : ToStringWithDivision(_rankConfig->GetMaxPointsRankItem(rank));
    _pointsText->SetText(_localization->GetFormatted(_rankConfig->KeyPointsProgress(),
                                                     {ToStringWithDivision(rank.StartPoints) + " - " + end}));
}

}  // namespace ranks
