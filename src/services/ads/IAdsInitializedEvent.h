#pragma once

#include <functional>

#include "engine/base/Owner.h"

namespace ads {

class IAdsInitializedEvent {
public:
    virtual ~IAdsInitializedEvent() = default;
    // Calls the handler when the ad service has started, or at once if it has already.
    virtual void WhenInitialized(engine::Owner* subscriber, std::function<void()> handler) = 0;
};

}  // namespace ads
