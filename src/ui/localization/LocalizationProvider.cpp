/*
 * Resolves a requested language to one that is offered, and loads its texts on first use. An
 * unknown request is replaced by the device's language, then checked for an exact match, then for
 * near codes, and ends at the caller's default. Loaded texts are stored in the shared settings
 * object, so later calls for the same language return the same data without reading again.
 */
#include "ui/localization/LocalizationProvider.h"

#include <stdexcept>

#include "ui/localization/LanguageHelper.h"

namespace ui {

using namespace engine;

Language LocalizationProvider::SupportedLanguage(Language language, Language defaultLanguage) const {
    // The second provider is asked only if the first one finds nothing, and an explicit request
    // asks neither.
    if (language == Language::Unknown) language = _deviceLanguageProvider.GetDeviceLanguage();
    if (language == Language::Unknown) language = _fallbackDeviceLanguageProvider.GetDeviceLanguage();
    return GetSupportedLanguage(language, defaultLanguage);
}

Language LocalizationProvider::GetSupportedLanguage(Language language, Language defaultLanguage) const {
    if (language == Language::Unknown) return defaultLanguage;
    if (IsExist(language)) return language;
    // A region may stand for its language, and a language for its home region: "pt" for "pt-pt".
    const std::string_view code = LanguageHelper::GetLanguageCode(language);
    // For "pt-br" this gives "pt", and the loop then tries "pt" and "pt-pt". A code without a
    // hyphen stays whole, since substr accepts npos as a length.
    const std::string main(code.substr(0, code.find('-')));
    for (const std::string& near : {main, main + "-" + main}) {
        const Language candidate = LanguageHelper::GetLanguage(near);
        if (candidate != Language::Unknown && IsExist(candidate)) return candidate;
    }
    return defaultLanguage;
}

const LanguageData& LocalizationProvider::GetLocalization(Language language) const {
    LanguageSource* source = Find(language);
    if (!source) {
        throw std::invalid_argument("File from language " + EnumExtensions<Language>::ToString(language) +
                                    " is not exist");
    }
    // If Read throws, nothing is stored and the next call tries again. The returned reference
    // points into the stored object.
    if (!source->language) source->language = std::make_shared<LanguageData>(Read(language));
    return *source->language;
}

LanguageData LocalizationProvider::Read(Language language) const {
    LanguageData data = ReadLanguage(_settings.folder + "/" + EnumExtensions<Language>::ToString(language),
                                     _settings.casesSelectionPattern);
    // The texts from the folder itself are merged into those of the language's own subfolder, so
    // the stored object holds both.
    data.FillFrom(ReadLanguage(_settings.folder, _settings.casesSelectionPattern));
    return data;
}

std::vector<Language> LocalizationProvider::GetLanguagesList() const {
    std::vector<Language> languages;
    for (const LanguageSource& source : _settings.languageItems) {
        if (source.use) languages.push_back(source.lang);
    }
    return languages;
}

LanguageSource* LocalizationProvider::Find(Language language) const {
    for (LanguageSource& source : _settings.languageItems) {
        // This points into the settings' own list, not to a copy, because GetLocalization stores
        // the loaded texts through it. An entry that is not in use counts as absent.
        if (source.use && source.lang == language) return &source;
    }
    return nullptr;
}

}  // namespace ui
