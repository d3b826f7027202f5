/*
 * Turns a skill level into its analytics name and reports it twice over: as an event when the
 * choice is made, and as a property of the user.
 */
#include "meta/skill/SkillCheckEvents.h"

#include <stdexcept>

namespace meta {

using analytics::AnalyticsType;

std::string ToAnalyticsName(data::SkillLevel skillLevel) {
    switch (skillLevel) {
        case data::SkillLevel::None:
            return {};
        case data::SkillLevel::Novice:
            return "novice";
        case data::SkillLevel::Intermediate:
            return "intermediate";
        case data::SkillLevel::Expert:
            return "expert";
    }
    // Reached only by a number outside the enum, such as one cast from an int.
    throw std::out_of_range("skillLevel");
}

void SkillCheckEvent::Select(data::SkillLevel level) const {
    const std::string name = ToAnalyticsName(level);
    if (name.empty()) return;
    // Novice is sent as "choose_novice" here, while the user property below carries the plain
    // "novice".
    Report(analytics::EventData("dialogs", AnalyticsType::AppMetric).Add("skill_level", "choose_" + name));
}

void SkillCheckUserProperty::Send(data::SkillLevel level) const {
    const std::string name = ToAnalyticsName(level);
    if (name.empty()) return;
    Report(analytics::UserPropertyData("chosen_skill_level", name, false, AnalyticsType::AppMetric));
}

}  // namespace meta
