#pragma once

#include "data/storage/IDatabase.h"
#include "engine/container/Container.h"
#include "features/events/EventsStorage.h"

namespace events {

// Makes the player one who has had events before.
inline void SkipFirstEvent(engine::Container& services) {
    auto& flags = services.Resolve<data::IDatabase>().Get<EventsStorage>();
    for (auto* flag : {&flags.Unlocked, &flags.IsTutorialShown, &flags.TutorialEventStarted})
        flag->SetValue(true);
}

}  // namespace events
