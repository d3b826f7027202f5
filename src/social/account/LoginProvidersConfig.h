#pragma once

#include <string>

#include "engine/base/Owner.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class IThemesManager;
}

namespace social {

// How a service looks with which one can sign in.
struct LoginProviderViewSettings {
    std::string Name;
    ui::ThemePlace ButtonBackgroundColor;
    ui::ThemePlace ButtonIcon;
    ui::ThemePlace ButtonIconColor;
    // Pictures inside a text. The first has colours of its own, the second takes `IconColor`.
    ui::ThemePlace Emoji;
    ui::ThemePlace ColoredEmoji;
    ui::ThemePlace IconSprite;
    ui::ThemePlace IconColor;

    // Returns the name and the sign behind it, to be put into a sentence.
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

// The same for a provider that may be unknown; then it returns a character that is never seen.
std::string ProviderTextOf(const LoginProviderViewSettings* settings, const ui::IThemesManager& themes,
                           bool isColored);

// `assets/settings/LoginProvidersConfig.xml`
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
