#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "features/events/races/points/PointsRace.h"

namespace core {
class ILoggerManager;
}
namespace data {
class DifficultySettings;
}
namespace statistics {
class ICoreLevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace races {

class IBotPointsSource {
public:
    virtual ~IBotPointsSource() = default;
    // Returns whether any bot has changed.
    virtual bool Update(PointsRaceWithBots& race) = 0;
};

// Lets the bots of one race "play" level after level. Each takes about as long as the player would, and
// then brings the points of its difficulty.
class BotPointsSource final : public IBotPointsSource {
public:
    BotPointsSource(statistics::IStatisticsManager& statistics, core::ILoggerManager& logger,
                    data::IConfigProvider<data::DifficultySettings>& difficultySettings)
        : _statistics(statistics), _logger(logger), _difficultySettings(difficultySettings) {}

    // The bots move at most once in each second of the race.
    bool Update(PointsRaceWithBots& race) override;

private:
    struct BotContext {
        const statistics::ICoreLevelStatistics& Statistics;
        const BotsSettingsRule& BotsSettings;
        const BotRacerSettings& BotSettings;
        const data::DifficultySettings& DifficultySettings;
    };
    struct LevelDuration {
        double seconds;
        bool isLost;  // at the first attempt; it still brings its points in the end
    };

    bool IsUpdateNeeded(const IPointsRaceClock& clock) const;
    bool Update(BotPointRacer& bot, const PointsRacePresenceClock& clock, const BotContext& context,
                std::int64_t maxPoints) const;
    static model::ComplexityType GetNextDifficulty(const BotContext& context);
    static LevelDuration GetLevelDuration(model::ComplexityType nextDifficulty, const BotContext& context);

    statistics::IStatisticsManager& _statistics;
    core::ILoggerManager& _logger;
    data::IConfigProvider<data::DifficultySettings>& _difficultySettings;
    std::optional<double> _lastUpdate;
};

}  // namespace races
