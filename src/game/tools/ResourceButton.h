#pragma once

#include "game/tools/ResourceType.h"
#include "ui/kit/buttons/SingleColorButton.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace ui {
class StyleSwitch;
class UIGradient;
}  // namespace ui

namespace game {

// A tool with a badge that counts its uses. When none is left and a video pays for one, the badge shows that,
// and whether there is a video.
class ResourceButton : public ui::SingleColorButton {
public:
    static void Fields(auto& f) {
        SingleColorButton::Fields(f);
        f("_perkGradient", &ResourceButton::_perkGradient);
        f("_textBackground", &ResourceButton::_textBackground);
        f("_text", &ResourceButton::_text);
        f("_adsAvailableView", &ResourceButton::_adsAvailableView);
        f("_adsUnavailableView", &ResourceButton::_adsUnavailableView);
    }

    // Whether videos pay for this tool.
    bool CanUseAds = true;

    virtual void UpdateCount(int count, ResourceType type);
    void SetAdsViewVisible(bool isVisible);
    void SetAdAvailable(bool isAvailable, bool animate = true);

    ui::StyleSwitch& TextBackground() const { return *_textBackground; }
    engine::Label& Text() const { return *_text; }
    engine::CanvasGroup& AdsAvailableView() const { return *_adsAvailableView; }
    engine::CanvasGroup& AdsUnavailableView() const { return *_adsUnavailableView; }

protected:
    void UpdateStyle(bool isActive, ResourceType type);

private:
    engine::Ref<ui::UIGradient> _perkGradient;
    engine::Ref<ui::StyleSwitch> _textBackground;
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::CanvasGroup> _adsAvailableView;
    engine::Ref<engine::CanvasGroup> _adsUnavailableView;
};

}  // namespace game
