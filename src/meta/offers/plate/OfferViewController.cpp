/*
 * Keeps one plate in step with the running offer. The two Enable methods take over a plate, get an
 * offer and pass it to Show, which fills the plate and listens for clicks. While subscribed, the
 * start and end of an offer show or hide the same plate. Disable ends the subscriptions and
 * forgets the plate.
 */
#include "meta/offers/plate/OfferViewController.h"

#include "core/audio/IAudioManager.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/IOffersManager.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "meta/offers/plate/OfferView.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {

IOffer* OfferViewController::EnableWithCurrentOffer(OfferView* plate) {
    // Show skips a visible plate, so it is hidden first to be filled anew.
    if (plate) plate->HideWithoutAnimation();
    if (!Take(plate)) return nullptr;
    IOffer* offer = _offersManager.Offer();
    Show(offer, false);
    return offer;
}

IOffer* OfferViewController::EnableWithNewOffer(OfferView* plate) {
    // A plate that is in use already stays as it is, so an offer visible on it isn't animated a
    // second time.
    if (plate && plate != _plate.Get()) plate->HideWithoutAnimation();
    if (!Take(plate)) return nullptr;
    IOffer* offer = _offersManager.GetOrCreateOffer();
    Show(offer, true);
    return offer;
}

bool OfferViewController::Take(OfferView* plate) {
    _plate = plate;
    // The flag prevents a second subscription when plates are enabled repeatedly without Disable
    // in between.
    if (plate && !_subscribed) {
        _subscribed = true;
        _offersManager.OfferStarted.Subscribe(this, &OfferViewController::OnOfferStarted);
        _offersManager.OfferEnded.Subscribe(this, &OfferViewController::OnOfferEnded);
    }
    return plate;
}

void OfferViewController::Disable() {
    if (_plate) {
        _plate->Disable();
        _plate->Clicked().Unsubscribe(this);
    }
    _plate = nullptr;
    _offersManager.OfferStarted.Unsubscribe(this);
    _offersManager.OfferEnded.Unsubscribe(this);
    _subscribed = false;
}

void OfferViewController::OnOfferStarted() {
    Show(_offersManager.GetOrCreateOffer(), true);
}

void OfferViewController::OnOfferEnded() {
    if (_plate) _plate->Hide();
}

void OfferViewController::Show(IOffer* offer, bool animate) {
    if (!offer || !_plate || _plate->IsVisible()) return;
    // Show can run many times for one plate; without this a single click would be handled more
    // than once.
    _plate->Clicked().Unsubscribe(this);
    _plate->Clicked().Subscribe(this, &OfferViewController::OnClicked);
    _plate->SetupView(offer->ViewConfig(), _offersManager.OfferTimer(), offer->ResourceAmount());
    if (animate) {
        _audioManager.PlaySound(core::SoundType::SfxOfferPlateShow);
        _plate->Show();
    } else {
        _plate->ShowWithoutAnimation();
    }
}

void OfferViewController::OnClicked() {
    // The offer is asked for at the click, so the dialog gets the one that is valid then, and
    // doesn't open if there is none.
    if (IOffer* offer = _offersManager.GetOrCreateOffer()) {
        _dialogsManager.Open<OfferDialog>(offer->GetOfferDialogSettings());
    }
}

}  // namespace meta
