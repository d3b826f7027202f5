/*
 * Builds one item for each configured language when the list is created, and hands a newly chosen
 * language to the localization, then to the items, and last closes the dialog.
 */
#include "meta/settings/languages/LanguagesGroupView.h"

#include "meta/settings/languages/LanguageItemView.h"
#include "meta/settings/languages/LanguagesConfig.h"
#include "meta/settings/languages/LanguagesDialog.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/localization/ILocalization.h"

namespace meta {

using namespace engine;

void LanguagesGroupView::WhenCreated() {
    for (const LanguageConfig& language : _languagesConfig->Languages()) {
        // The number of items made so far is the index of this one, 0 for the first, so the append
        // has to stay at the end of the loop.
        const Vector2 position = _languagesConfig->PositionOf(static_cast<int>(_items.size()));
        LanguageItemView& item = _itemTemplate.Create(*_instantiator, &GetNode());
        item.ReInit(*_languagesConfig, language.Language(), *this,
                    _localization->Get(language.KeyLocalized()), position);
        item.UpdateLanguage(_localization->GetActualLanguage());
        _items.emplace_back(&item);
    }
}

void LanguagesGroupView::UpdateLanguage(ui::Language language) {
    _localization->SetActualLanguage(language);
    // All items are told, not just the chosen one, because the one chosen before has to change
    // too.
    for (const auto& item : _items) item->UpdateLanguage(language);
    _dialogsManager->Close<LanguagesDialog>();
}

}  // namespace meta
