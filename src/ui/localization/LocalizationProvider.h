#pragma once

#include <vector>

#include "ui/localization/DeviceLanguage.h"
#include "ui/localization/LanguageSettings.h"

namespace ui {

// Knows the languages that are offered and finds the one that comes closest to a requested one.
class LocalizationProvider final {
public:
    LocalizationProvider(LanguageSettings& settings, const sdk::DeviceFacts& facts)
        : _settings(settings), _deviceLanguageProvider(facts), _fallbackDeviceLanguageProvider(facts) {}

    bool IsExist(Language language) const { return Find(language) != nullptr; }
    // If the requested language is unknown, the phone's language is used.
    Language SupportedLanguage(Language language, Language defaultLanguage) const;
    // Throws for a language that is not offered.
    const LanguageData& GetLocalization(Language language) const;
    std::vector<Language> GetLanguagesList() const;
    bool LogIfValueIsNull() const { return _settings.logIfValueIsNull; }
    Language GetDefaultLanguage() const { return _settings.defaultLang; }

private:
    Language GetSupportedLanguage(Language language, Language defaultLanguage) const;
    LanguageSource* Find(Language language) const;
    LanguageData Read(Language language) const;

    LanguageSettings& _settings;
    AndroidDeviceLanguageProvider _deviceLanguageProvider;
    EngineDeviceLanguageProvider _fallbackDeviceLanguageProvider;
};

}  // namespace ui
