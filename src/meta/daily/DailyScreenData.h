#pragma once

#include <cstdint>

#include "ui/activities/ActivityData.h"

namespace daily {

class DailyScreenView;

// The day that the calendar shows, as it is counted for daily puzzles.
class DailyScreenData final : public ui::ScreenData {
public:
    std::int64_t GlobalDay = 0;
    bool IsFromFinalDaily = false;  // the day's puzzle has just been solved
};

}  // namespace daily
