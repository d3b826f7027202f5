/*
 * Doubles the player's points at most once, and only when they exceed the amount of the first
 * rank.
 */
#include "meta/booster/BoosterProgressionModifier.h"

#include "data/statistics/StatisticsStorage.h"
#include "meta/booster/BoosterStorage.h"
#include "meta/ranks/RankConfig.h"

namespace meta {

void BoosterProgressionModifier::Load() {
    auto& storage = _database.Get<BoosterStorage>();
    if (storage.ProgressionModifierApplied) return;
    // The flag is set even when the points are too few, so they are not doubled at a later load
    // either.
    storage.ProgressionModifierApplied.SetValue(true);
    auto& points = _database.Get<statistics::StatisticsStorage>().Points;
    if (points > _rankConfig.GetRankItem(0).AmountPoints) points.SetValue(points * 2);
}

}  // namespace meta
