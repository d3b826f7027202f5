#pragma once

#include <string>
#include <string_view>

#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "engine/data/preferences/Preferences.h"

namespace ads {

// The texts and records that the mediation keeps. They reach the disk with all else at the end of the frame.
class AdPreferencesStorage {
public:
    explicit AdPreferencesStorage(engine::Preferences& preferences) : _preferences(preferences) {}

    bool Has(std::string_view key) const { return _preferences.Has(key); }
    std::string GetString(std::string_view key, std::string_view defaultValue = {}) const {
        return _preferences.GetString(key, defaultValue);
    }
    void SetString(std::string_view key, std::string_view value) { _preferences.SetString(key, value); }

    // A text that cannot be read is logged and gives the default.
    template <class T>
    T GetObject(std::string_view key, T defaultValue = {}) const {
        const std::string text = GetString(key);
        if (text.empty()) return defaultValue;
        try {
            return engine::JsonSerializer().Deserialize<T>(text);
        } catch (const std::exception& error) {
            engine::LogException(error, std::string(key) + " is damaged");
            return defaultValue;
        }
    }
    template <class T>
    void SetObject(std::string_view key, const T& value) {
        SetString(key, engine::JsonSerializer().Serialize(value));
    }

private:
    engine::Preferences& _preferences;
};

}  // namespace ads
