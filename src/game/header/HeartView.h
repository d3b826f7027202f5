#pragma once

#include "engine/scene/Component.h"
#include "game/tools/ResourceType.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class CanvasGroup;
class Image;
}  // namespace engine
namespace ui {
class ThemeColorGraphicComponent;
class UIGradient;
}  // namespace ui

namespace game {

// A life: full, or lost.
class HeartView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_foreground", &HeartView::_foreground);
        f("_canvasGroup", &HeartView::_canvasGroup);
        f("_colorTheme", &HeartView::_colorTheme);
        f("_gradient", &HeartView::_gradient);
        f("_perkMark", &HeartView::_perkMark);
        f("_defaultTheme", &HeartView::_defaultTheme);
        f("_bonusTheme", &HeartView::_bonusTheme);
    }

    void SetType(ResourceType type);
    // A life that is lost falls out of its place.
    void SetState(bool isFull, bool animate);

private:
    void Animate(bool isFull);

    engine::Ref<engine::Image> _foreground;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<ui::ThemeColorGraphicComponent> _colorTheme;
    engine::Ref<ui::UIGradient> _gradient;
    engine::Ref<engine::Node>
        _perkMark;  // tells the extra life of a level apart for those who cannot tell the colours
    ui::ThemePlace _defaultTheme;
    ui::ThemePlace _bonusTheme;
};

}  // namespace game
