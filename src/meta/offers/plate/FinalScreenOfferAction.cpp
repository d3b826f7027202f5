/*
 * Connects the plate of the result screen to the controller: showing the screen presents a running
 * offer, the action may begin a new one, and hiding disables the plate.
 */
#include "meta/offers/plate/FinalScreenOfferAction.h"

#include "meta/offers/plate/IOfferViewController.h"
#include "meta/offers/plate/OfferView.h"

namespace meta {

FinalScreenOfferAction::Action FinalScreenOfferAction::GetAction() {
    // True if the plate has an offer, be it new or already running.
    return {[this] { return _controller->EnableWithNewOffer(_offerView.Get()) != nullptr; },
            PriorityOf("offers")};
}

void FinalScreenOfferAction::OnWillShow() {
    _controller->EnableWithCurrentOffer(_offerView.Get());
}

void FinalScreenOfferAction::OnWillHide() {
    _controller->Disable();
}

}  // namespace meta
