/*
 * Draws service panels on a test stage and ends them by touch, by the back key or by clearing the
 * world. Choose returns a pending completion, and the stage needs a frame before a button can be
 * touched.
 */
#include <gtest/gtest.h>

#include "engine/async/Cancellation.h"
#include "engine/container/Container.h"
#include "engine/scene/Library.h"
#include "engine/ui/UiClasses.h"
#include "engine/ui/UiStage.h"
#include "sdk/panels/DrawnPanels.h"

namespace sdk {
namespace {

using namespace engine;

struct PanelsTest : testing::Test {
    PanelsTest() {
        EnterUiClasses();
        EnterPanelClasses();
        container.BindInstance(stage.input);
    }
    // Members are destroyed after this body, so the nodes are cleared while the library and the
    // container still exist.
    ~PanelsTest() override { stage.world.Clear(); }

    UiStage stage;
    Library library;
    Container container;
    DrawnPanels panels{library, container};
};

TEST_F(PanelsTest, EndsWithTheButtonThatIsPressed) {
    const auto choice = panels.Choose("Sign in", {"Anna Berg", "Luis Romero", "Cancel"});
    stage.Frame();
    stage.Touch(TouchEvent::Kind::Down, {0, 400});
    stage.Touch(TouchEvent::Kind::Up, {0, 400});
    EXPECT_FALSE(choice.IsDone()) << "beside the panel nothing happens";
    // The middle button is pressed, so the index 1 cannot be confused with the first or the last
    // choice.
    const Vector2 button = stage.world.FindNode("Luis Romero")->Position();
    stage.Touch(TouchEvent::Kind::Down, button);
    stage.Touch(TouchEvent::Kind::Up, button);
    ASSERT_TRUE(choice.IsDone());
    EXPECT_EQ(choice.Get(), 1);
    EXPECT_EQ(stage.world.FindNode("service_panel"), nullptr);
}

TEST_F(PanelsTest, KeepsTheBackKeyFromTheGameBelow) {
    const auto choice = panels.Choose("Shared.", {"OK"});
    stage.Frame();
    // The panel must use up the key in this frame, or the game below would react to it as well.
    stage.input.Add({.key = Key::Escape});
    stage.Frame();
    EXPECT_FALSE(stage.input.EscapeWentDown());
}

TEST_F(PanelsTest, IsCancelledWhenTheWorldEnds) {
    const auto choice = panels.Choose("Sign in", {"Anna Berg"});
    // The panel goes with its world, so its waiting caller has to be released with an error.
    stage.world.Clear();
    EXPECT_THROW(choice.Get(), CancelledError);
}

}  // namespace
}  // namespace sdk
