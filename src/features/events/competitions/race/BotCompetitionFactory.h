#pragma once

#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetition.h"

namespace core {
class ITimerManager;
}
namespace data {
class IDatabase;
}
namespace game {
class IBoosterController;
}
namespace social {
class IProfile;
}

namespace events {

class BotCompetitorFactory;
class PlayerCompetitor;

// Puts a competition of the player against four bots together.
class BotCompetitionFactory final {
public:
    BotCompetitionFactory(core::ITimerManager& timers, data::IDatabase& database, social::IProfile& profile,
                          game::IBoosterController& booster, BotCompetitorFactory& bots)
        : _timers(timers), _database(database), _profile(profile), _booster(booster), _bots(bots) {}

    // Returns null when the settings are disabled.
    std::shared_ptr<ICompetition> CreateCompetition(engine::DateTime start, engine::DateTime end,
                                                    const CompetitionSettings& settings) const;

    // These are the parts from which a stored competition is made again.
    std::shared_ptr<PlayerCompetitor> CreatePlayer() const;
    std::shared_ptr<ICompetition> Assemble(engine::DateTime start, engine::DateTime end,
                                           const CompetitionSettings& settings, CompetitorList competitors,
                                           bool isOver) const;

private:
    CompetitorList CreateCompetitors() const;

    core::ITimerManager& _timers;
    data::IDatabase& _database;
    social::IProfile& _profile;
    game::IBoosterController& _booster;
    BotCompetitorFactory& _bots;
};

}  // namespace events
