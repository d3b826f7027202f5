#pragma once

#include "ui/kit/widgets/BaseScreenWidget.h"

namespace meta {

class IOffer;

// The plate on which a screen shows the running offer.
class OfferView final : public ui::BaseScreenWidget {};

// Drives the plate of the screen that is shown.
class IOfferViewController {
public:
    virtual ~IOfferViewController() = default;
    // Both return the offer that the plate shows, or none; so they do when there is no plate.
    virtual IOffer* EnableWithCurrentOffer(OfferView* plate) = 0;
    virtual IOffer* EnableWithNewOffer(OfferView* plate) = 0;
    virtual void Disable() = 0;
};

}  // namespace meta
