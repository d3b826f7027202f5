#pragma once

#include <string>
#include <string_view>

#include "engine/base/StringMap.h"
#include "engine/scene/Classes.h"

namespace core {

// Whether the messages of one category are shown, and how they begin.
class LogCategorySettings {
public:
    static void Fields(auto& f) { f("_enabled", &LogCategorySettings::_enabled); }

    bool Enabled() const { return _enabled; }
    const std::string& Tag() const { return _formattedTag; }  // "[Firebase] "
    void SetTag(const std::string& tag) { _formattedTag = tag.empty() ? "" : "[" + tag + "] "; }

private:
    bool _enabled = true;
    std::string _formattedTag;
};

// The categories of the diagnostic log: assets/settings/LoggerConfig.xml. What belongs to none of them has
// the settings and the tag of the default one.
class LoggerConfig final : public engine::Owner, public engine::IValidated {
public:
    static void Fields(auto& f) {
        f("_defaultTag", &LoggerConfig::_defaultTag);
        f("_defaultTagSettings", &LoggerConfig::_defaultTagSettings);
        f("_tagsMap", &LoggerConfig::_tagsMap);
    }
    void Validate() override {
        _defaultTagSettings.SetTag(_defaultTag);
        for (auto& [tag, settings] : _tagsMap) settings.SetTag(tag);
    }

    const LogCategorySettings& GetSettingsForTag(std::string_view tag) const {
        const auto found = _tagsMap.find(tag);
        return found == _tagsMap.end() ? _defaultTagSettings : found->second;
    }

private:
    std::string _defaultTag;
    LogCategorySettings _defaultTagSettings;
    engine::StringMap<LogCategorySettings> _tagsMap;
};

}  // namespace core
