#pragma once

#include "data/statistics/ILevelStatistics.h"

namespace battle {

// How the player did in battles.
class IBattleStatistics : public statistics::ILevelStatistics {
public:
    // In how many weeks of battles the player took part.
    virtual std::int64_t StartedEvents() const = 0;
};

}  // namespace battle
