/*
 * Answers requests for texts from the table of the current language, or from another table for a
 * single call. Each Get and GetFormatted ends in Look, so missing texts are treated alike
 * everywhere. Changes of language go through SetLanguage, which moves _texts and _actualLanguage
 * together and then tells the listeners.
 */
#pragma once

#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizationProvider.h"

namespace ui {

// Gives the texts of the current language.
class LocalizationController final : public ILocalizationController {
public:
    LocalizationController(LanguageSettings& settings, IActualLanguageProvider& actualLanguageProvider,
                           const sdk::DeviceFacts& facts);

    engine::Event<>& OnLanguageChange() override { return _onLanguageChange; }
    std::vector<Language> GetLanguagesList() const override {
        return _localizationProvider.GetLanguagesList();
    }
    Language GetActual() const override { return _actualLanguage; }
    Language GetDefault() const override { return _localizationProvider.GetDefaultLanguage(); }
    bool IsExist(Language language) const override { return _localizationProvider.IsExist(language); }
    void SetLanguage(Language language) override;
    // Follows the same path as any change, so listeners are told even if the default is already
    // current.
    void ResetLanguage() override { SetLanguage(GetDefault()); }

    std::string Get(std::string_view key) const override { return GetFormatted(key, {}); }
    std::string Get(std::string_view key, Language language) const override {
        return GetFormatted(key, language, {});
    }
    std::string GetFormatted(std::string_view key,
                             const std::vector<engine::FormatValue>& args) const override {
        return Look(*_texts, key, args);
    }
    std::string GetFormatted(std::string_view key, Language language,
                             const std::vector<engine::FormatValue>& args) const override {
        // Leaves the current language as it is and raises no event.
        return Look(_localizationProvider.GetLocalization(language), key, args);
    }
    // Asks the current language only.
    bool Has(std::string_view key) const override { return _texts->Has(key); }

private:
    std::string Look(const LanguageData& texts, std::string_view key,
                     const std::vector<engine::FormatValue>& args) const;

    // Must stay the first member: the constructor uses it to find both _actualLanguage and _texts.
    LocalizationProvider _localizationProvider;
    engine::Event<> _onLanguageChange;
    Language _actualLanguage;
    // Not owned; SetLanguage points it at another table.
    const LanguageData* _texts;
};

}  // namespace ui
