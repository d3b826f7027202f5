/*
 * Looks up the configuration of a language and fills in entries for languages that are in use but
 * have none.
 */
#include "meta/settings/LanguagesConfig.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Text.h"
#include "ui/localization/LanguageSettings.h"

namespace meta {

using ui::Language;

// The pointer refers to an element of _languages, so it should not be kept across Validate, which
// may add elements.
const LanguageConfig* LanguagesConfig::Find(Language language) const {
    const auto found = std::ranges::find(_languages, language, &LanguageConfig::Language);
    return found == _languages.end() ? nullptr : &*found;
}

const LanguageConfig& LanguagesConfig::Get(Language language) const {
    if (const LanguageConfig* config = Find(language)) return *config;
    throw std::out_of_range("no such language: " + engine::EnumExtensions<Language>::ToString(language));
}

// A language named German would get the key "language.german". Existing entries are left as they
// are, and a language listed twice is added once, since Find already sees the new entry.
void LanguagesConfig::Validate() {
    for (const ui::LanguageSource& source : _languageSettings->languageItems) {
        if (!source.use || Find(source.lang)) continue;
        const std::string name = engine::EnumExtensions<Language>::ToString(source.lang);
        _languages.emplace_back(source.lang, "language." + engine::ToLowerAscii(name));
    }
}

}  // namespace meta
