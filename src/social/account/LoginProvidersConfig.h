#pragma once

#include <string>

#include "engine/base/Owner.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class IThemesManager;
}

namespace social {

// The look of a service with which the player can sign in.
struct LoginProviderViewSettings {
    std::string Name;
    ui::ThemePlace ButtonBackgroundColor;
    ui::ThemePlace ButtonIcon;
    ui::ThemePlace ButtonIconColor;
    // These are the provider's icons for use inside a text. The first has colours of its own, the second
    // takes `IconColor`.
    ui::ThemePlace Emoji;
    ui::ThemePlace ColoredEmoji;
    ui::ThemePlace IconSprite;
    ui::ThemePlace IconColor;

    // Returns the provider's name followed by its icon, to be put into a sentence.
    std::string GetProviderText(const ui::IThemesManager& themes, bool isColored) const;

    static void Fields(auto& f) {
        f("Name", &LoginProviderViewSettings::Name);
        f("ButtonBackgroundColor", &LoginProviderViewSettings::ButtonBackgroundColor);
        f("ButtonIcon", &LoginProviderViewSettings::ButtonIcon);
        f("ButtonIconColor", &LoginProviderViewSettings::ButtonIconColor);
        f("Emoji", &LoginProviderViewSettings::Emoji);
        f("ColoredEmoji", &LoginProviderViewSettings::ColoredEmoji);
        f("IconSprite", &LoginProviderViewSettings::IconSprite);
        f("IconColor", &LoginProviderViewSettings::IconColor);
    }
};

// Like `GetProviderText`, but returns an invisible character for an unknown provider.
std::string ProviderTextOf(const LoginProviderViewSettings* settings, const ui::IThemesManager& themes,
                           bool isColored);

// The looks of all login providers: `assets/settings/LoginProvidersConfig.xml`.
class LoginProvidersConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("GoogleWebClientId", &LoginProvidersConfig::GoogleWebClientId);
        f("GoogleViewSettings", &LoginProvidersConfig::GoogleViewSettings);
        f("FacebookViewSettings", &LoginProvidersConfig::FacebookViewSettings);
        f("AppleViewSettings", &LoginProvidersConfig::AppleViewSettings);
    }

    std::string GoogleWebClientId;
    LoginProviderViewSettings GoogleViewSettings;
    LoginProviderViewSettings FacebookViewSettings;
    LoginProviderViewSettings AppleViewSettings;
};

}  // namespace social
