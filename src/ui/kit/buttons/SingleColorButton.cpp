/*
 * Colours the graphics from theme places instead of tinting them. Presses fade to the pressed
 * colour and back, while enabling and theme changes set the colour at once.
 */
#include "ui/kit/buttons/SingleColorButton.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"

namespace ui {

using namespace engine;

void SingleColorButton::WhenEnabled() {
    _themesManager->AddListener(this, true);
    BaseButton::WhenEnabled();
}

void SingleColorButton::OnThemeChanged() {
    Color(CurrentTheme.Place().empty() ? DefaultTheme() : CurrentTheme, 0);
}

void SingleColorButton::AnimatePressed(bool isPressed, double duration) {
    // This ends the last fade as well as the last sinking, so that two animations never pull at
    // the same colour.
    KillTweens(this);
    Sink(isPressed, duration);
    Color(isPressed ? PressedTheme() : DefaultTheme(), duration);
}

engine::Color SingleColorButton::ColorAt(const ThemePlace& place) const {
    return _themesManager->GetValue<engine::Color>(place);
}

void SingleColorButton::Color(const ThemePlace& place, double duration) {
    if (Graphics().empty()) return;
    const engine::Color color = ColorAt(place);
    if (duration == 0) {
        for (const Ref<Graphic>& graphic : Graphics()) graphic->SetColor(color);
        return;
    }
    // All fades are inserted at time 0, so the graphics change together.
    Sequence colors(this);
    for (const Ref<Graphic>& graphic : Graphics()) colors.Insert(0, ColorTo(*graphic, color, duration));
}

}  // namespace ui
