#include <gtest/gtest.h>

#include "core/ProjectStage.h"

using namespace engine;

namespace core {
namespace {

TEST(Project, NoServiceLacksWhatItNeeds) {
    ProjectStage stage;
    try {
        stage.services.CheckWiring();
    } catch (const WiringError& error) {
        FAIL() << error.what();
    }
}

}  // namespace
}  // namespace core
