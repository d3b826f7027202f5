/*
 * Looks up languages, places them in a grid and completes the list from the language settings.
 * Validate rejects a column count below one, by which the two layout methods divide.
 */
#include "meta/settings/languages/LanguagesConfig.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Text.h"
#include "ui/localization/LanguageSettings.h"

namespace meta {

using ui::Language;

const LanguageConfig* LanguagesConfig::Find(Language language) const {
    const auto found = std::ranges::find(_languages, language, &LanguageConfig::Language);
    // Points into the list, so it holds just until the list grows.
    return found == _languages.end() ? nullptr : &*found;
}

const LanguageConfig& LanguagesConfig::Get(Language language) const {
    if (const LanguageConfig* config = Find(language)) return *config;
    throw std::out_of_range("no such language: " + engine::EnumExtensions<Language>::ToString(language));
}

engine::Vector2 LanguagesConfig::PositionOf(int index) const {
    // With 2 columns, index 3 is in row 1, column 1: one width to the right and one height down.
    const int row = index / _columns;
    return _startPosition + engine::Vector2(_oneItemWidth * static_cast<float>(index % _columns),
                                            -_oneItemHeight * static_cast<float>(row));
}

float LanguagesConfig::AllItemHeight() const {
    // Rounds up: 5 languages in 2 columns give 6 / 2 = 3 rows.
    const int rows = (static_cast<int>(_languages.size()) + _columns - 1) / _columns;
    return _oneItemHeight * static_cast<float>(rows);
}

void LanguagesConfig::Validate() {
    if (_columns < 1) throw std::invalid_argument("the languages need at least one column");
    for (const ui::LanguageSource& source : _languageSettings->languageItems) {
        // Entries already present are kept, and a language listed twice is added once.
        if (!source.use || Find(source.lang)) continue;
        const std::string name = engine::EnumExtensions<Language>::ToString(source.lang);
        _languages.emplace_back(source.lang, "language." + engine::ToLowerAscii(name));
    }
}

}  // namespace meta
