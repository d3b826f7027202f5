/*
 * Declares the dialog that ties together the views of an offer: it looks up how the resource looks
 * and hands this, with the settings, to the counter and the content, while the buttons work on the
 * shared settings themselves.
 */
#pragma once

#include <vector>

#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}

namespace meta {

class GameResourcesConfig;
class OfferDialogContentView;
class OfferDialogRewardedButton;
class PlayerItemCounterView;

// Presents the running offer.
class OfferDialog final : public ui::DialogWith<OfferDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_resources", &OfferDialog::_resources);
        f("_buttons", &OfferDialog::_buttons);
        f("_counterView", &OfferDialog::_counterView);
        f("_contentView", &OfferDialog::_contentView);
        f.Inject(&OfferDialog::_audioManager, &OfferDialog::_events);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    // Has to hold an entry for the ResourceType of the settings, since the lookup uses at(), which
    // throws on a missing key.
    engine::Ref<GameResourcesConfig> _resources;
    std::vector<engine::Ref<OfferDialogRewardedButton>> _buttons;
    engine::Ref<PlayerItemCounterView> _counterView;
    engine::Ref<OfferDialogContentView> _contentView;
    core::IAudioManager* _audioManager = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
};

}  // namespace meta
