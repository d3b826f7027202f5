/*
 * Puts an offer on the plate as a message, which counts as shown only if no offer was running
 * before.
 */
#include "meta/offers/plate/OfferMessage.h"

#include "meta/offers/plate/IOfferViewController.h"
#include "meta/offers/plate/OfferView.h"

namespace meta {

OfferMessage::OfferMessage(IOfferViewController& controller, OfferView* plate, std::function<void()> onShown,
                           int priority)
    : _controller(controller), _plate(plate), _onShown(std::move(onShown)), _priority(priority) {}

bool OfferMessage::Show() {
    // This call already puts a running offer on the plate, so nothing is left for the message to
    // do.
    if (_controller.EnableWithCurrentOffer(_plate.Get())) return false;
    const IOffer* offer = _controller.EnableWithNewOffer(_plate.Get());
    if (_onShown) _onShown();
    return offer;
}

}  // namespace meta
