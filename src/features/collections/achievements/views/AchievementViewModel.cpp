/*
 * Ranks two view models by negated ticks, then by Id; an empty slot ranks as zero, behind each
 * achievement with positive ticks.
 */
#include "features/collections/achievements/views/AchievementViewModel.h"

namespace achievements {

bool AchievementViewModel::Comparison(const Ptr& a, const Ptr& b) {
    const auto rank = [](const AchievementPtr& one) -> std::pair<std::int64_t, std::string_view> {
        if (!one) return {};
        return {-one->GetTimestamp().Ticks(), one->Id};
    };
    return rank(a->_achievement) < rank(b->_achievement);
}

}  // namespace achievements
