#pragma once

#include <functional>
#include <string>

#include "core/loading/Loadable.h"

namespace analytics {

// Starts the service that tells where players come from. Its `Load` ends when the id of this install is
// known, by which other services know the player, or after a few seconds without it.
class IAppsflyerManager : public core::IAsyncLoadable {
public:
    virtual bool HasAppsFlyerId() const = 0;
    virtual std::string AppsFlyerId() const = 0;  // empty while there is none
    // Calls the handler when the id arrives, however late, or at once if it is there.
    virtual void WhenIdKnown(engine::Owner* subscriber,
                             std::function<void(const std::string& id)> handler) = 0;
};

}  // namespace analytics
