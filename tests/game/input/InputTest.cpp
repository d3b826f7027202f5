/*
 * Sends touches through the number panel and checks what reaches the board's cells. The fixture
 * opens a nine level, picks one open cell and has a drag helper that notes whether the ghost was
 * visible before the finger went up. A digit gets into the cell when a frame runs after the
 * touches, so the tests let one pass before they look. The last test puts recording handlers in
 * place of the usual ones and checks how the manager passes events and focus between them.
 */
#include <gtest/gtest.h>

#include "game/panel/InputItemGridView.h"
#include "game/panel/PanelStage.h"
#include "model/BitOperations.h"
#include "model/LevelLivesComponent.h"

namespace game {
namespace {

using engine::TouchEvent;
using engine::Vector2;
using model::LevelCell;

// Cells hold digits as single bits, while the stage finds its keys by number. The mask 0b100 has
// to become 3 before it can be pressed.
int WrongDigit(const LevelCell& cell) {
    return model::BitOperations::ToValue(model::WrongValue(cell));
}
int RightDigit(const LevelCell& cell) {
    return model::BitOperations::ToValue(cell.SymbolInfo().solution);
}

struct Input : testing::Test {
    // Drags the digit onto the cell; the finger is below the digit.
    void DragTo(int digit, const LevelCell& cell) {
        stage.Press(digit);
        stage.MoveTo(stage.PlaceOf(digit) + Vector2{0, 100});
        // The y axis points up, so this finger is 86 units below the cell, and the digit that
        // floats above the finger lands on it.
        const Vector2 finger = stage.Cell(cell.Index()).GetNode().Position() - Vector2{0, 86};
        stage.MoveTo(finger);
        stage.MoveTo(finger + Vector2{1, 0});
        // Has to be read before the release, which hides the ghost again.
        isGhostShown = stage.panel->Ghost().IsActive();
        stage.ReleaseAt(finger);
        stage.Frame();
    }
    int Value(const LevelCell& cell) { return cell.SymbolInfo().currentSolution; }

    PanelStage stage{"nine"};
    // Refers into the grid that the stage owns, so it must stay declared after the stage.
    LevelCell& open = model::FindOpenCell(stage.playing.Grid());
    bool isGhostShown = false;
};

TEST_F(Input, ATapOnAKeyEntersItsDigitOnceInTheNextFrame) {
    stage.TapKey(RightDigit(open));
    EXPECT_EQ(Value(open), 0);  // no cell is selected
    stage.playing.state.Select(&open, false, true);
    // Throws away what the selection reported, so that the check at the end hears the entry alone.
    stage.playing.TakeHeard();
    const int digit = RightDigit(open);
    stage.Press(digit);
    stage.ReleaseAt(stage.PlaceOf(digit));
    // The release by itself changes nothing; the entry waits for the frame.
    EXPECT_EQ(Value(open), 0);
    stage.Frame();
    EXPECT_EQ(Value(open), open.SymbolInfo().solution);
    EXPECT_EQ(stage.playing.TakeHeard(), "symbol update right ");
}

TEST_F(Input, ADraggedDigitFallsIntoTheCellThatLightsUpBelowIt) {
    const int digit = WrongDigit(open);
    DragTo(digit, open);
    EXPECT_TRUE(isGhostShown);
    EXPECT_FALSE(stage.panel->Ghost().IsActive());
    EXPECT_EQ(stage.playing.level->Selected(), &open);
    EXPECT_EQ(Value(open), model::WrongValue(open));
    EXPECT_EQ(stage.playing.level->mistakesCount, 1);

    // A digit that is dropped beside the board is not entered.
    stage.playing.TakeHeard();
    stage.Press(digit);
    stage.MoveTo(stage.PlaceOf(digit) - Vector2{0, 60});
    stage.ReleaseAt(stage.PlaceOf(digit) - Vector2{0, 70});
    stage.Frame();
    EXPECT_EQ(stage.playing.TakeHeard(), "");
    // So it is where an enlarged board goes on out of sight.
    stage.board->ZoomContainer().SetLocalScale(2);
    // Cell 65 is a place that the doubled board pushes out of its visible part. A drop there must
    // not count, although the finger is at the cell's position.
    DragTo(digit, stage.Data(65));
    EXPECT_EQ(Value(stage.Data(65)), 0);
}

TEST_F(Input, ADroppedNoteIsNeverTakenAway) {
    stage.playing.state.IsNote.SetValue(true);
    DragTo(3, open);
    DragTo(3, open);
    // Digit 3 is bit 0b100. The second drop leaves it set, where a toggle would have cleared it.
    EXPECT_EQ(open.SymbolInfo().notes, 0b100);
    stage.playing.state.SetSymbol(open, model::WrongValue(open), nullptr);
    DragTo(3, open);
    EXPECT_EQ(Value(open), 0) << "the note was hidden";
    EXPECT_EQ(open.SymbolInfo().notes, 0b100);
    // A tap does toggle. The drop has left the cell selected, so the same digit now removes the
    // note.
    stage.TapKey(3);
    EXPECT_EQ(open.SymbolInfo().notes, 0);
}

TEST_F(Input, AKeyThatVanishesUnderTheFingerGivesTheFocusBack) {
    stage.playing.state.Select(&open, false, true);
    stage.Press(4);
    stage.MoveTo(stage.PlaceOf(4) + Vector2{0, 100});
    stage.Frame();
    EXPECT_TRUE(stage.panel->Ghost().IsActive());
    stage.panel->GetNode().SetActive(false);
    stage.Frame();
    stage.panel->GetNode().SetActive(true);
    EXPECT_FALSE(stage.panel->Ghost().IsActive());
    stage.ReleaseAt({0, 0});
    stage.playing.state.Select(&open, false, true);
    // Works only if the hidden key's drag no longer holds the focus; otherwise this tap would not
    // reach the selected cell.
    stage.TapKey(RightDigit(open));
    EXPECT_EQ(Value(open), open.SymbolInfo().solution);
}

TEST_F(Input, NothingOfALevelReachesTheNextOne) {
    stage.playing.state.Select(&open, false, true);
    stage.Press(4);
    stage.MoveTo(stage.PlaceOf(4) + Vector2{0, 100});
    stage.ReleaseAt(stage.PlaceOf(4));  // still queued
    stage.context->Stopped();
    EXPECT_FALSE(stage.panel->Ghost().IsActive());
    stage.context->Initialized();
    stage.context->Started();
    stage.Frame();
    // The release was waiting when the level stopped. Had it outlived the stop, the first frame of
    // the new run would have entered a 4.
    EXPECT_EQ(Value(open), 0);
    stage.playing.state.Select(&open, false, true);
    stage.TapKey(RightDigit(open));
    EXPECT_EQ(Value(open), open.SymbolInfo().solution);
}

// Takes the focus with a key's press and keeps it.
struct Greedy final : IInputHandler {
    explicit Greedy(std::string name) : name(std::move(name)) {}
    FocusChange Handle(const InputEvent& event) override {
        // Writes the name and the focus as a number. As the test below shows, 0 means that nobody
        // holds it, 1 that this handler does and 2 that another one does.
        heard += name + std::to_string(static_cast<int>(event.Focus)) + " ";
        return event.EventType == takes ? FocusChange::TakeFocus : FocusChange::KeepFocus;
    }
    void OnLostFocus() override { heard += name + "- "; }

