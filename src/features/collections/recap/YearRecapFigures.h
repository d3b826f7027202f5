#pragma once

#include <cstdint>

#include "engine/base/DateTime.h"
#include "model/ComplexityType.h"

// What the slides tell. Levels, points and places are those of the recap year; all else counts from the
// player's first day to the end of that year. Daily puzzles count like a sixth difficulty.
namespace recap {

class YearRecapDataCalculator;

struct GeneralFigures {
    std::int64_t DaysInGame = 0;
    std::int64_t LevelsCompleted = 0;
    std::int64_t Points = 0;

    static GeneralFigures Of(const YearRecapDataCalculator& calculator, engine::DateTime now);
};

struct PlayStyleFigures {
    model::ComplexityType Favorite = model::ComplexityType::Easy;
    std::int64_t AverageTime = 0;  // in seconds; each difficulty with a win weighs the same
    std::int64_t BestTime = 0;

    static PlayStyleFigures Of(const YearRecapDataCalculator& calculator);
};

struct AccuracyFigures {
    std::int64_t WinsNoMistakes = 0;
    int WinRate = 0;  // in percent
    std::int64_t BestWinStreak = 0;

    static AccuracyFigures Of(const YearRecapDataCalculator& calculator);
};

}  // namespace recap
