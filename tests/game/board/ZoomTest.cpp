/*
 * Drives the zoom of the board on levels of different size: the button switches between the full
 * view and a scale of 1.5 or 2, while hints, drags and the selected cell decide which part is
 * shown. The container's anchored position tells that part, with zero for the middle and a
 * positive x and negative y for the upper left. Digits of the selected value that lie out of sight
 * get labels at the edge, and these need a frame to catch up with a change.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/board/AidsStage.h"

namespace game {
namespace {

using engine::Vector2;

struct ZoomTest : testing::Test {
    void Open(const std::string& level) {
        stage.emplace(level);
        stage->Reveal();
    }
    void Toggle() {
        stage->Tap(stage->Zoom().View());
        stage->Wait(0.5);
    }
    engine::Node& Container() { return stage->board->ZoomContainer(); }
    std::vector<std::string> Labels() {
        std::vector<std::string> texts;
        for (const auto* view :
             stage->board->GetNode().FindAllDown<StickyValueView>(engine::Node::Among::Active)) {
            // A label counts if its node is active and its alpha is above 0, as it may be hidden
            // either way.
            if (view->GetNode().Find<engine::CanvasGroup>()->Alpha() > 0)
                texts.push_back(view->GetNode().FindDown<engine::Label>()->GetText());
        }
        return texts;
    }

    std::optional<AidsStage> stage;
};

TEST_F(ZoomTest, BringsTheBoxOfTheChosenCellIntoView) {
    // At 1.5 a board of 590 is 885 wide, so 295 stick out. Half of that, 590 / 4 = 147.5, is the
    // furthest shift to either side. Cell 0 needs it in full, while cell 40, in row 4 and column
    // 4, lies in the middle box and needs none.
    const struct {
        const char* level;
        int cell;  // -1 for no cell
        float scale;
        Vector2 position;
    } cases[] = {
        {"nine", -1, 1.5F, {}},
        {"nine", 40, 1.5F, {}},
        {"nine", 0, 1.5F, {590 / 4.0F, -590 / 4.0F}},
        {"sixteen", 255, 2, {-290, 290}},
        {"six", -1, 1.5F, {}},
    };
    for (const auto& [level, cell, scale, position] : cases) {
        Open(level);
        if (cell >= 0) stage->playing.state.Select(&stage->Data(cell), true, true);
        Toggle();
        EXPECT_EQ(Container().LocalScale().x, scale) << level;
        EXPECT_NEAR(Container().AnchoredPosition().x, position.x, 0.01F) << level << cell;
        EXPECT_NEAR(Container().AnchoredPosition().y, position.y, 0.01F) << level << cell;
        Toggle();
        EXPECT_EQ(Container().LocalScale().x, 1) << level;
        EXPECT_EQ(Container().AnchoredPosition(), Vector2()) << level;
    }
}

TEST_F(ZoomTest, AHintOutOfSightMovesTheBoardThere) {
    Open("nine");
    const auto hint = [&](int cell) {
        stage->playing.state.Select(&stage->Data(cell), false, true);
        stage->playing.state.ApplyHint();
    };
    const auto placeAfterHint = [&](int cell) {
        hint(cell);
        stage->Wait(0.5);
        return Container().AnchoredPosition();
    };
    const Vector2 upperLeft{590 / 4.0F, -590 / 4.0F};
    EXPECT_EQ(placeAfterHint(0), Vector2());
    Toggle();
    // Two thirds of the board are in sight, here rows and columns 0 to 5. Cell 40 is among them;
    // cell 80, in row 8 and column 8, is not.
    EXPECT_EQ(placeAfterHint(40), upperLeft) << "it can be seen there";
    EXPECT_EQ(placeAfterHint(80), -upperLeft);
    // There is no wait after this hint, so the board has just set off to the upper left. Cell 78,
    // in row 8 and column 6, is about to go out of sight, and what counts is where the board is
    // heading.
    hint(1);
    EXPECT_EQ(placeAfterHint(78), -upperLeft) << "it can be seen only until the board has moved";
}

TEST_F(ZoomTest, AFingerMovesTheBoardUpToItsEdge) {
    Open("nine");
    const auto drag = [&](Vector2 from, Vector2 to) {
        stage->Touch(engine::TouchEvent::Kind::Down, from);
        stage->Touch(engine::TouchEvent::Kind::Move, (from + to) / 2);
        stage->Touch(engine::TouchEvent::Kind::Move, to);
        stage->Touch(engine::TouchEvent::Kind::Up, to);
    };
    // At scale 1 nothing sticks out, so the drag has no effect.
    drag({0, 0}, {100, 0});
    EXPECT_EQ(Container().AnchoredPosition(), Vector2());
    Toggle();
    drag({0, 0}, {100, 40});
    EXPECT_EQ(Container().AnchoredPosition(), Vector2(100, 40));
    drag({0, 0}, {100, 0});
    // 100 + 100 would be 200, which is held at 147.5, while y keeps its 40.
    EXPECT_EQ(Container().AnchoredPosition(), Vector2(590 / 4.0F, 40));
    EXPECT_EQ(stage->playing.level->Selected(), nullptr);  // none of this was a tap
    drag({0, 0}, {0, 20});
    EXPECT_NE(stage->playing.level->Selected(), nullptr) << "a finger that slips taps";
}

TEST_F(ZoomTest, DigitsOutOfSightAreRepeatedAtTheEdge) {
    Open("nine");
    Toggle();
    EXPECT_TRUE(Labels().empty());
    // 5s are given in cells 3, 36, 67 and 74. Of the third one half can be seen, of the others nothing.
    stage->playing.state.Select(1 << 4);
    stage->Frame();
    EXPECT_EQ(Labels(), (std::vector<std::string>{"5", "5", "5", "5"}));
    // The cells take the colours of a new theme, and the labels follow.
    const engine::Color fresh(1, 0, 1, 1);
    for (const auto& cell : stage->board->Grids()[0]->GetItems())
        cell->View.BackgroundImage().SetColor(fresh);
    stage->Frame();
    EXPECT_EQ(
        stage->board->GetNode().FindDown<StickyValueView>()->GetNode().Find<engine::Image>()->GetColor(),
        fresh);
    stage->playing.state.ClearSelection();
    stage->Frame();
    EXPECT_TRUE(Labels().empty());

    // The only 8 lies beyond the corner, where no edge is next to it.
    Container().SetAnchoredPosition({590 / 4.0F, -590 / 4.0F});
    stage->playing.state.Select(1 << 7);
    stage->Frame();
    EXPECT_TRUE(Labels().empty());

    // Some 5s are out of sight at this position too, so it is the return to the full view that
    // must remove the labels.
    stage->playing.state.Select(1 << 4);
    Toggle();
    EXPECT_TRUE(Labels().empty());
}

TEST_F(ZoomTest, EndsWithTheLevelAndIsNotOfferedEverywhere) {
    Open("nine");
    Toggle();
    for (IGameService* service : stage->scope.ResolveAll<IGameService>()) service->Disable(*stage->context);
    // Checked without a wait: leaving the level resets the scale at once.
    EXPECT_EQ(Container().LocalScale().x, 1);
    stage->context->FeatureFlags.Add("Zoom.Enabled", false);
    stage->Begin();
    EXPECT_FALSE(stage->Zoom().GetNode().IsActiveInHierarchy());
}

}  // namespace
}  // namespace game
