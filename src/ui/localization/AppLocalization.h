/*
 * Joins the player's choice of language with the lookup of texts in one service. The choice is
 * handled here, while lists, texts and the change event are passed on to the controller inside
 * _localization. The members must be made in their declared order, because that controller calls
 * back into this object during construction.
 */
#pragma once

#include <optional>

#include "data/storage/ValueData.h"
#include "ui/localization/Localization.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}

namespace ui {

// Starts in the language that the player chose, or else in that of the phone, and keeps a new choice.
class AppLocalization final : public ILocalization {
public:
    AppLocalization(LanguageSettings& settings, const sdk::DeviceFacts& facts,
                    analytics::AnalyticEvents& analyticEvents, data::IDatabase& database);

    Language GetActualLanguage() const override;
    // Beyond the first call, this changes the shown language and also stores it.
    void SetActualLanguage(Language actualLanguage) override;

    engine::Event<>& OnLanguageChange() override { return _controller->OnLanguageChange(); }
    std::vector<Language> GetLanguagesList() const override { return _controller->GetLanguagesList(); }
    Language GetActual() const override { return _controller->GetActual(); }
    Language GetDefault() const override { return _controller->GetDefault(); }
    bool IsExist(Language language) const override { return _controller->IsExist(language); }
    // Changes the shown language only: neither the stored setting nor _actualLanguage follows.
    void SetLanguage(Language language) override { _controller->SetLanguage(language); }
    void ResetLanguage() override { _controller->ResetLanguage(); }

    std::string Get(std::string_view key) const override { return _controller->Get(key); }
    std::string Get(std::string_view key, Language language) const override {
        return _controller->Get(key, language);
    }
    std::string GetFormatted(std::string_view key,
                             const std::vector<engine::FormatValue>& args) const override {
        return _controller->GetFormatted(key, args);
    }
    std::string GetFormatted(std::string_view key, Language language,
                             const std::vector<engine::FormatValue>& args) const override {
        return _controller->GetFormatted(key, language, args);
    }
    bool Has(std::string_view key) const override { return _controller->Has(key); }

private:
    Language GetSystemLanguage() const;

    const sdk::DeviceFacts& _facts;
    analytics::AnalyticEvents& _analyticEvents;
    // Refers to the value in the settings storage, so SetValue there changes the setting itself.
    data::ValueData<std::string>& _currentLanguage;
    // Empty until the controller reports its language. It must stand before _localization, or its
    // own initialisation would come after that report.
    std::optional<Language> _actualLanguage;
    Localization _localization;  // asks this object for its language while it is made
    // Points into _localization and is fetched once that exists.
    ILocalizationController* _controller;
};

}  // namespace ui
