/*
 * Fills a trophy card from one stored week, and the trophies button from the totals of the
 * provider it is given.
 */
#include "features/battle/trophies/BattleTrophiesViews.h"

#include <cstdint>

#include "engine/base/Numbers.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/battle/trophies/BattleTrophyView.h"
#include "features/collections/trophies/TrophyAmountViews.h"
#include "features/collections/trophies/TrophyViews.h"

namespace battle {

void BattleTrophyCardView::Setup(const BattleTrophy& trophy, engine::DateTime date) {
    // The win that reached the threshold is counted too: 0 wins above it show 1, and 4 show 5. The
    // sum is made in 64 bits, so adding 1 cannot overflow an int before ToInt converts it.
    _trophy->Show(trophy.Result.TrophyType,
                  engine::ToInt(std::int64_t{trophy.Result.WinsAboveThreshold} + 1));
    _date->SetDate(date);
}

void BattleTrophiesButton::Setup(const IBattleTrophyAmountProvider& provider) {
    GetNode().SetActive(provider.HasTrophies());
    _trophiesAmount->SetAmounts(provider.GetTrophiesCountByType(BattleTrophyType::Gold),
                                provider.GetTrophiesCountByType(BattleTrophyType::Silver),
                                provider.GetTrophiesCountByType(BattleTrophyType::Bronze));
}

}  // namespace battle
