#pragma once

#include <string>

#include "ui/themes/ThemesConfig.h"

namespace ui {

class IThemeChangedListener {
public:
    virtual ~IThemeChangedListener() = default;
    virtual void OnThemeChanged() = 0;
};

// Keeps the name of the theme that the player chose.
class IThemeSettings {
public:
    virtual ~IThemeSettings() = default;
    virtual std::string Theme() const = 0;
    virtual void SetTheme(const std::string& theme) = 0;
};

// Returns the value of a named place in the current theme, and tells its listeners when that theme changes.
class IThemesManager {
public:
    virtual ~IThemesManager() = default;
    virtual std::string Theme() const = 0;
    virtual const ThemesConfig& Config() const = 0;

    template <class T>
    T GetValue(std::string_view place) const {
        return Config().GetValue<T>(Theme(), place);
    }

    // With `invoke` the listener is called at once, too. Adding a listener twice has no further effect.
    virtual void AddListener(IThemeChangedListener* listener, bool invoke) = 0;
    virtual void RemoveListener(IThemeChangedListener* listener) = 0;
    virtual void ChangeTheme(const std::string& newTheme) = 0;
};

}  // namespace ui
