/*
 * Resolves the bindings of the whole project, and then of each configured activity, to find a
 * dependency that nobody provides.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "ui/activities/managers/ActivitiesConfig.h"

namespace core {
namespace {

using namespace engine;

TEST(Project, NoServiceLacksWhatItNeeds) {
    ProjectStage stage;
    try {
        stage.services.CheckWiring();
    } catch (const WiringError& error) {
        FAIL() << error.what();
    }
}

TEST(Project, NoScreenOrDialogLacksWhatItNeeds) {
    ProjectStage stage;
    stage.services.Start();
    for (const auto& activity : stage.Get<ui::ActivitiesConfig>().Activities()) {
        // Each activity gets a fresh child scope of the project's services, so what one installer
        // binds cannot hide a gap in another.
        Container scope(&stage.services);
        for (const auto& installer : activity._installers) installer->InstallBindings(scope);
        scope.Start();
        EXPECT_NO_THROW(activity._view.Create(scope).Destroy()) << activity._key.TypeName();
    }
}

}  // namespace
}  // namespace core
