#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace daily {

// What the daily puzzle remembers.
class DailyStorage final : public data::ISaveSource {
public:
    explicit DailyStorage(data::IStorage& storage)
        : IsUnlocked(storage, "is_unlocked_sudoku_of_day_db"),
          IsTutorialShown(storage, "daily_tutorial_shown_db"),
          VisitedToday(storage, "daily_screen_visited_today"),
          ShowHowToPlay(storage, "can_show_help_daily_dialog_db", true) {}

    data::ValueData<bool> IsUnlocked;
    data::ValueData<bool> IsTutorialShown;  // it has been queued
    data::ValueData<bool> VisitedToday;
    data::ValueData<bool> ShowHowToPlay;
};

}  // namespace daily
