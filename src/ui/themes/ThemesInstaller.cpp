/*
 * Binds the theme services, with the loaded config as a ready instance for ThemesManager, which
 * also takes the IThemeSettings.
 */
#include "ui/themes/ThemesInstaller.h"

#include "engine/scene/Library.h"
#include "ui/themes/ThemeChangeEventSender.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/themes/ThemesManager.h"
#include "ui/themes/ThemesSettings.h"

namespace ui {

void ThemesInstaller::InstallBindings(engine::Container& container) {
    // Must come before GetAsset, since the config's asset names these classes.
    EnterThemeClasses();
    container.BindInstance(
        container.Resolve<engine::Library>().GetAsset<ThemesConfig>("settings/ThemesConfig"));
    container.Bind<ThemesSettings>().As<IThemeSettings>();
    container.Bind<ThemeChangeEventSender>();
    container.Bind<ThemesManager>().As<IThemesManager>();
}

}  // namespace ui
