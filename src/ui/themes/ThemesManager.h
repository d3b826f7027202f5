/*
 * Keeps the listeners and tells them of a new theme, while the theme's name stays in the settings
 * and its values in the config, both of which must outlive the manager.
 */
#pragma once

#include <unordered_map>

#include "ui/themes/IThemesManager.h"

namespace ui {

class ThemesManager final : public IThemesManager {
public:
    ThemesManager(const ThemesConfig& themesConfig, IThemeSettings& settings);

    std::string Theme() const override { return _settings.Theme(); }
    const ThemesConfig& Config() const override { return _themesConfig; }
    void AddListener(IThemeChangedListener* listener, bool invoke) override;
    void RemoveListener(IThemeChangedListener* listener) override { _listeners.erase(listener); }
    void ChangeTheme(const std::string& newTheme) override;

private:
    IThemeSettings& _settings;
    const ThemesConfig& _themesConfig;
    // The pointer as key keeps one entry for a listener that is added twice. ChangeTheme skips an
    // entry whose Ref is empty.
    std::unordered_map<IThemeChangedListener*, engine::Ref<IThemeChangedListener>> _listeners;
};

}  // namespace ui
