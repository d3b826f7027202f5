#include <gtest/gtest.h>

#include "engine/scene/Library.h"
#include "engine/ui/UiClasses.h"
#include "game/panel/PanelClasses.h"
#include "sdk/panels/DrawnPanels.h"
#include "ui/activities/ActivitiesInstaller.h"
#include "ui/gallery/GalleryScene.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/themes/ThemeClasses.h"

namespace {

// Lists every error in the game's views and settings with its file and line. Classes that they name must be
// entered here, in the way in which the game itself does it.
TEST(Assets, AllViewsAndSettingsCanBeRead) {
    engine::EnterUiClasses();
    ui::EnterThemeClasses();
    ui::EnterGalleryClasses();
    sdk::EnterPanelClasses();
    ui::EnterActivityClasses();
    game::EnterPanelClasses();
    ui::EnterLocalizationClasses();
    std::string errors;
    for (const std::string& error : engine::Library().CheckAll()) errors += error + "\n";
    EXPECT_EQ(errors, "");
}

}  // namespace
