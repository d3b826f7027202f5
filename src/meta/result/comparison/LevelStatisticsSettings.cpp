/*
 * Reads from JSON how often the percentage message appears and which range of percentages belongs
 * to a difficulty. Parse fills an entry for each difficulty, and a range that is absent or out of
 * bounds falls back to the built-in one. GetPercentsRange uses the same fallback, so it has an
 * answer even before Parse has run.
 */
#include "meta/result/comparison/LevelStatisticsSettings.h"

#include <algorithm>

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace result {

using namespace engine;
using model::ComplexityType;

namespace {

using Range = LevelStatisticsSettings::PercentRange;

Range DefaultFor(ComplexityType difficulty) {
    static const std::map<ComplexityType, Range> DefaultPercents = {{ComplexityType::Easy, {31, 39}},
                                                                    {ComplexityType::Medium, {41, 49}},
                                                                    {ComplexityType::Hard, {51, 59}},
                                                                    {ComplexityType::Expert, {71, 79}},
                                                                    {ComplexityType::Master, {91, 97}}};
    const auto found = DefaultPercents.find(difficulty);
    // A difficulty outside the table gets the widest range, 1 to 99.
    return found == DefaultPercents.end() ? Range() : found->second;
}

Range ParseRange(const JsonNode& json, ComplexityType difficulty) {
    if (!json) return DefaultFor(difficulty);
    // Swapped bounds are put in order: min 60 and max 40 become 40 to 60. The braces matter, as
    // minmax then returns values and not references to temporaries.
    const auto [min, max] = std::minmax({json["min"].AsInt(), json["max"].AsInt()});
    // One bad bound discards both: 0 to 45 for Easy yields 31 to 39.
    return min >= 1 && max <= 99 ? Range{min, max} : DefaultFor(difficulty);
}

}  // namespace

void LevelStatisticsSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    Probability = data::Validation::ValidateRange(root["probability"].AsInt(), 0, 100, 50);
    for (const ComplexityType difficulty : EnumExtensions<ComplexityType>::EnumsArray()) {
        _percentsMap[difficulty] = ParseRange(root[model::LowerName(difficulty)], difficulty);
    }
}

Range LevelStatisticsSettings::GetPercentsRange(ComplexityType difficulty) const {
    const auto found = _percentsMap.find(difficulty);
    return found == _percentsMap.end() ? DefaultFor(difficulty) : found->second;
}

}  // namespace result
