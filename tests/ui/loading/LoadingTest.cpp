/*
 * Tests the loading screen in two ways: made directly from its template, to watch the numbers 1 to
 * 4 appear and the animation end, and through IInputBlock, where scopes ask for it. A scope
 * withdraws its request when it is destroyed, so the braces in the second test decide how many
 * requests stand at each check.
 */
#include <gtest/gtest.h>
#include <set>

#include "core/ProjectStage.h"
#include "engine/async/Combine.h"
#include "engine/scene/Library.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "ui/activities/IInputBlock.h"
#include "ui/loading/LoadingScreen.h"

namespace ui {
namespace {

using namespace engine;

struct LoadingTest : testing::Test {
    core::ProjectStage stage;
    Owner owner;

    // Returns the numbers that can be seen on the grid.
    static std::set<int> NumbersOf(const Node& grid) {
        std::set<int> numbers;
        for (const LoadingScreenCell* cell : grid.FindAllDown<LoadingScreenCell>()) {
            // A number counts once its cell is nearly opaque, so one that is still fading in is
            // left out. The set drops duplicates, so a size of 4 means four different numbers.
            if (cell->Value > 0 && cell->TextCanvasGroup().Alpha() > 0.9f) numbers.insert(cell->Value);
        }
        return numbers;
    }
};

TEST_F(LoadingTest, StopsWithAFullGrid) {
    Node& canvas = Node::Create("canvas");
    canvas.Add<Canvas>();
    const TemplateOf<LoadingScreen> view{stage.Get<Library>().GetTemplate("loading/LoadingScreen")};
    LoadingScreen& loading = view.Create(stage.services, &canvas);
    // Stopping before anything plays has to give a completion that is already done, or whoever
    // waits for it would wait forever.
    EXPECT_TRUE(Share(owner, loading.StopAnimation()).IsDone()) << "nothing runs yet";
    loading.Start(loading.PlayAnimation(true));
    stage.Wait(1);
    const std::set<int> some = NumbersOf(loading.GetNode());
    EXPECT_TRUE(some.size() > 0 && some.size() < 4) << some.size();

    // Stopping does not cut the animation off. The completion is still open here and is done a
    // second later, when all four numbers can be seen.
    const Completion<> end = Share(owner, loading.StopAnimation());
    EXPECT_FALSE(end.IsDone());
    stage.Wait(1);
    EXPECT_TRUE(end.IsDone());
    EXPECT_FALSE(loading.IsActive());
    EXPECT_EQ(NumbersOf(loading.GetNode()), (std::set{1, 2, 3, 4}));
    stage.Wait(1);
    EXPECT_EQ(NumbersOf(loading.GetNode()).size(), 4) << "it stays as it is";
}

TEST_F(LoadingTest, IsShownAsLongAsSomebodyWantsIt) {
    auto& block = stage.Get<IInputBlock>();
    const auto isShown = [&] {
        // The short wait gives the screen time to follow the last change of the scopes before it
        // is read.
        stage.Wait(0.1);
        const LoadingScreen& loading = *block.GetLoadingScreen();
        return loading.GetNode().IsActiveInHierarchy() && loading.IsActive();
    };
    block.ChangeState(false, true);
    // This scope is made without the two flags and lives to the end of the test, yet it must not
    // bring up the screen.
    const InputBlockScope other(block);
    EXPECT_FALSE(isShown());
    {
        const InputBlockScope first(block, true, true);
        {
            const InputBlockScope second(block, true, true);
            EXPECT_TRUE(isShown());
        }
        // The second scope is gone, but the first still asks for the screen.
        EXPECT_TRUE(isShown());
    }
    EXPECT_FALSE(isShown());
    EXPECT_TRUE(block.IsEnable());
    const InputBlockScope again(block, true, true);
    EXPECT_TRUE(isShown());
}

}  // namespace
}  // namespace ui
