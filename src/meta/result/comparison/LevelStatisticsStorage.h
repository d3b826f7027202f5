#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace result {

// The stored values of the message that compares a winner with all players.
class LevelStatisticsStorage final : public data::ISaveSource {
public:
    explicit LevelStatisticsStorage(data::IStorage& storage)
        : Enabled(storage, "level_statistics_settings_toggle_db", true),
          MechanicShown(storage, "level_statistics_mechanics_was_showed_db") {}

    data::ValueData<bool> Enabled;        // the player wants the message
    data::ValueData<bool> MechanicShown;  // the message was shown at least once
};

}  // namespace result
