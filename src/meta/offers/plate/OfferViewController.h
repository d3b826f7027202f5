/*
 * Declares the controller that remembers the current plate, follows the start and end of offers
 * while subscribed, and opens the offer's dialog on a click.
 */
#pragma once

#include "engine/base/Owner.h"
#include "meta/offers/plate/IOfferViewController.h"

namespace core {
class IAudioManager;
}
namespace ui {
class IDialogsManager;
}

namespace meta {

class IOffersManager;

class OfferViewController final : public engine::Owner, public IOfferViewController {
public:
    OfferViewController(IOffersManager& offersManager, ui::IDialogsManager& dialogsManager,
                        core::IAudioManager& audioManager)
        : _offersManager(offersManager), _dialogsManager(dialogsManager), _audioManager(audioManager) {}

    IOffer* EnableWithCurrentOffer(OfferView* plate) override;
    IOffer* EnableWithNewOffer(OfferView* plate) override;
    void Disable() override;

private:
    // Returns false without a plate, and the callers then return null without asking for an offer.
    bool Take(OfferView* plate);
    void OnOfferStarted();
    void OnOfferEnded();
    void Show(IOffer* offer, bool animate);
    void OnClicked();

    IOffersManager& _offersManager;
    ui::IDialogsManager& _dialogsManager;
    core::IAudioManager& _audioManager;
    // Null after Disable; Show and OnOfferEnded check for that.
    engine::Ref<OfferView> _plate;
    // Stands for both offer events, which are subscribed and unsubscribed together.
    bool _subscribed = false;
};

}  // namespace meta
