#pragma once

#include "engine/base/Owner.h"
#include "features/events/competitions/race/Competition.h"

namespace events {

class BotCompetitor;
class CompetitiveStorage;

// A competition against bots. They move with the timer, and those who play like the player answer his wins.
class BotCompetition final : public Competition, public engine::Owner {
public:
    static constexpr int BotsUpdateTimeInSeconds = 60;

    // A competition that is over already has its final points, whatever the clock says.
    BotCompetition(Setup setup, const CompetitiveStorage& storage, bool isOver = false);

    using Competition::Start;
    void End() override;

private:
    void InitBot(BotCompetitor& bot);
    void OnTimerUpdated(std::int64_t seconds);
    void OnPlayerPointsChanged(int income);
    void UpdateBots();
    engine::TimeSpan Passed() const;
    int GetTargetIncome(int income) const;
    void LogBotIncomes(const BotCompetitor& bot) const;

    const CompetitiveStorage& _storage;
    std::vector<BotCompetitor*> _bots;
    std::int64_t _lastUpdate = -1;  // the minutes that were left then
};

}  // namespace events
