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

    // Returns the running offer, or null.
    virtual IOffer* Offer() const = 0;
    // Returns the running offer, or begins a new one if it is time for that.
    virtual IOffer* GetOrCreateOffer() = 0;
    // Returns the timer that runs until the current offer expires.
    virtual std::shared_ptr<core::ITimer> OfferTimer() = 0;
    // Returns the timer that runs until the next offer may begin.
    virtual std::shared_ptr<core::ITimer> CooldownTimer() = 0;
};

}  // namespace meta
