/*
 * Keeps the current language and its texts together and turns keys into text. The constructor
 * settles on a supported language and reports it back to the provider that was asked.
 */
#include "ui/localization/LocalizationController.h"

namespace ui {

using namespace engine;

LocalizationController::LocalizationController(LanguageSettings& settings,
                                               IActualLanguageProvider& actualLanguageProvider,
                                               const sdk::DeviceFacts& facts)
    : _localizationProvider(settings, facts),
      _actualLanguage(_localizationProvider.SupportedLanguage(actualLanguageProvider.GetActualLanguage(),
                                                              settings.defaultLang)),
      _texts(&_localizationProvider.GetLocalization(_actualLanguage)) {
    actualLanguageProvider.SetActualLanguage(_actualLanguage);
}

void LocalizationController::SetLanguage(Language language) {
    if (!IsExist(language)) return;
    // Comes first: if it throws, the old language and texts stay together.
    _texts = &_localizationProvider.GetLocalization(language);
    _actualLanguage = language;
    // Raised last, so listeners already read the new texts.
    _onLanguageChange.RaiseAll();
}

// An empty key gives an empty text. An unknown key or an empty result gives "[pause.restart]" if
// the settings ask for it, otherwise nothing.
std::string LocalizationController::Look(const LanguageData& texts, std::string_view key,
                                         const std::vector<FormatValue>& args) const {
    if (key.empty()) return {};
    const BaseStringData* entry = texts.Find(key);
    std::string text = entry ? entry->GetView(args) : std::string();
    if (text.empty() && _localizationProvider.LogIfValueIsNull()) return "[" + std::string(key) + "]";
    return text;
}

}  // namespace ui
