#pragma once

#include <memory>

#include "engine/base/Event.h"

namespace core {
class ITimer;
}

namespace meta {

class IOffer;

// Makes the player one offer at a time, and none for a while after it.
class IOffersManager {
public:
    virtual ~IOffersManager() = default;

    engine::Event<> OfferStarted;
    engine::Event<> OfferEnded;

    // The running one, or none.
    virtual IOffer* Offer() const = 0;
    // Begins one if it is time for that.
    virtual IOffer* GetOrCreateOffer() = 0;
    // How long the running one stays.
    virtual std::shared_ptr<core::ITimer> OfferTimer() = 0;
    // How long there will be none.
    virtual std::shared_ptr<core::ITimer> CooldownTimer() = 0;
};

}  // namespace meta
