#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace streaks {

// What is remembered of the streaks.
class StreaksStorage final : public data::ISaveSource {
public:
    explicit StreaksStorage(data::IStorage& storage)
        : Unlocked(storage, "streaks_unlocked"),
          RecoverDialogDate(storage, "streaks_recover_dialog_date"),
          HasActiveStreak(storage, "streaks_active"),
          Streaks(storage, "streaks_history"),
          Record(storage, "streaks_record", -1) {}

    data::ValueData<bool> Unlocked;
    data::ValueData<engine::DateTime> RecoverDialogDate;  // when the offer was last answered
    data::ValueData<bool> HasActiveStreak;                // the last streak of the history still runs
    data::ValueData<std::string> Streaks;                 // read and write it through `IStreaksDataStorage`
    data::ValueData<int> Record;
};

}  // namespace streaks
