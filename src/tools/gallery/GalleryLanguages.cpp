/*
 * Offers the languages of the localization in a drop-down, in the order of its list, and switches
 * to the one that is chosen.
 */
#include "tools/gallery/GalleryLanguages.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/controls/DropDown.h"
#include "ui/localization/ILocalization.h"

namespace ui {

using namespace engine;

void GalleryLanguages::WhenCreated() {
    auto* choice = GetNode().Find<DropDown>();
    const std::vector<Language> languages = _localization->GetLanguagesList();
    for (const Language language : languages) choice->AddOption(EnumExtensions<Language>::ToString(language));
    choice->SetValue(
        static_cast<int>(std::ranges::find(languages, _localization->GetActual()) - languages.begin()));
    // The handler keeps its own copy of the list, because the local one is gone when somebody
    // chooses.
    choice->ValueChanged.Subscribe(this, [this, languages](int value) {
        _localization->SetActualLanguage(languages[static_cast<std::size_t>(value)]);
    });
}

}  // namespace ui
