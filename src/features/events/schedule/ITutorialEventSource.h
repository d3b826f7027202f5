#pragma once

#include <optional>

#include "core/eventmachine/IEvent.h"
#include "engine/base/DateTime.h"

namespace events {

struct TutorialEventData {
    core::EventClass Type;
    engine::DateTime Start;  // of the next regular event of this class
};

// A source whose event may be a player's first one. It is bound under this interface.
class ITutorialEventSource {
public:
    virtual ~ITutorialEventSource() = default;
    // Returns nothing when the source offers no such event now.
    virtual std::optional<TutorialEventData> GetTutorialEventData() = 0;
};

}  // namespace events
