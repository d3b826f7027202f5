#pragma once

#include <string>

#include "data/statistics/ILevelStatistics.h"
#include "ui/localization/PercentText.h"

namespace meta {

// The share of the started levels that are won, as the history shows it.
struct WinRate {
    static WinRate Of(int finished, int started) {
        return {started == 0 ? 0 : static_cast<float>(finished) / static_cast<float>(started)};
    }

    float Share = 0;

    int Percent() const { return statistics::ILevelStatistics::RoundWinPercentage(Share); }
    std::string Text() const { return ui::PercentText(Percent()); }
};

}  // namespace meta
