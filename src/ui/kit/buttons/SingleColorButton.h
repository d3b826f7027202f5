#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/IThemesManager.h"
#include "ui/themes/ThemePlace.h"

namespace ui {

// A button whose graphics all have one colour of the theme, and another one while it is pressed.
class SingleColorButton : public BaseButton, public IThemeChangedListener {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_defaultTheme", &SingleColorButton::_defaultTheme);
        f("_pressedTheme", &SingleColorButton::_pressedTheme);
        f.Inject(&SingleColorButton::_themesManager);
    }

    // Derived buttons whose colours depend on their state return other theme places.
    virtual const ThemePlace& DefaultTheme() const { return _defaultTheme; }
    virtual const ThemePlace& PressedTheme() const { return _pressedTheme; }
    // If this names a theme place, the button takes its colour from there when the theme changes.
    ThemePlace CurrentTheme;

    engine::Color PressedColor() const override { return ColorAt(PressedTheme()); }
    void AnimatePressed(bool isPressed, double duration) override;
    void OnThemeChanged() override;

protected:
    void WhenEnabled() override;
    void WhenDisabled() override { _themesManager->RemoveListener(this); }

    // Gives all graphics the colour of a theme place.
    void Color(const ThemePlace& place, double duration);

private:
    engine::Color ColorAt(const ThemePlace& place) const;

    ThemePlace _defaultTheme;
    ThemePlace _pressedTheme;
    IThemesManager* _themesManager = nullptr;
};

}  // namespace ui
