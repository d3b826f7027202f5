/*
 * Plays levels through the dialog that asks which grid to play: the choice at the start, its
 * return through the map button or after a solved grid, and its end when the level is left. Grid
 * views move between the board and the dialog, so the tests compare where a node hangs and how
 * large it is in the world. Dialog and grids take time to move, hence the waits before the checks.
 */
#include <gtest/gtest.h>

#include "engine/ui/Label.h"
#include "game/board/AidsStage.h"
#include "game/board/map/GridSelectionView.h"
#include "game/board/map/SelectGridDialog.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"

namespace game {
namespace {

struct MapTest : testing::Test {
    void Open(const std::string& level) {
        stage.emplace(level);
        stage->Reveal();
        // Started and OnGameStarted are sent by hand, in this order, once the stage is revealed.
        // The second that follows lets the dialog open and its movement end.
        stage->context->Started();
        for (IGameStartedListener* listener : stage->scope.ResolveAll<IGameStartedListener>()) {
            listener->OnGameStarted(stage->playing.state);
        }
        stage->Wait(1);
    }
    bool IsAsking() { return stage->scope.Resolve<ui::IDialogsManager>().IsOpened<SelectGridDialog>(); }
    // Returns the choices from the lowest to the topmost.
    std::vector<GridSelectionView*> Choices() {
        // The found node is used unchecked, so call this while the dialog is there.
        return stage->world.FindNode("select_grid_dialog")->FindAllDown<GridSelectionView>();
    }
    void Choose(int number) {
        for (const GridSelectionView* view : Choices()) {
            if (view->GetNode().FindDown<engine::Label>()->GetText() == std::to_string(number))
                stage->Tap(*view);
        }
        stage->Wait(1);
    }
    engine::Rect PlaceOf(const engine::Node& node) {
        const auto corners = node.WorldCorners();
        return engine::Rect::FromCorners(corners[0], corners[2]);
    }

    std::optional<AidsStage> stage;
};

TEST_F(MapTest, OneGridLeavesNothingToChoose) {
    Open("nine");
    EXPECT_FALSE(IsAsking());
    EXPECT_FALSE(stage->Map().GetNode().IsActiveInHierarchy());
}

TEST_F(MapTest, TheChosenGridFillsTheBoard) {
    Open("five");
    ASSERT_TRUE(IsAsking());
    const engine::Rect board = PlaceOf(stage->board->View());
    const GridView& third = *stage->board->Grids()[2];
    EXPECT_LT(PlaceOf(third.GetNode()).width, board.width / 2);
    // The middle grid has the most neighbours and so lies on top.
    EXPECT_EQ(Choices().back()->GetNode().FindDown<engine::Label>()->GetText(), "3");
    EXPECT_TRUE(third.GetNode().IsWithin(*stage->world.FindNode("select_grid_dialog")));

    Choose(3);
    EXPECT_FALSE(IsAsking());
    // Labels count from 1 and the index from 0, so choice 3 is grid 2.
    EXPECT_EQ(stage->playing.level->activeGridIndex, 2);
    EXPECT_TRUE(third.GetNode().IsWithin(stage->board->Container()));
    EXPECT_NEAR(PlaceOf(third.GetNode()).x, board.x, 0.01F);
    EXPECT_NEAR(PlaceOf(third.GetNode()).y, board.y, 0.01F);
    EXPECT_NEAR(PlaceOf(third.GetNode()).width, board.width, 0.01F);
    // The choice at the start leaves no report; the one begun with the map button below gives an
    // open and a close.
    EXPECT_EQ(stage->Reports(), "");

    stage->Tap(stage->Map());
    stage->Wait(1);
    Choose(5);
    EXPECT_EQ(stage->playing.level->activeGridIndex, 4);
    EXPECT_EQ(stage->Reports(),
              "mechanics{\"game_mode\":\"common\",\"map_view\":\"open\"}\n"
              "mechanics{\"game_mode\":\"common\",\"map_view\":\"close\"}\n");
}

TEST_F(MapTest, ASolvedGridIsTickedAndAsksForTheNext) {
    Open("two");
    Choose(1);
    // Zoomed in first, so that the checks below show that solving the grid resets the zoom.
    stage->Tap(stage->Zoom().View());
    stage->Wait(0.5);
    for (model::LevelCell& cell : stage->playing.Grid().Cells()) {
        if (cell.SymbolInfo().IsWrongSolution()) stage->EnterRight(cell.Index());
    }
    stage->Wait(2);
    ASSERT_TRUE(IsAsking());
    EXPECT_EQ(stage->board->ZoomContainer().LocalScale().x, 1);
    EXPECT_FALSE(stage->scope.Resolve<ZoomHandler>().IsActive());
    // Grid 1 is solved, so a tap on it leaves the dialog open.
    Choose(1);
    EXPECT_TRUE(IsAsking());
    Choose(2);
    EXPECT_FALSE(IsAsking());
    EXPECT_EQ(stage->playing.level->activeGridIndex, 1);
}

TEST_F(MapTest, LeavingTheLevelEndsTheChoice) {
    Open("two");
    ASSERT_TRUE(IsAsking());
    for (IGameService* service : stage->scope.ResolveAll<IGameService>()) service->Disable(*stage->context);
    stage->Wait(1);
    EXPECT_FALSE(IsAsking());
    // The grid view had moved into the dialog and has to be back on the board, with the container
    // at its normal scale.
    EXPECT_EQ(stage->board->Container().LocalScale().x, 1);
    EXPECT_TRUE(stage->board->Grids()[0]->GetNode().IsWithin(stage->board->Container()));

    // The level is left while the grids are still moving apart.
    Open("two");
    Choose(1);
    stage->Tap(stage->Map());
    for (IGameService* service : stage->scope.ResolveAll<IGameService>()) service->Disable(*stage->context);
    stage->Wait(1);
    EXPECT_FALSE(IsAsking());
    // An opening that is cut short must still give the input back.
    EXPECT_FALSE(stage->scope.Resolve<ui::IInputBlock>().IsEnable());
}

}  // namespace
}  // namespace game
