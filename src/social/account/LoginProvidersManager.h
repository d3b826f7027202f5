#pragma once

#include "ui/themes/ThemePlace.h"

namespace social {

// How a service looks with which one can sign in.
struct LoginProviderViewSettings {
    ui::ThemePlace IconSprite;
    ui::ThemePlace IconColor;
};

// Knows the services with which one can sign in.
class LoginProvidersManager {
public:
    virtual ~LoginProvidersManager() = default;
    // Of the one with which the player is signed in, or none.
    virtual const LoginProviderViewSettings* GetCurrentViewSettings() const = 0;
};

}  // namespace social
