/*
 * Ties a screen's plate to the offer controller: the running offer shows as the screen opens, and
 * a new one starts only through the returned action.
 */
#include "meta/offers/FinalScreenOfferAction.h"

#include "meta/offers/IOfferViewController.h"
#include "meta/offers/OfferView.h"

namespace meta {

FinalScreenOfferAction::Action FinalScreenOfferAction::GetAction() {
    // The action yields true when the plate got an offer. It captures this, so the object must
    // outlive it.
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
