#include "meta/settings/languages/CurrentLanguageView.h"

#include "engine/render/text/Fonts.h"
#include "engine/render/text/TextStyles.h"
#include "meta/settings/languages/LanguagesConfig.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {

void CurrentLanguageView::WhenCreated() {
    // The fonts of other scripts are opened now, since the list of languages is one tap away and shows them
    // all.
    Start(engine::Fonts::Shared().OpenFallbacks(engine::TextStyles::Shared().Find("strong").font));
}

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
