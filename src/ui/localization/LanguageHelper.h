#pragma once

#include <string>
#include <string_view>

#include "ui/localization/Language.h"

namespace ui {

// Turns languages into culture codes such as "pt-br" and back.
class LanguageHelper {
public:
    // Returns "unknown" for a language without a code.
    static std::string_view GetLanguageCode(Language language);
    // The code must be in lower case.
    static Language GetLanguage(std::string_view langCode);
    // Finds a language by the English name under which the system knows it.
    static Language ToLocalizationLanguage(std::string_view systemLanguage);
    // Returns the system's name for a language. The system knows no regions, and calls what it does not know
    // "Unknown".
    static std::string ToEngineSystemLanguage(Language language);
};

}  // namespace ui
