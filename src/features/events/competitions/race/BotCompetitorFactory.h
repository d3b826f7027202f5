/*
 * Turns the player's standing and the configured settings into new bots. Create runs the private
 * helpers in order, with the start points feeding the level difficulty and its income feeding the
 * final points. ApplySettings is public as well, so a bot state that already has a level
 * difficulty can be filled in without drawing a new bot. The factory keeps no bots itself; the
 * result belongs to whoever asked for it.
 */
#pragma once

#include "features/events/competitions/race/BotCompetitor.h"

namespace core {
class FeaturesActivationSettings;
}
namespace data {
class DifficultySettings;
}
namespace game {
class BoosterSettings;
}
namespace ranks {
class RankConfig;
}
namespace social {
class IProfileFactory;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class IEventsDifficultyService;

// Invents bots that suit the player.
class BotCompetitorFactory final {
public:
    // The references are kept, not copied, so these objects must outlive the factory.
    BotCompetitorFactory(const ranks::RankConfig& ranks, IEventsDifficultyService& difficulty,
                         data::IConfigProvider<data::DifficultySettings>& levelSettings,
                         social::IProfileFactory& profiles,
                         data::IConfigProvider<CompetitionDifficultySettings>& settings,
                         data::IConfigProvider<game::BoosterSettings>& boosterSettings,
                         data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                         statistics::IStatisticsManager& statistics)
        : _ranks(ranks),
          _difficulty(difficulty),
          _levelSettings(levelSettings),
          _profiles(profiles),
          _settings(settings),
          _boosterSettings(boosterSettings),
          _activation(activation),
          _statistics(statistics) {}

    // Bots are numbered from 1.
    std::shared_ptr<BotCompetitor> Create(const ICompetitor& player, BotDifficulty difficulty,
                                          int number) const;
    // The answer is drawn at random, so two calls may differ; Create stores it in the bot's state.
    bool GenerateBooster(BotDifficulty difficulty) const;
    // Gives the bot what the settings say about the difficulty he plays. Throws for an unknown one.
    void ApplySettings(BotCompetitor::State& bot) const;

private:
    std::int64_t GetStartPoints(const ICompetitor& player) const;
    model::ComplexityType GetLevelDifficulty(const BotSettings& settings, std::int64_t startPoints) const;
    // Needs the income that ApplySettings has set, since the result is a multiple of it.
    std::int64_t GetCollectedPoints(const BotSettings& settings, int income) const;

    const ranks::RankConfig& _ranks;
    IEventsDifficultyService& _difficulty;
    data::IConfigProvider<data::DifficultySettings>& _levelSettings;
    social::IProfileFactory& _profiles;
    data::IConfigProvider<CompetitionDifficultySettings>& _settings;
    data::IConfigProvider<game::BoosterSettings>& _boosterSettings;
    data::IConfigProvider<core::FeaturesActivationSettings>& _activation;
    statistics::IStatisticsManager& _statistics;
};

}  // namespace events
