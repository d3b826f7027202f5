/*
 * Builds a race from its settings, with the player first and the requested bots behind, and pairs
 * an existing race with the runner for its class.
 */
#include "features/events/races/points/PointsRaceFactory.h"

#include "engine/base/ErrorText.h"
#include "engine/container/Container.h"
#include "social/profile/IProfileFactory.h"

namespace races {

std::shared_ptr<IPointsRace> PointsRaceFactory::Create(const PointsRaceSettings& settings) {
    const BotsSettings& botsSettings = _botsSettings.Get();
    BotsSettingsRule botRule = botsSettings.ToRule();
    Racers racers{std::make_shared<PlayerPointRacer>(_profile)};
    for (const auto& [type, count] : settings.Bots) {
        // The race carries the settings of its bot types in its own rules.
        botRule.Add(type, botsSettings.GetBotSettings(type));
        for (int i = 0; i < count; ++i) {
            // The player is already in the list, so the bots count on from bot_1 across the types.
            const std::string id = "bot_" + std::to_string(racers.size());
            racers.push_back(std::make_shared<BotPointRacer>(id, _profileFactory.GetRandomProfile(), type));
        }
    }
    PointsRaceRules rules(settings.Rewards);
    rules.AddRule(std::move(botRule));
    return std::make_shared<PointsRaceWithBots>(std::move(rules), std::move(racers));
}

engine::Owned<IPointsRaceRunner> PointsRaceFactory::CreateRunner(const std::shared_ptr<IPointsRace>& race) {
    if (auto withBots = std::dynamic_pointer_cast<PointsRaceWithBots>(race)) {
        return _instantiator.Create<PointsRaceWithBotsRunner>(std::move(withBots),
                                                              _instantiator.Create<BotPointsSource>());
    }
    // The cast also yields null for an empty pointer; `typeid` needs an object, so the name is
    // then left out.
    const IPointsRace* unknown = race.get();
    throw std::out_of_range("Unknown race type " + (unknown ? engine::ReadableName(typeid(*unknown)) : ""));
}

}  // namespace races
