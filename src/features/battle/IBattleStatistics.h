#pragma once

#include <cstdint>

#include "data/statistics/IKeyedLevelStatistics.h"
#include "features/battle/BattleTrophyType.h"

namespace battle {

struct BattleEventResult;

// All battles are one series, whatever their difficulty.
struct BattleLevelsStatsKey {};

// How the player did in battles. To the totals of all levels they add only their wins.
class IBattleStatistics : public statistics::IKeyedLevelStatistics<BattleLevelsStatsKey> {
public:
    using ILevelStatisticsT::Start;

    std::int64_t StartedLevels() const { return WinsCount(); }
    virtual std::int64_t WinsCount() const = 0;
    virtual std::int64_t LoseCount() const = 0;

    // These count the weeks in which the player took part.
    virtual int StartedEvents() const = 0;
    virtual void Start() = 0;
    virtual void End(const BattleEventResult& result) = 0;

    virtual int TrophiesCount() const = 0;
    // `None` counts the weeks that ended without a trophy.
    virtual int TrophiesCount(BattleTrophyType trophy) const = 0;
    // Returns the most wins of a week that has ended.
    virtual int Record() const = 0;

    // Returns the chance in percent that the next rival is made to lose. It falls with wins and rises with
    // losses.
    virtual int WinChance() = 0;
    virtual void SetWinChance(int percent) = 0;

    // Reports the counts and the chance to the analytics.
    virtual void Update() = 0;
};

}  // namespace battle
