#pragma once

#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"
#include "engine/scene/Classes.h"
#include "ui/localization/Language.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class LanguageSettings;
}

namespace meta {

// A language as it is offered to the player, under the name that it has for itself.
class LanguageConfig {
public:
    LanguageConfig() = default;
    LanguageConfig(ui::Language language, std::string keyLocalized)
        : _language(language), _keyLocalized(std::move(keyLocalized)) {}

    static void Fields(auto& f) {
        f("_language", &LanguageConfig::_language);
        f("_keyLocalized", &LanguageConfig::_keyLocalized);
    }

    ui::Language Language() const { return _language; }
    const std::string& KeyLocalized() const { return _keyLocalized; }

private:
    ui::Language _language = ui::Language::English;
    std::string _keyLocalized;
};

// The list of languages and how it is laid out: assets/settings/LanguagesConfig.xml.
class LanguagesConfig final : public engine::Owner, public engine::IValidated {
public:
    static void Fields(auto& f) {
        f("_languageSettings", &LanguagesConfig::_languageSettings);
        f("_languages", &LanguagesConfig::_languages);
        f("_startPosition", &LanguagesConfig::_startPosition);
        f("_columns", &LanguagesConfig::_columns);
        f("_oneItemWidth", &LanguagesConfig::_oneItemWidth);
        f("_oneItemHeight", &LanguagesConfig::_oneItemHeight);
        f("_defaultSizeDialog", &LanguagesConfig::_defaultSizeDialog);
        f("_selectTextPlacementTheme", &LanguagesConfig::_selectTextPlacementTheme);
        f("_notSelectTextPlacementTheme", &LanguagesConfig::_notSelectTextPlacementTheme);
        f("_selectBackgroundPlacementTheme", &LanguagesConfig::_selectBackgroundPlacementTheme);
        f("_notSelectBackgroundPlacementTheme", &LanguagesConfig::_notSelectBackgroundPlacementTheme);
    }

    const std::vector<LanguageConfig>& Languages() const { return _languages; }
    // Throws for a language that the game does not have.
    const LanguageConfig& Get(ui::Language language) const;

    // The entries fill one row after the other.
    engine::Vector2 PositionOf(int index) const;
    float AllItemHeight() const;
    // The size of the dialog without any language in it.
    engine::Vector2 DefaultSizeDialog() const { return _defaultSizeDialog; }

    const ui::ThemePlace& GetTextPlacementTheme(bool isSelected) const {
        return isSelected ? _selectTextPlacementTheme : _notSelectTextPlacementTheme;
    }
    const ui::ThemePlace& GetBackgroundPlacementTheme(bool isSelected) const {
        return isSelected ? _selectBackgroundPlacementTheme : _notSelectBackgroundPlacementTheme;
    }

    // Every language in use joins the list, with the key "language.german".
    void Validate() override;

private:
    const LanguageConfig* Find(ui::Language language) const;

    engine::Ref<ui::LanguageSettings> _languageSettings;
    std::vector<LanguageConfig> _languages;
    engine::Vector2 _startPosition;
    int _columns = 1;
    float _oneItemWidth = 0;  // with the gap to the next one
    float _oneItemHeight = 0;
    engine::Vector2 _defaultSizeDialog;
    ui::ThemePlace _selectTextPlacementTheme;
    ui::ThemePlace _notSelectTextPlacementTheme;
    ui::ThemePlace _selectBackgroundPlacementTheme;
    ui::ThemePlace _notSelectBackgroundPlacementTheme;
};

}  // namespace meta
