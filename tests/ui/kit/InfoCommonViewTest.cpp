/*
 * Checks that an info view shows itself for one run at a time and reports the end of that run
 * once.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/kit/InfoCommonView.h"

namespace ui {
namespace {

using namespace engine;

TEST(InfoCommonView, LeavesWhenItWasRead) {
    core::ProjectStage stage;
    stage.services.Start();
    Node& node = Node::Create("info");
    node.Add<CanvasGroup>();
    node.Add<Label>().SetText("A hint for you");
    auto& view = node.Add<InfoCommonView>();
    view.Inject(stage.services);
    EXPECT_FALSE(node.IsActiveInItself());

    int ended = 0;
    view.RunAnimation([&] { ++ended; });
    stage.Wait(0.5);
    EXPECT_EQ(node.Find<CanvasGroup>()->Alpha(), 1);
    // The first run is still going, so this call is ignored with its callback: ended becomes 1,
    // not 10 or 11.
    view.RunAnimation([&] { ended += 10; });
    stage.Wait(10);
    EXPECT_FALSE(node.IsActiveInItself());
    EXPECT_EQ(ended, 1);

    view.RunAnimation([&] { ++ended; });
    view.Stop();
    view.Stop();
    EXPECT_EQ(ended, 2);
}

}  // namespace
}  // namespace ui
