/*
 * Builds a race between the player and bots, or wires a stored one up again. CreateCompetition
 * makes new competitors, the player first and then his bots, and hands them to Assemble, which
 * adds the timer and the storage. A stored race enters at Assemble with competitors that exist
 * already, so both paths share one way of construction. Bots are created after the player because
 * their start points depend on his.
 */
#include "features/events/competitions/race/BotCompetitionFactory.h"

#include "core/time/TimerManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Random.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/race/BotCompetition.h"
#include "features/events/competitions/race/BotCompetitorFactory.h"
#include "features/events/competitions/race/PlayerCompetitor.h"

namespace events {

namespace {

// There is one bot of each kind, and a fourth who is no leader.
std::vector<BotDifficulty> GenerateDifficulties() {
    engine::Random& random = engine::Random::Shared();
    std::vector<BotDifficulty> difficulties = engine::EnumExtensions<BotDifficulty>::EnumsArray();
    random.Shuffle(difficulties);
    // It is appended after the shuffle, so the extra bot stays last and gets the highest number,
    // while the others change places.
    difficulties.push_back(random.Value() <= 0.5 ? BotDifficulty::Sleeper : BotDifficulty::Chaser);
    return difficulties;
}

}  // namespace

std::shared_ptr<ICompetition> BotCompetitionFactory::CreateCompetition(
    engine::DateTime start, engine::DateTime end, const CompetitionSettings& settings) const {
    return settings.Enabled ? Assemble(start, end, settings, CreateCompetitors(), false) : nullptr;
}

std::shared_ptr<PlayerCompetitor> BotCompetitionFactory::CreatePlayer() const {
    return std::make_shared<PlayerCompetitor>(_profile, _database.Get<statistics::StatisticsStorage>().Points,
                                              _booster);
}

std::shared_ptr<ICompetition> BotCompetitionFactory::Assemble(engine::DateTime start, engine::DateTime end,
                                                              const CompetitionSettings& settings,
                                                              CompetitorList competitors, bool isOver) const {
    Competition::Setup setup{start, _timers.PlayTimer("competition_timer", end), std::move(competitors),
                             settings};
    return engine::MakeOwned<BotCompetition>(std::move(setup), _database.Get<CompetitiveStorage>(), isOver);
}

CompetitorList BotCompetitionFactory::CreateCompetitors() const {
    CompetitorList competitors{CreatePlayer()};
    int number = 0;
    for (const BotDifficulty difficulty : GenerateDifficulties()) {
        // The player stays at the front as bots are appended, and the prefix increment numbers
        // them from 1.
        competitors.push_back(_bots.Create(*competitors.front(), difficulty, ++number));
    }
    return competitors;
}

}  // namespace events
