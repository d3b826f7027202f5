/*
 * Turns the sizes of the ranks into consecutive bands and finds the band for a number of points.
 * Validate fills in the starts and indices on which the lookups rest.
 */
#include "features/collections/ranks/RankConfig.h"

#include <limits>
#include <stdexcept>

#include "ui/localization/ILocalization.h"

namespace ranks {

std::string RankItem::Name(const ui::ILocalization& localization) const {
    const std::string name = localization.Get(KeyLocalized);
    return Step.empty() ? name : name + " " + Step;
}

int RankConfig::GetRankItemIndex(std::int64_t points, bool isNext) const {
    const int last = static_cast<int>(_items.size()) - 1;
    // The last rank is not tested, so it takes whatever no earlier band holds.
    for (int i = 0; i < last; ++i) {
        if (_items[static_cast<std::size_t>(i)].IsCurrent(points)) return isNext ? i + 1 : i;
    }
    return last;
}

std::int64_t RankConfig::GetMaxPointsRankItem(const RankItem& rank) const {
    return IsLastItem(rank) ? std::numeric_limits<std::int64_t>::max() : rank.StartPoints + rank.AmountPoints;
}

void RankConfig::Validate() {
    if (_items.empty()) throw std::invalid_argument("there must be a rank");
    // Sizes 100, 200 and 300 give the starts 0, 100 and 300.
    std::int64_t start = 0;
    for (int index = 0; RankItem & rank : _items) {
        rank.Index = index++;
        rank.StartPoints = start;
        start += rank.AmountPoints;
    }
}

}  // namespace ranks
