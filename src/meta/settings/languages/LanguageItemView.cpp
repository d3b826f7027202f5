/*
 * Fills one entry of the language list, marks it if its language is set and passes a tap to the
 * group. ReInit must come first, since UpdateLanguage compares with the language and reads the
 * config stored there.
 */
#include "meta/settings/languages/LanguageItemView.h"

#include "engine/ui/Label.h"
#include "meta/settings/languages/LanguagesConfig.h"
#include "meta/settings/languages/LanguagesGroupView.h"
#include "ui/themes/ThemeComponents.h"

namespace meta {

void LanguageItemView::ReInit(const LanguagesConfig& languagesConfig, ui::Language language,
                              LanguagesGroupView& group, const std::string& text, engine::Vector2 position) {
    _languagesConfig = &languagesConfig;
    _language = language;
    _languagesGroupView = &group;
    _bodyText->SetText(text);
    GetNode().SetAnchoredPosition(position);
}

void LanguageItemView::UpdateLanguage(ui::Language language) {
    const bool isSelected = _language == language;
    // The set language shows a check mark and no edge and is not active; the others are the
    // reverse.
    IsActive = !isSelected;
    _backgroundComponent->UpdatePlace(_languagesConfig->GetBackgroundPlacementTheme(isSelected));
    _textComponent->UpdatePlace(_languagesConfig->GetTextPlacementTheme(isSelected));
    _edge->SetActive(!isSelected);
    _checkMark->SetActive(isSelected);
}

void LanguageItemView::OnClick() {
    _languagesGroupView->UpdateLanguage(_language);
}

}  // namespace meta
