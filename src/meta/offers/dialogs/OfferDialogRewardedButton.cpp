/*
 * Leads from a tap to an accepted offer by way of a rewarded video. SetupView stores the settings
 * and creates a watcher for their placement; its changes and those of the connection both end in
 * UpdateState, which redraws the button. OnClick shows the video, and the offer is accepted only
 * if the reward was earned.
 */
#include "meta/offers/dialogs/OfferDialogRewardedButton.h"

#include "data/internet/IInternetManager.h"
#include "engine/ui/Image.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/OfferEvents.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace meta {

// Without a watcher the connection alone decides, which is the case before SetupView and after
// OnWillHide.
bool OfferDialogRewardedButton::IsAvailable() const {
    return _internetManager->IsActive() && (!_adWatcher || _adWatcher->IsAvailable());
}

void OfferDialogRewardedButton::SetupView(std::shared_ptr<OfferDialogSettings> settings) {
    _settings = std::move(settings);
    GetNode().SetActive(true);
    // A repeated call reuses the watcher, so AvailabilityChanged is subscribed once per watcher.
    if (!_adWatcher) {
        _adWatcher = _adWatchers->For(_settings->RewardedPlacement);
        _adWatcher->AvailabilityChanged.Subscribe(this, [this](bool) { UpdateState(); });
    }
    _adWatcher->Start();
    UpdateState();
}

void OfferDialogRewardedButton::SetEnabled(bool isEnabled) {
    DisableableButton::SetEnabled(isEnabled);
    _adsImage->SetSprite(IsAvailable() ? _availableAds : _unavailableAds);
}

void OfferDialogRewardedButton::WhenEnabled() {
    DisableableButton::WhenEnabled();
    // The connection may have changed while the button was not subscribed.
    UpdateState();
    _internetManager->OnReachabilityChanged.Subscribe(this, &OfferDialogRewardedButton::UpdateState);
}

void OfferDialogRewardedButton::WhenDisabled() {
    _internetManager->OnReachabilityChanged.Unsubscribe(this);
    if (_adWatcher) _adWatcher->Dispose();
}

void OfferDialogRewardedButton::OnClick() {
    if (!_settings) return;
    if (ui::RequireConnection(*_internetManager, *_toastsManager)) {
        // Counts the tap, before it is known whether the video will earn the reward.
        _events->GetEvent<OfferDialogEvent>().Claim(_settings->Offer->Name());
    }
    if (!_adWatcher) return;
    // The player has earned the reward, whether the dialog is still there or not.
    _adWatcher->ShowAndWait([&dialogs = *_dialogsManager, settings = _settings](bool isRewarded) {
        if (!isRewarded) return;
        // The callback doesn't capture this: its shared settings stay alive although the dialog
        // closes first.
        dialogs.Close<OfferDialog>();
        settings->Offer->Accept(true);
    });
}

}  // namespace meta
