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
    // This is raised after each ad that was paid for, once its revenue has been added to the sum in
    // `AdsStorage`.
    engine::Event<AdTypes, const sdk::MaxAdInfo&> AdRevenuePaid;
};

}  // namespace ads
