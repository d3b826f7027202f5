#pragma once

#include "data/settings/SkillLevel.h"
#include "services/analytics/AnalyticEvent.h"

namespace meta {

// "novice" and so on; empty for `None`, which is not reported. Throws for anything else.
std::string ToAnalyticsName(data::SkillLevel skillLevel);

// The player has answered the question for his skill.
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
