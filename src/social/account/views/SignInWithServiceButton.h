/*
 * Dresses a button in the look of one login provider: Init passes the colours, the icon and the
 * name from the provider's settings to the components that Fields lists.
 */
#pragma once

#include "social/account/LoginProvidersConfig.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"

namespace social {

// Offers one login provider, by its name and its icon.
class SignInWithServiceButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_buttonBackground", &SignInWithServiceButton::_buttonBackground);
        f("_icon", &SignInWithServiceButton::_icon);
        f("_iconColor", &SignInWithServiceButton::_iconColor);
        f("_text", &SignInWithServiceButton::_text);
    }

    // The four references must be filled before this call, since each is dereferenced at once.
    void Init(const LoginProviderViewSettings& settings) {
        _buttonBackground->UpdatePlace(settings.ButtonBackgroundColor);
        _icon->UpdatePlace(settings.ButtonIcon);
        _iconColor->UpdatePlace(settings.ButtonIconColor);
        // The name is the only argument of the label's format, so the words around it belong to
        // the label.
        _text->SetFormat({settings.Name});
    }

private:
    engine::Ref<ui::ThemeColorGraphicComponent> _buttonBackground;
    engine::Ref<ui::ThemeIconImageComponent> _icon;
    engine::Ref<ui::ThemeColorGraphicComponent> _iconColor;
    engine::Ref<ui::LocalizedLabel> _text;
};

}  // namespace social
