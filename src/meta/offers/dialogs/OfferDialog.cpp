/*
 * Fills the dialog's buttons, counter and content from one settings object when it is about to
 * show, and reports show and close to analytics under the offer's name.
 */
#include "meta/offers/dialogs/OfferDialog.h"

#include "core/audio/IAudioManager.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/OfferEvents.h"
#include "meta/offers/dialogs/OfferDialogRewardedButton.h"
#include "meta/offers/dialogs/PlayerItemCounterView.h"
#include "meta/offers/dialogs/ResourceContentView.h"

namespace meta {

void OfferDialog::OnWillShow() {
    _events->GetEvent<OfferDialogEvent>().Show(Data().Offer->Name());
    const ResourceViewSettings& view = _resources->GetViewSettings(Data().ResourceType);
    // The buttons get shared ownership, because the callback of a video can outlive the dialog.
    for (const auto& button : _buttons) button->SetupView(SharedData());
    // SetupView puts the counter at its hidden position, so it has to come before
    // PlayShowAnimation.
    _counterView->SetupView(view.Sprite, Data().CurrentAmount);
    _contentView->SetupView(view, Data());
    _counterView->PlayShowAnimation();
    _audioManager->PlaySound(core::SoundType::SfxPopupOffer);
}

void OfferDialog::OnWillHide() {
    for (const auto& button : _buttons) button->OnWillHide();
    _events->GetEvent<OfferDialogEvent>().Close(Data().Offer->Name());
    _counterView->PlayHideAnimation();
}

}  // namespace meta
