#pragma once

#include "engine/base/Event.h"
#include "services/ads/IAdsManager.h"

namespace sdk {
struct MaxAdInfo;
}

namespace ads {

class IAdRevenuePaidEvent {
public:
    virtual ~IAdRevenuePaidEvent() = default;
    // After each ad that was paid for, when the sum in `AdsStorage` has grown by it.
    engine::Event<AdTypes, const sdk::MaxAdInfo&> AdRevenuePaid;
};

}  // namespace ads
