#include "meta/daily/mode/DailyLevelComponentConverter.h"

#include <algorithm>

#include "engine/data/json/JsonExtensions.h"
#include "game/level/DailyLevelComponent.h"
#include "model/constraints/PatternConstraint.h"

namespace daily {

using namespace engine;

void DailyLevelComponentConverter::WriteJson(JsonWriter& writer, const model::LevelInfo& level) {
    if (game::IsDaily(level)) WriteProperty(writer, "day", game::GetDay(level));
}

void DailyLevelComponentConverter::ReadJson(const Json& root, model::LevelInfo& level, int version) {
    // In the flat texts of old releases only daily puzzles had a pattern, and not all of them a day.
    const bool isOld = version < 1;
    if (isOld &&
        !model::IsValidPatternName(root.Get<std::string>(version == 0 ? "pattern_type" : "patter_type"))) {
        return;
    }
    const auto day = std::max<std::int64_t>(root.Get<std::int64_t>("day", -1), -1);
    if (day >= 0 || isOld) game::SetDay(level, day);
}

}  // namespace daily
