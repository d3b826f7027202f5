#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace events {

// What the timed events have in common.
class EventsStorage final : public data::ISaveSource {
public:
    explicit EventsStorage(data::IStorage& storage) : IsTutorialShown(storage, "events_tutorial_shown") {}

    data::ValueData<bool> IsTutorialShown;
};

}  // namespace events
