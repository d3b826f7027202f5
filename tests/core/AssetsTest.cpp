#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "tools/gallery/GalleryScene.h"

namespace {

// Lists every error in the game's views and settings with its file and line. The classes that they name are
// known from the installers of their features.
TEST(Assets, AllViewsAndSettingsCanBeRead) {
    const core::ProjectStage stage;
    ui::EnterGalleryClasses();  // the gallery has no installer
    std::string errors;
    for (const std::string& error : engine::Library().CheckAll()) errors += error + "\n";
    EXPECT_EQ(errors, "");
}

}  // namespace
