#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/composition/ProjectInstaller.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/container/Container.h"

using namespace engine;

namespace core {
namespace {

// The whole game's services, none of which runs yet.
class ProjectTest : public testing::Test {
protected:
    ProjectTest() {
        services.BindInstance(application);
        ProjectInstaller().InstallBindings(services);
    }
    ~ProjectTest() override { World::Current().Clear(); }

    TempFolder folder;
    SingleInstance instance{folder.Path()};
    Application application{{.isHidden = true}, RunFolder(folder.Path()), instance};
    Container services;
};

TEST_F(ProjectTest, NoServiceLacksWhatItNeeds) {
    try {
        services.CheckWiring();
    } catch (const WiringError& error) {
        FAIL() << error.what();
    }
}

}  // namespace
}  // namespace core
