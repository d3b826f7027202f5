/*
 * Enters the concrete theme components, values and groups in one call, which ThemesInstaller makes
 * before it loads the config.
 */
#include "ui/themes/ThemeClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"

namespace ui {

using namespace engine;

// A group keeps its children as IThemeBase pointers, so the field does not tell a child's kind. A
// new kind of value or component needs its own line here before it can be named.
void EnterThemeClasses() {
    EnterClass<PlacesGroupTheme>();
    EnterClass<PlacesGroupThemeAsset>();
    EnterClass<StyleSwitch>();
    EnterClass<ThemeBool>();
    EnterClass<ThemeCanvasGroupAlpha>();
    EnterClass<ThemeColor>();
    EnterClass<ThemeColorGraphicComponent>();
    EnterClass<ThemeFloat>();
    EnterClass<ThemeGradient>();
    EnterClass<ThemeGradientImageComponent>();
    EnterClass<ThemeIconImageComponent>();
    EnterClass<ThemeObjectActivity>();
    EnterClass<ThemesConfig>();
    EnterClass<ThemeSprite>();
    EnterClass<ThemeString>();
    EnterClass<ThemeTextStyleComponent>();
    EnterClass<UIGradient>();
}

}  // namespace ui
