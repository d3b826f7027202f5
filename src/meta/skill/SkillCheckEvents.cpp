#include "meta/skill/SkillCheckEvents.h"

#include <stdexcept>

namespace meta {

using analytics::AnalyticsType;

std::string ToAnalyticsName(SkillLevel skillLevel) {
    switch (skillLevel) {
        case SkillLevel::None:
            return {};
        case SkillLevel::Novice:
            return "novice";
        case SkillLevel::Intermediate:
            return "intermediate";
        case SkillLevel::Expert:
            return "expert";
    }
    throw std::out_of_range("skillLevel");
}

void SkillCheckEvent::Select(SkillLevel level) const {
    const std::string name = ToAnalyticsName(level);
    if (name.empty()) return;
    Report(analytics::EventData("dialogs", AnalyticsType::AppMetric).Add("skill_level", "choose_" + name));
}

void SkillCheckUserProperty::Send(SkillLevel level) const {
    const std::string name = ToAnalyticsName(level);
    if (name.empty()) return;
    Report(analytics::UserPropertyData("chosen_skill_level", name, false, AnalyticsType::AppMetric));
}

}  // namespace meta
