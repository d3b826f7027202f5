/*
 * Picks the kind of greeting for a win and deals out its words in turn.
 */
#include "meta/result/facts/TitleFinalScreenConfig.h"

#include "core/utils/Sort.h"

namespace result {

TitleScreenFinalType TitleFinalScreenConfig::GetTitleScreenFinalType(bool isRecord,
                                                                     std::int64_t currentStreak) const {
    if (isRecord) return TitleScreenFinalType::NewRecord;
    // With _groupSeries 5, streaks of 5 and 10 count and 7 does not; the check of _groupSeries
    // also prevents a division by zero.
    const bool isStreak = currentStreak > 0 && _groupSeries > 0 && currentStreak % _groupSeries == 0;
    return isStreak ? TitleScreenFinalType::Streak : TitleScreenFinalType::Usual;
}

std::optional<std::string> TitleFinalScreenConfig::GetKey(TitleScreenFinalType type) {
    const auto found = _map.find(type);
    if (found == _map.end() || found->second.empty()) return std::nullopt;
    std::vector<std::string>& keys = found->second;
    const auto [index, isNew] = _indexes.try_emplace(type, 0);
    // Shuffled once per kind; with three keys the index then runs 0, 1, 2, 0, so the same order
    // repeats.
    if (isNew) core::Sort::SortRandom(keys);
    std::string key = keys[index->second];
    index->second = (index->second + 1) % keys.size();
    return key;
}

}  // namespace result
