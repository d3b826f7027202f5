/*
 * Declares a label that follows the language while it is enabled. It is refreshed on enabling as
 * well, because changes made while it was disabled are not heard.
 */
#pragma once

#include "engine/scene/Component.h"

namespace ui {
class ILocalization;
class LocalizedLabel;
}  // namespace ui

namespace meta {

class LanguagesConfig;

// Names the language that is set.
class CurrentLanguageView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &CurrentLanguageView::_text);
        f.Inject(&CurrentLanguageView::_localization, &CurrentLanguageView::_languagesConfig);
    }

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    // Throws std::out_of_range if the config has no entry for the actual language.
    void UpdateLanguage();

    engine::Ref<ui::LocalizedLabel> _text;
    ui::ILocalization* _localization = nullptr;
    const LanguagesConfig* _languagesConfig = nullptr;
};

}  // namespace meta
