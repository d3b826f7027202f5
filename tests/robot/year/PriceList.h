#pragma once

#include "robot/Sight.h"
#include "robot/year/Prizes.h"

// These functions tell what the shipped settings promise. They read the files, and do not ask the game.
namespace robot::year {

Items StartAmounts();
// Returns the points of a win, doubled by the booster that every player has.
int PointsOf(const Sight::Board& board);

}  // namespace robot::year
