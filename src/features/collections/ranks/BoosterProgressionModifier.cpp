/*
 * Doubles the stored points at load, with a stored flag that lets this happen at most once.
 */
#include "features/collections/ranks/BoosterProgressionModifier.h"

#include "data/statistics/StatisticsStorage.h"
#include "features/collections/ranks/RankConfig.h"
#include "game/booster/BoosterStorage.h"

namespace ranks {

void BoosterProgressionModifier::Load() {
    auto& storage = _database.Get<game::BoosterStorage>();
    if (storage.ProgressionModifierApplied) return;
    storage.ProgressionModifierApplied.SetValue(true);
    auto& points = _database.Get<statistics::StatisticsStorage>().Points;
    // With a first rank of 100 points, 100 stays and 101 becomes 202.
    if (points > _rankConfig.GetRankItem(0).AmountPoints) points.SetValue(points * 2);
}

}  // namespace ranks
