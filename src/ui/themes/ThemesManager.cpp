#include "ui/themes/ThemesManager.h"

#include <vector>

#include "engine/base/Log.h"

namespace ui {

using namespace engine;

ThemesManager::ThemesManager(const ThemesConfig& themesConfig, IThemeSettings& settings)
    : _settings(settings), _themesConfig(themesConfig) {
    _listeners.reserve(100);
    if (_settings.Theme().empty()) _settings.SetTheme(_themesConfig.DefaultTheme());
}

void ThemesManager::AddListener(IThemeChangedListener* listener, bool invoke) {
    if (invoke) listener->OnThemeChanged();
    _listeners[listener] = listener;
}

void ThemesManager::ChangeTheme(const std::string& newTheme) {
    _settings.SetTheme(newTheme);
    // A new theme may show and hide objects, which then come and go as listeners. A listener that is added
    // meanwhile has read the new values already.
    std::vector<IThemeChangedListener*> listeners;
    for (const auto& [listener, life] : _listeners) listeners.push_back(listener);
    for (IThemeChangedListener* listener : listeners) {
        const auto found = _listeners.find(listener);
        if (found == _listeners.end() || !found->second) continue;
        try {
            listener->OnThemeChanged();
        } catch (...) {
            LogException(std::current_exception(), "a view kept the old theme");
        }
    }
}

}  // namespace ui
