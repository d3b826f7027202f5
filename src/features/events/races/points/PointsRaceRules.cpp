/*
 * Looks up the bot settings and level durations of a race, with built-in values where an entry is
 * missing.
 */
#include "features/events/races/points/PointsRaceRules.h"

namespace races {

const BotRacerSettings& BotsSettingsRule::GetBotSettings(std::string_view botType) const {
    const BotRacerSettings* settings = BotsSettings.Find(botType);
    return settings ? *settings : BotRacerSettings::Default;
}

int BotsSettingsRule::GetLevelDuration(model::ComplexityType difficulty) const {
    if (const auto found = LevelDuration.find(difficulty); found != LevelDuration.end()) return found->second;
    constexpr int BuiltIn[] = {300, 400, 500, 700, 750};  // from Easy to Master
    const auto index = static_cast<std::size_t>(difficulty);
    // A stored time wins over this table, and a difficulty beyond its five entries gets 530.
    return index < std::size(BuiltIn) ? BuiltIn[index] : 530;
}

}  // namespace races
