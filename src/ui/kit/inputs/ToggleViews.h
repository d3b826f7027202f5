#pragma once

#include <string>

#include "ui/kit/inputs/Toggle.h"
#include "ui/themes/ThemeComponents.h"

namespace engine {
class CanvasGroup;
}

namespace ui {

// A toggle view that shows or hides a check mark.
class CheckboxView final : public BaseToggleView {
public:
    static void Fields(auto& f) {
        BaseToggleView::Fields(f);
        f("_checkMark", &CheckboxView::_checkMark);
    }

    void UpdateState(bool isEnabled, bool animate) override;

private:
    engine::Ref<engine::CanvasGroup> _checkMark;  // the alpha of its image belongs to the theme
};

// How all switches look: `assets/settings/Toggle.xml`.
class ToggleConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("_disableEnableXPosition", &ToggleConfig::_disableEnableXPosition);
        f("_enablePlacementThemeBackground", &ToggleConfig::_enablePlacementThemeBackground);
        f("_disablePlacementThemeBackground", &ToggleConfig::_disablePlacementThemeBackground);
        f("_enablePlacementThemeForeground", &ToggleConfig::_enablePlacementThemeForeground);
        f("_disablePlacementThemeForeground", &ToggleConfig::_disablePlacementThemeForeground);
    }

    // Returns the knob's horizontal positions: x when the switch is off, y when it is on.
    engine::Vector2 DisableEnableXPosition() const { return _disableEnableXPosition; }
    const ThemePlace& GetPlacement(bool isBackground, bool isEnable) const;

private:
    engine::Vector2 _disableEnableXPosition;
    ThemePlace _enablePlacementThemeBackground;
    ThemePlace _disablePlacementThemeBackground;
    ThemePlace _enablePlacementThemeForeground;
    ThemePlace _disablePlacementThemeForeground;
};

// A switch whose knob slides.
class ToggleView : public BaseToggleView {
public:
    static void Fields(auto& f) {
        BaseToggleView::Fields(f);
        f("_toggleConfig", &ToggleView::_toggleConfig);
        f("_background", &ToggleView::_background);
        f("_foreground", &ToggleView::_foreground);
        f("_pointRectTransform", &ToggleView::_pointRectTransform);
        f("_pointBoundsOverride", &ToggleView::_pointBoundsOverride);
    }

    void UpdateState(bool isEnabled, bool animate) override;

private:
    engine::Ref<ToggleConfig> _toggleConfig;
    engine::Ref<ThemeColorGraphicComponent> _background;
    engine::Ref<ThemeColorGraphicComponent> _foreground;
    engine::Ref<engine::Node> _pointRectTransform;
    engine::Vector2 _pointBoundsOverride;  // takes the place of the positions in the settings
};

}  // namespace ui
