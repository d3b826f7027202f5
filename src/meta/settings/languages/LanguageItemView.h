/*
 * Declares an entry that knows its own language but not which one is set; UpdateLanguage tells it
 * that. A tap changes nothing in the entry itself and goes to the group.
 */
#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/Language.h"

namespace engine {
class Label;
}
namespace ui {
class ThemeColorGraphicComponent;
}

namespace meta {

class LanguagesConfig;
class LanguagesGroupView;

// One language of the list. The one that is set already is marked and cannot be pressed.
class LanguageItemView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_bodyText", &LanguageItemView::_bodyText);
        f("_backgroundComponent", &LanguageItemView::_backgroundComponent);
        f("_textComponent", &LanguageItemView::_textComponent);
        f("_edge", &LanguageItemView::_edge);
        f("_checkMark", &LanguageItemView::_checkMark);
    }

    // Sets text and place but no mark, so UpdateLanguage has to follow. Config and group are kept
    // by address and must outlive the item.
    void ReInit(const LanguagesConfig& languagesConfig, ui::Language language, LanguagesGroupView& group,
                const std::string& text, engine::Vector2 position);
    // Takes the language that is set, not a new one for this item.
    void UpdateLanguage(ui::Language language);
    void OnClick() override;

private:
    engine::Ref<engine::Label> _bodyText;
    engine::Ref<ui::ThemeColorGraphicComponent> _backgroundComponent;
    engine::Ref<ui::ThemeColorGraphicComponent> _textComponent;
    engine::Ref<engine::Node> _edge;
    engine::Ref<engine::Node> _checkMark;

    const LanguagesConfig* _languagesConfig = nullptr;
    // A placeholder until ReInit gives the real one.
    ui::Language _language = ui::Language::English;
    engine::Ref<LanguagesGroupView> _languagesGroupView;
};

}  // namespace meta
