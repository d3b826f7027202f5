/*
 * Declares the component that owns the items of the language list and applies a choice to the
 * whole game. The items are made once on creation and kept, so that a later change of language can
 * reach each of them.
 */
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "ui/localization/Language.h"

namespace ui {
class IDialogsManager;
class ILocalization;
}  // namespace ui

namespace meta {

class LanguageItemView;
class LanguagesConfig;

// The list of languages. A tap changes the language at once and closes the dialog.
class LanguagesGroupView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_itemTemplate", &LanguagesGroupView::_itemTemplate);
        f.Inject(&LanguagesGroupView::_instantiator, &LanguagesGroupView::_localization,
                 &LanguagesGroupView::_languagesConfig, &LanguagesGroupView::_dialogsManager);
    }

    void UpdateLanguage(ui::Language language);

private:
    void WhenCreated() override;

    engine::TemplateOf<LanguageItemView> _itemTemplate;
    std::vector<engine::Ref<LanguageItemView>> _items;
    // These four stay null until they are injected. WhenCreated and UpdateLanguage use them
    // without a check, so injection has to come first.
    engine::Container* _instantiator = nullptr;
    ui::ILocalization* _localization = nullptr;
    const LanguagesConfig* _languagesConfig = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace meta
