#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace events {

// What the timed events have in common. The tutorial event is the first event of a player.
class EventsStorage final : public data::ISaveSource {
public:
    explicit EventsStorage(data::IStorage& storage);

    // Takes the end of a past event that a cloud save has brought. The earliest end counts.
    void TrySetTutorialEventEndTime(engine::DateTime dateTime);

    data::ValueData<bool> Unlocked;
    data::ValueData<bool> IsTutorialShown;       // the hand has pointed at the button of an event
    data::ValueData<bool> TutorialEventStarted;  // the first event was chosen, or the player is past it
    data::ValueData<engine::DateTime> TutorialEventEndTime;
};

}  // namespace events
