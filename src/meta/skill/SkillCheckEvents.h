#pragma once

#include "data/settings/SkillLevel.h"
#include "services/analytics/AnalyticEvent.h"

namespace meta {

// Returns "novice" and so on, and an empty text for `None`, which is not reported. Throws for any other
// value.
std::string ToAnalyticsName(data::SkillLevel skillLevel);

// Reports the player's answer to the question about his skill.
class SkillCheckEvent final : public analytics::AnalyticEvent {
public:
    explicit SkillCheckEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Select(data::SkillLevel level) const;
};

class SkillCheckUserProperty final : public analytics::AnalyticEvent {
public:
    explicit SkillCheckUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(data::SkillLevel level) const;
};

}  // namespace meta
