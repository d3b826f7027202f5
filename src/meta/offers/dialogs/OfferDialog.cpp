#include "meta/offers/dialogs/OfferDialog.h"

#include "core/audio/IAudioManager.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/OfferEvents.h"
#include "meta/offers/dialogs/OfferDialogRewardedButton.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "meta/offers/dialogs/PlayerItemCounterView.h"
#include "meta/offers/dialogs/ResourceContentView.h"

namespace meta {

void OfferDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<OfferDialogSettings>(data);
}

void OfferDialog::OnWillShow() {
    if (!_settings) return;
    _events->GetEvent<OfferDialogEvent>().Show(_settings->Offer->Name());
    const ResourceViewSettings& view = _resources->GetViewSettings(_settings->ResourceType);
    for (const auto& button : _buttons) button->SetupView(_settings);
    _counterView->SetupView(view.Sprite, _settings->CurrentAmount);
    _contentView->SetupView(view, *_settings);
    _counterView->PlayShowAnimation();
    _audioManager->PlaySound(core::SoundType::SfxPopupOffer);
}

void OfferDialog::OnWillHide() {
    for (const auto& button : _buttons) button->OnWillHide();
    if (!_settings) return;
    _events->GetEvent<OfferDialogEvent>().Close(_settings->Offer->Name());
    _counterView->PlayHideAnimation();
}

}  // namespace meta
