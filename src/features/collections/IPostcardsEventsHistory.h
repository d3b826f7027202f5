#pragma once

#include "engine/base/Event.h"

namespace collections {

// The postcards that the player has put together.
class IPostcardsEventsHistory {
public:
    virtual ~IPostcardsEventsHistory() = default;
    engine::Event<> Changed;
};

}  // namespace collections
