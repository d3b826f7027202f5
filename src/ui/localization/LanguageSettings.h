#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Owner.h"
#include "ui/localization/Language.h"
#include "ui/localization/LanguageData.h"

namespace ui {

struct LanguageSource {
    bool use = true;
    Language lang = Language::English;
    std::shared_ptr<const LanguageData> language;  // read at its first use

    static void Fields(auto& f) {
        f("use", &LanguageSource::use);
        f("lang", &LanguageSource::lang);
    }
};

// Which languages the game offers: `assets/settings/LanguageSettings.xml`. The texts of each are in the
// folder of its name; those that read the same in all stand beside these folders.
class LanguageSettings final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("languageItems", &LanguageSettings::languageItems);
        f("folder", &LanguageSettings::folder);
        f("casesSelectionPattern", &LanguageSettings::casesSelectionPattern);
        f("logIfValueIsNull", &LanguageSettings::logIfValueIsNull);
        f("defaultLang", &LanguageSettings::defaultLang);
    }

    std::vector<LanguageSource> languageItems;
    std::string folder = "assets/texts";
    std::string casesSelectionPattern;  // the key under which each language keeps its own
    bool logIfValueIsNull = false;      // a missing text is shown as its key
    Language defaultLang = Language::English;
};

}  // namespace ui
