#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace consent {

// What is remembered of the reminder.
class IdfaAllowTrackingStorage final : public data::ISaveSource {
public:
    static constexpr std::int64_t Never = -1;

    explicit IdfaAllowTrackingStorage(data::IStorage& storage)
        : LastShowLevel(storage, "last_allow_tracking_level", Never),
          ProceededToSettings(storage, "allow_tracking_proceeded_to_settings") {}

    data::ValueData<std::int64_t> LastShowLevel;  // how many levels were finished then
    data::ValueData<bool> ProceededToSettings;    // the player went to the settings and has not come back yet
};

}  // namespace consent
