#pragma once

#include <cstdint>
#include <stdexcept>

#include "data/storage/Currency.h"
#include "engine/base/DateTime.h"
#include "game/level/GameModeLevelComponent.h"

namespace game {

// Marks a level as the puzzle of a day.
class DailyLevelComponent final : public IGameModeLevelComponent {
public:
    explicit DailyLevelComponent(std::int64_t day) : Day(day) {}

    std::string GetGameModeName() const override { return "daily"; }
    std::string GetSourceType() const override { return data::CurrencySource::DailyLevel; }

    std::int64_t Day;  // whole days since 0001-01-01; -1 in old saves that did not note it
};

// Returns the level's daily mark, or null.
inline DailyLevelComponent* IsDaily(const model::LevelInfo& level) {
    return level.GetComponent<DailyLevelComponent>();
}
inline std::int64_t GetDay(const model::LevelInfo& level) {
    const DailyLevelComponent* mark = IsDaily(level);
    return mark ? mark->Day : -1;
}
// Throws for a day that the calendar lacks, which only a damaged save can name.
inline void SetDay(model::LevelInfo& level, std::int64_t day) {
    if (day < -1 || day > engine::DateTime::MaxTicks / engine::TimeSpan::TicksPerDay)
        throw std::out_of_range("the day lies outside the calendar");
    if (DailyLevelComponent* mark = IsDaily(level)) {
        mark->Day = day;
    } else {
        level.AddComponent(std::make_shared<DailyLevelComponent>(day));
    }
}

}  // namespace game
