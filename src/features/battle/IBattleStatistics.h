#pragma once

#include "meta/statistics/ILevelStatistics.h"

namespace battle {

// How the player did in battles.
class IBattleStatistics : public statistics::ILevelStatistics {};

}  // namespace battle
