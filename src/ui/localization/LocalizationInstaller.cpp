/*
 * Sets up the language service: classes first, then the settings asset, then the service that is
 * built from it.
 */
#include "ui/localization/LocalizationInstaller.h"

#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "ui/localization/AppLocalization.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/localization/MarkupTexts.h"

namespace ui {

using namespace engine;

void EnterLocalizationClasses() {
    EnterClass<ColoredText>();
    EnterClass<FontText>();
    EnterClass<LanguageSettings>();
    EnterClass<LocalizedLabel>();
    EnterClass<TagText>();
}

void LocalizationInstaller::InstallBindings(Container& container) {
    // Must come before GetAsset, which needs the class LanguageSettings to be known.
    EnterLocalizationClasses();
    container.BindInstance(
        container.Resolve<Library>().GetAsset<LanguageSettings>("settings/LanguageSettings"));
    // Made at once, because Localization::Instance() returns null until then. The four interfaces
    // lead to this one service.
    container.Bind<AppLocalization>()
        .As<ILocalization, ILocalizationController, ILanguageController, IActualLanguageProvider>()
        .Eager();
}

}  // namespace ui
