/*
 * Declares a button that shows a video and accepts the offer once the reward is earned. Its look
 * depends on two sources, the internet connection and the ad watcher, and UpdateState brings both
 * together through SetEnabled. A tap does nothing until SetupView has run, and OnWillHide ends the
 * use of the watcher.
 */
#pragma once

#include "services/ads/AdWatcher.h"
#include "ui/kit/buttons/DisableableButton.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IInternetManager;
}
namespace engine {
class Image;
class Sprite;
}  // namespace engine
namespace ui {
class IDialogsManager;
class IToastsManager;
}  // namespace ui

namespace meta {

class OfferDialogSettings;

// Takes the offer for a video. While there is no video it looks disabled, but can be pressed: then the player
// is told why.
class OfferDialogRewardedButton final : public ui::DisableableButton {
public:
    static void Fields(auto& f) {
        DisableableButton::Fields(f);
        f("_adsImage", &OfferDialogRewardedButton::_adsImage);
        f("_availableAds", &OfferDialogRewardedButton::_availableAds);
        f("_unavailableAds", &OfferDialogRewardedButton::_unavailableAds);
        f.Inject(&OfferDialogRewardedButton::_adWatchers, &OfferDialogRewardedButton::_internetManager,
                 &OfferDialogRewardedButton::_toastsManager, &OfferDialogRewardedButton::_dialogsManager,
                 &OfferDialogRewardedButton::_events);
    }

    bool IsAvailable() const;
    void SetupView(std::shared_ptr<OfferDialogSettings> settings);
    // Without a watcher OnClick starts no video, and the next SetupView asks the factory for a new
    // one, for the placement of the new settings.
    void OnWillHide() { _adWatcher = nullptr; }
    // Also chooses the sprite, by IsAvailable() and not by the argument.
    void SetEnabled(bool isEnabled) override;
    void OnClick() override;

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void UpdateState() { SetEnabled(IsAvailable()); }

    engine::Ref<engine::Image> _adsImage;
    std::shared_ptr<const engine::Sprite> _availableAds;
    std::shared_ptr<const engine::Sprite> _unavailableAds;

    ads::AdWatcherFactory* _adWatchers = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
    // Null until SetupView. Shared, because the callback of a video keeps it beyond the dialog.
    std::shared_ptr<OfferDialogSettings> _settings;
    engine::Owned<ads::AdWatcher> _adWatcher;
};

}  // namespace meta
