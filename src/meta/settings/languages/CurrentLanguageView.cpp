#include "meta/settings/languages/CurrentLanguageView.h"

#include "meta/settings/languages/LanguagesConfig.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {

void CurrentLanguageView::WhenEnabled() {
    UpdateLanguage();
    _localization->OnLanguageChange().Subscribe(this, &CurrentLanguageView::UpdateLanguage);
}

void CurrentLanguageView::WhenDisabled() {
    _localization->OnLanguageChange().Unsubscribe(this);
}

void CurrentLanguageView::UpdateLanguage() {
    _text->SetKey(_languagesConfig->Get(_localization->GetActualLanguage()).KeyLocalized());
}

}  // namespace meta
