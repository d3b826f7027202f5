#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "engine/ui/UiClasses.h"
#include "game/screen/GameInstaller.h"
#include "sdk/panels/DrawnPanels.h"
#include "tools/gallery/GalleryScene.h"
#include "ui/activities/ActivitiesInstaller.h"
#include "ui/loading/LoadingClasses.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/toasts/ToastsInstaller.h"

namespace {

// Lists every error in the game's views and settings with its file and line. The classes that they name are
// known from the installers of their features.
TEST(Assets, AllViewsAndSettingsCanBeRead) {
    const core::ProjectStage stage;
    engine::EnterUiClasses();
    ui::EnterThemeClasses();
    ui::EnterGalleryClasses();
    sdk::EnterPanelClasses();
    ui::EnterActivityClasses();
    ui::EnterLocalizationClasses();
    ui::EnterLoadingClasses();
    ui::EnterToastClasses();
    std::string errors;
    for (const std::string& error : engine::Library().CheckAll()) errors += error + "\n";
    EXPECT_EQ(errors, "");
}

}  // namespace
