#pragma once

#include "robot/year/Sight.h"

// What the shipped settings promise, read from their files and not through the game.
namespace robot::year {

Items StartAmounts();
// The points of a win, which everybody's booster doubles.
int PointsOf(const Sight::Board& board);

}  // namespace robot::year
