/*
 * Picks the brand image for the current language and shows it at its own size when the view is
 * enabled.
 */
#include "ui/loading/GameBrand.h"

#include "ui/localization/ILocalization.h"

namespace ui {

using namespace engine;

std::shared_ptr<const Sprite> GameBrandConfig::GetBrandIcon(Language language) const {
    for (const Language candidate : {language, Language::English}) {
        if (const auto found = _brandIcons.find(candidate); found != _brandIcons.end()) return found->second;
    }
    // Neither the language nor English has an entry.
    return nullptr;
}

void GameBrandView::UpdateBrandIcon() {
    _brandIcon->SetSprite(_config->GetBrandIcon(_localization->GetActualLanguage()));
    _brandIcon->SetNativeSize();
}

}  // namespace ui
