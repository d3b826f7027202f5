/*
 * Decides the language at the start and carries out later changes. While _localization is being
 * made, its controller asks GetActualLanguage and answers with SetActualLanguage, which only
 * records the result. Later calls switch the texts, store the name and send an event.
 */
#include "ui/localization/AppLocalization.h"

#include "data/storage/SettingsStorage.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/ChangeLanguageEvent.h"

namespace ui {

using namespace engine;

AppLocalization::AppLocalization(LanguageSettings& settings, const sdk::DeviceFacts& facts,
                                 analytics::AnalyticEvents& analyticEvents, data::IDatabase& database)
    : _facts(facts),
      _analyticEvents(analyticEvents),
      _currentLanguage(database.Get<data::SettingsStorage>().Language),
      _localization(settings, *this, facts),
      _controller(Localization::Instance()) {}

Language AppLocalization::GetActualLanguage() const {
    if (_actualLanguage) return *_actualLanguage;
    // A stored text that names no language leaves the decision to the phone.
    const std::string stored = _currentLanguage.Value();
    return EnumExtensions<Language>::HasEnumType(stored) ? EnumExtensions<Language>::GetEnumType(stored)
                                                         : GetSystemLanguage();
}

Language AppLocalization::GetSystemLanguage() const {
    static const StringMap<Language> languages = {
        {"French", Language::French},         {"German", Language::German},
        {"Indonesian", Language::Indonesian}, {"Japanese", Language::Japanese},
        {"Korean", Language::Korean},         {"Portuguese", Language::Portuguese},
        {"Russian", Language::Russian},       {"Spanish", Language::Spanish},
        {"Turkish", Language::Turkish},       {"Hindi", Language::HindiIndia},
    };
    const auto found = languages.find(_facts.language);
    // A name that is not in the table, such as "Italian", gives English.
    return found == languages.end() ? Language::English : found->second;
}

void AppLocalization::SetActualLanguage(Language actualLanguage) {
    // An empty optional equals no language, so the first call passes. Repeating the current
    // language neither stores nor sends anything.
    if (_actualLanguage == actualLanguage) return;
    // The language that was found at the start is no choice of the player: the next start looks again.
    const bool isChoice = _actualLanguage.has_value();
    // Set before the controller raises its event, so listeners that call GetActualLanguage get the
    // new language.
    _actualLanguage = actualLanguage;
    if (!isChoice) return;
    _controller->SetLanguage(actualLanguage);
    const std::string& name = EnumExtensions<Language>::ToString(actualLanguage);
    _currentLanguage.SetValue(name);
    _analyticEvents.GetEvent<analytics::ChangeLanguageEvent>().Send(name);
}

}  // namespace ui