    std::string name;
    // The test makes down, up, click and exit events, so a handler that keeps this value does not
    // ask for the focus.
    engine::PointerEvent takes = engine::PointerEvent::Drop;
    // Shared by the handlers so that one string shows the order between them. It outlives a test,
    // which is why the test clears it first.
    inline static std::string heard;
};

TEST(InputManager, HandsTheFocusFromOneHandlerToTheNext) {
    Greedy::heard.clear();
    PanelStage stage("six", [](engine::Container& scope) {
        PanelStage::BindPanel(scope);
        for (const char* name : {"a", "b", "c"}) {
            scope.Bind<Greedy>().As<IInputHandler>().AsSelf().With(std::string(name));
        }
        ForLevels(scope.Bind<InputManager>());
    });
    const engine::All<IInputHandler> handlers = stage.scope.ResolveAll<IInputHandler>();
    // The handlers come in the order in which they were bound, so index 1 is "b" and index 2 is
    // "c".
    static_cast<Greedy*>(handlers[1])->takes = engine::PointerEvent::PointerDown;
    static_cast<Greedy*>(handlers[2])->takes = engine::PointerEvent::PointerUp;
    const auto hear = [&](TouchEvent::Kind kind) {
        stage.Touch(kind, stage.PlaceOf(1));
        stage.Frame();
        return std::exchange(Greedy::heard, {});
    };
    // Nobody holds the focus when "a" and "b" are asked. Then "b" takes it, and "c" already hears
    // 2.
    EXPECT_EQ(hear(TouchEvent::Kind::Down), "a0 b0 c2 ");
    // Up, click and exit. The one that loses the focus hears of it before anything else happens.
    EXPECT_EQ(hear(TouchEvent::Kind::Up), "a2 b1 c2 b- a2 b2 c1 a2 b2 c1 ");
    stage.context->Stopped();
    // Stopping tells all three handlers, also "a", which has held no focus.
    EXPECT_EQ(Greedy::heard, "a- b- c- ");
}

}  // namespace
}  // namespace game
