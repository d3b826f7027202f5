#pragma once

namespace meta {

class IOffer;
class OfferView;

// Drives the plate of the screen that is shown.
class IOfferViewController {
public:
    virtual ~IOfferViewController() = default;
    // Both return the offer that the plate shows, or null if there is no offer or no plate.
    virtual IOffer* EnableWithCurrentOffer(OfferView* plate) = 0;
    virtual IOffer* EnableWithNewOffer(OfferView* plate) = 0;
    virtual void Disable() = 0;
};

}  // namespace meta
