#pragma once

#include <algorithm>
#include <map>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"
#include "model/ComplexityType.h"

namespace ui {

struct ItemComplexitySettings {
    std::string _keyBody;

    // The text key of the difficulty's name.
    const std::string& KeyBody() const { return _keyBody; }
    static void Fields(auto& f) { f("_keyBody", &ItemComplexitySettings::_keyBody); }
};

// The names of the difficulties, and how long a self-closing message stays:
// `assets/settings/CommonGameConfig.xml`.
class CommonGameConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("_settings", &CommonGameConfig::_settings);
        f("_dailySettings", &CommonGameConfig::_dailySettings);
        f("_visibleTextsDuration", &CommonGameConfig::_visibleTextsDuration);
        f("_minTextDuration", &CommonGameConfig::_minTextDuration);
    }

    const std::map<model::ComplexityType, ItemComplexitySettings>& Settings() const { return _settings; }
    const ItemComplexitySettings& DailySettings() const { return _dailySettings; }

    // Returns the seconds for which a text of this length is shown. See `engine::Utf16Length`.
    float GetDurationVisibleText(int amountSymbols) const {
        return std::max(_minTextDuration, _visibleTextsDuration.x +
                                              _visibleTextsDuration.y * static_cast<float>(amountSymbols));
    }

private:
    std::map<model::ComplexityType, ItemComplexitySettings> _settings;
    ItemComplexitySettings _dailySettings;
    engine::Vector2 _visibleTextsDuration;  // for any text, and for each of its letters
    float _minTextDuration = 0;
};

}  // namespace ui
