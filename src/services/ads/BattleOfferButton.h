#pragma once

#include <memory>

#include "engine/ui/Image.h"
#include "ui/kit/buttons/DisableableButton.h"

namespace ads {

// A button that is paid with a video. Its colours and its icon tell whether there is one.
class BattleOfferButton final : public ui::DisableableButton {
public:
    static void Fields(auto& f) {
        DisableableButton::Fields(f);
        f("_icon", &BattleOfferButton::_icon);
        f("availableAds", &BattleOfferButton::_availableAds);
        f("unavailableAds", &BattleOfferButton::_unavailableAds);
    }

    void SetEnabled(bool isEnabled) override {
        DisableableButton::SetEnabled(isEnabled);
        _icon->SetSprite(isEnabled ? _availableAds : _unavailableAds);
    }

private:
    engine::Ref<engine::Image> _icon;
    std::shared_ptr<const engine::Sprite> _availableAds;
    std::shared_ptr<const engine::Sprite> _unavailableAds;
};

}  // namespace ads
