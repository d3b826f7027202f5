#pragma once

#include <string>

#include "engine/base/Event.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

// What the rest of the game needs to know of ads. A button that offers a video uses an `AdWatcher`.
class IAdsManager {
public:
    virtual ~IAdsManager() = default;
    // Returns true from the request for an ad that covers the whole game until it is closed or has failed.
    virtual bool IsFullScreenAdDisplaying() const = 0;

    // Passes the ad unit, its type, what happened, and the placement.
    engine::Event<const std::string&, AdTypes, AdEvents, const std::string&> AdEvent;
};

}  // namespace ads
