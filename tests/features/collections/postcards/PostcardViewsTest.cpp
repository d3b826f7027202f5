/*
 * Builds postcard views from their templates on a project stage and checks what they show as the
 * points change. The fixture puts a view on a canvas of its own and activates it. The progress bar
 * is then sampled frame by frame while the stage waits, and the tile view is asked which tiles it
 * would animate.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "features/collections/postcards/screens/PostcardTilesView.h"
#include "features/collections/postcards/screens/PostcardsWidgetView.h"

namespace postcards {

namespace {

struct PostcardViews : testing::Test {
    engine::Node& Create(const std::string& view) {
        engine::Node& canvas = engine::Node::Create("canvas");
        canvas.Add<engine::Canvas>();
        engine::Node& node = stage.Get<engine::Library>()
                                 .GetTemplate("collections/postcards/" + view)
                                 .Create(stage.services, &canvas);
        node.SetActive(true);
        return node;
    }

    core::ProjectStage stage;
};

TEST_F(PostcardViews, TheBarRunsTileByTileInBothDirections) {
    engine::Node& widget = Create("Widget");
    auto& bar = *widget.FindDown<PostcardsWidgetProgressBar>();
    const auto text = [&](const char* name) {
        return widget.FindNode(name)->Find<engine::Label>()->GetText();
    };
    // Notes each tile that the bar shows, with the count beside it, and where it ends.
    const auto run = [&](int from, int to) {
        // These are the sizes of the single tiles, not running totals: 150 points fill the first
        // 100 and leave 50 of the next 110, which the bar shows as "50/110".
        const TilePoints tiles{100, 110, 200, 600};
        bar.SetupView(tiles, from);
        bar.Start(bar.Animate(tiles, from, to));
        std::vector<std::string> seen;
        // 200 frames of 0.02 make 4 seconds. The animation has to end within them, because the
        // text after the loop is taken as its end.
        for (int frame = 0; frame < 200; ++frame, stage.Wait(0.02)) {
            // The part before the slash is cut off because it moves during the animation and would
            // add an entry for nearly each frame.
            const std::string now =
                text("amount") + " at " + text("points").substr(text("points").find('/') + 1);
            if (seen.empty() || seen.back() != now) seen.push_back(now);
        }
        seen.push_back(text("points"));
        return seen;
    };
    EXPECT_THAT(run(150, 310), testing::ElementsAre("1/4 at 110", "2/4 at 110", "2/4 at 200", "100/200"));
    // The four tiles hold 1010 points together, so 2000 stops at a full last tile.
    EXPECT_THAT(run(900, 2000), testing::ElementsAre("3/4 at 600", "4/4 at 600", "600/600"));
    EXPECT_THAT(run(310, 150), testing::ElementsAre("2/4 at 200", "1/4 at 200", "1/4 at 110", "50/110"));

    const TilePoints nine(9, 10);
    bar.Start(bar.Animate(nine, 0, 80));
    stage.Wait(2.5);
    EXPECT_EQ(text("amount"), "8/9") << "the player waits for his buttons meanwhile";
}

TEST_F(PostcardViews, OnlyNewTilesOpenAndASmallerPictureHidesTheSurplus) {
    auto& view = *Create("Screen").FindDown<PostcardTilesView>();
    view.SetPoints(TilePoints(9, 10), 35, 10);
    // 35 points open three tiles of 10 and the earlier 10 points had opened one, so two are new.
    EXPECT_EQ(view.TilesToAnimate().size(), 2);
    view.SetPoints(TilePoints(4, 10), 15, 15);
    EXPECT_THAT(view.TilesToAnimate(), testing::IsEmpty());
    EXPECT_EQ(std::ranges::count_if(view.GetNode().Children(), &engine::Node::IsActiveInItself), 4);
}

}  // namespace

}  // namespace postcards
