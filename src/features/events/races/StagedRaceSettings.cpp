/*
 * Reads the schedule and the stages of a race from JSON and checks their bounds, throwing on a bad
 * value.
 */
#include "features/events/races/StagedRaceSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/schedule/EventWindow.h"

namespace races {

void PointsRaceStageSettings::Parse(const engine::JsonNode& node) {
    // With a target of zero levels the player would be at the target from the start, and the stage
    // would be over at once.
    TargetLevels = data::Validation::ValidateLowerBoundOrThrow(node["levels"].AsInt(), 1, "levels");
    PointsRaceSettings::Parse(node);
}

void StagedRaceEventSettings::Parse(std::string_view json) {
    const auto root = engine::JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    StartWhenOpened = root["start_when_opened"].AsBool();
    DurationHours =
        data::Validation::ValidateLowerBoundOrThrow(root["duration_hours"].AsInt(), 1, "duration_hours");

    StartingDays.clear();
    for (const engine::JsonNode& day : root["start_week_day"].Children()) {
        const int number = data::Validation::ValidateRangeOrThrow(day.AsInt(), 1, 7, "start_week_day");
        StartingDays.push_back(events::IntToDayOfWeek(number));
    }

    Stages.clear();
    for (const engine::JsonNode& stage : root["stages"].Children())
        Stages.emplace_back(EventName()).Parse(stage);
    // GetStage relies on this: its clamping gives index 0 for an empty list, and at() would throw.
    if (Stages.empty()) throw std::invalid_argument("No stages provided");
}

const PointsRaceStageSettings& StagedRaceEventSettings::GetStage(int index) const {
    // With three stages, index 5 gives the last one and index -1 the first.
    return Stages.at(static_cast<std::size_t>(std::max(std::min(index, TotalStages() - 1), 0)));
}

}  // namespace races
