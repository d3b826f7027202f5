/*
 * Tests fast input, where a digit is chosen first and then entered with taps on cells. Holding a
 * key for a second turns it on, as notes can if the player has set it so; a tap on the key of a
 * digit the player knows to be chosen turns it off. The fixture sends touches to a panel stage,
 * changes the game state directly where a test needs a special position, and reads the outcome
 * from handler, cells, storage, analytics and counted dialogs. Some changes need a frame before
 * they can be checked. Digits are bit masks in the model, 1 << 5 for 6.
 */
#include <functional>
#include <gtest/gtest.h>

#include "data/FixedConfig.h"
#include "engine/ui/CanvasGroup.h"
#include "game/input/FastInputErrorHandler.h"
#include "game/input/FastInputHandler.h"
#include "game/input/FastInputSettings.h"
#include "game/input/FastInputStorage.h"
#include "game/input/FastInputToggle.h"
#include "game/panel/PanelStage.h"
#include "game/panel/SelectItemView.h"
#include "model/BitOperations.h"
#include "model/LevelLivesComponent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/ListedScreens.h"

namespace game {
namespace {

using engine::TouchEvent;
using model::LevelCell;

// Opens nothing: it counts calls of OpenAsync and Close, by which the handling of a mistake can be
// observed, and answers the rest with fixed values.
struct CountedDialogs final : ui::IDialogsManager {
    int OpenedCount() const override { return 0; }
    bool IsOpened(ui::ActivityType) const override { return false; }
    ui::IDialog* Current() const override { return nullptr; }
    void Open(ui::ActivityType, std::shared_ptr<ui::DialogData>, const ui::DialogOpenOptions&) override {}
    engine::Task<> OpenAsync(ui::ActivityType, std::shared_ptr<ui::DialogData>,
                             ui::DialogOpenOptions) override {
        ++opened;
        co_return;
    }
    void Close(ui::ActivityType) override { ++closed; }
    engine::Task<> CloseAsync(ui::ActivityType) override { co_return; }
    void CloseCurrent() override {}
    void Clear() override {}
    bool Back() override { return false; }
    int opened = 0;
    int closed = 0;
};

// The fixture hands this to PanelStage. Handler and dialogs are also bound as themselves, since
// the tests resolve them by their own types.
void BindFastInput(engine::Container& scope) {
    PanelStage::BindPanel(scope);
    // Switching to the next digit is on, which the tests with completed digits rely on.
    scope.Bind<data::FixedConfig<FastInputSettings>>()
        .With(R"({"enabled": true, "auto_switch_next_number": true})")
        .As<data::IConfigProvider<FastInputSettings>>();
    scope.Bind<ui::ListedScreens>().As<ui::IScreensManager>();
    scope.Bind<CountedDialogs>().As<ui::IDialogsManager>().AsSelf();
    scope.Bind<FastInputStorage>().As<data::ISaveSource>();
    // The toggle belongs to the nodes of the panel, so it is looked up there and not made anew.
    scope.Bind<FastInputToggle>().From([](engine::Container& container) {
        return container.Resolve<InputPanelView>().GetNode().FindDown<FastInputToggle>();
    });
    scope.Bind<DefaultInputHandler>().As<IInputHandler>();
    ForLevels(scope.Bind<DragAndDropInputHandler>()).As<IInputHandler>();
    ForLevels(scope.Bind<FastInputHandler>()).As<IInputHandler>().AsSelf();
    ForLevels(scope.Bind<FastInputErrorHandler>()).AsSelf();
    ForLevels(scope.Bind<InputManager>());
}

struct FastInput : testing::Test {
    // The default of 1.1 is just over the second that a hold takes. The finger is lifted on the
    // key itself, and this must not count as a tap, which would end the mode again.
    void Hold(int digit, double seconds = 1.1) {
        stage.Press(digit);
        stage.Wait(seconds);
        stage.ReleaseAt(stage.PlaceOf(digit));
        stage.Frame();
    }
    void TapCell(const LevelCell& cell) { stage.Tap(stage.Cell(cell.Index())); }
    int Chosen() const {
        // 0 means that no digit is chosen.
        return fast.Selected() ? model::BitOperations::ToValue(fast.Selected()->Symbol) : 0;
    }
    static int DigitOf(const LevelCell& cell) {
        return model::BitOperations::ToValue(cell.SymbolInfo().solution);
    }
    LevelCell& FindOpen(int digit) {
        return model::FindCell(stage.playing.Grid(), [&](const LevelCell& cell) {
            return cell.SymbolInfo().IsEmpty() && DigitOf(cell) == digit;
        });
    }
    LevelCell& FindPlaced(int digit) {
        return model::FindCell(stage.playing.Grid(), [&](const LevelCell& cell) {
            return cell.SymbolInfo().IsRightSolution() && DigitOf(cell) == digit;
        });
    }
    // Writes the solution into the cells of this digit except one open cell, which is left for the
    // test, so at least one must be open. The values go through the state and not through taps, so
    // the chosen digit plays no part.
    void LeaveOne(int digit) {
        LevelCell& last = FindOpen(digit);
        for (LevelCell& cell : stage.playing.Grid().Cells()) {
            if (&cell != &last && DigitOf(cell) == digit) {
                stage.playing.state.UpdateItemGrid(&cell, cell.SymbolInfo().solution, nullptr, false);
            }
        }
    }
    void StartNextLevel() {
        // The running level is stopped before the same context is initialised and started again.
        stage.context->Stopped();
        stage.context->Initialized();
        stage.context->Started();
        stage.Frame();
    }

    // This has to be declared first, because the references below are resolved from its scope.
    PanelStage stage{"nine", BindFastInput};
    FastInputHandler& fast = stage.scope.Resolve<FastInputHandler>();
    FastInputStorage& storage = stage.scope.Resolve<data::IDatabase>().Get<FastInputStorage>();
    HeardAnalytics& analytics = stage.scope.Resolve<HeardAnalytics>();
    CountedDialogs& dialogs = stage.scope.Resolve<CountedDialogs>();
    GameState& state = stage.playing.state;
};

TEST_F(FastInput, BeginsWhenAKeyIsHeldForASecondAndEndsWithATapOnIt) {
    Hold(6, 0.8);
    EXPECT_FALSE(fast.IsEnabled());
    Hold(6);
    EXPECT_TRUE(fast.IsEnabled());
    EXPECT_EQ(Chosen(), 6);
    EXPECT_EQ(stage.Key(6).State, InputItemState::Active);
    EXPECT_EQ(stage.Key(5).State, InputItemState::Inactive);
    EXPECT_EQ(stage.playing.level->SelectedValue(), 1 << 5);

    stage.TapKey(4);
    EXPECT_EQ(Chosen(), 4);
    stage.TapKey(4);
    EXPECT_FALSE(fast.IsEnabled());
    EXPECT_EQ(stage.Key(5).State, InputItemState::Default);
    // Turning the mode on and off is reported, the change from 6 to 4 is not.
    ASSERT_EQ(analytics.events.size(), 2);
    EXPECT_TRUE(analytics.events[0].contains("on_number"));
    EXPECT_TRUE(analytics.events[1].contains("off_number"));
}

// The finger that slides off after the hold ends it without a tap, and the next tap counts.
TEST_F(FastInput, TheTapAfterAHoldCounts) {
    stage.Press(6);
    stage.Wait(1.1);
    stage.MoveTo(stage.PlaceOf(6) - engine::Vector2{0, 80});
    stage.ReleaseAt(stage.PlaceOf(6) - engine::Vector2{0, 80});
    stage.Frame();
    EXPECT_EQ(Chosen(), 6);
    stage.TapKey(3);
    EXPECT_EQ(Chosen(), 3);
}

TEST_F(FastInput, AHoldIsNotDisturbedByTheOtherThumb) {
    const auto touch = [&](TouchEvent::Kind kind, int digit, int finger) {
        stage.Touch(kind, stage.PlaceOf(digit), finger);
    };
    touch(TouchEvent::Kind::Down, 5, 0);
    touch(TouchEvent::Kind::Down, 7, 1);
    // Lifting the first finger must neither hide the selection view nor stop the hold of the
    // second.
    touch(TouchEvent::Kind::Up, 5, 0);
    EXPECT_EQ(stage.panel->SelectItemView().GetNode().Find<engine::CanvasGroup>()->Alpha(), 1);
    stage.Wait(1.1);
    EXPECT_EQ(Chosen(), 7);
    // 3 is tapped while 7 is still down, and the later lift of 7 must not take the choice back.
    touch(TouchEvent::Kind::Down, 3, 0);
    touch(TouchEvent::Kind::Up, 3, 0);
    touch(TouchEvent::Kind::Up, 7, 1);
    stage.Frame();
    EXPECT_EQ(Chosen(), 3);
}

// With the other thumb the player can open another screen.
TEST_F(FastInput, AHoldEndsWhenTheKeyGoesAway) {
    stage.Press(6);
    // The finger stays down throughout, yet the hold must not go on once the panel is back.
    stage.panel->GetNode().SetActive(false);
    stage.panel->GetNode().SetActive(true);
    stage.Wait(1.1);
    EXPECT_FALSE(fast.IsEnabled());
}

TEST_F(FastInput, FillsCellsWithTheChosenDigit) {
    Hold(6);
    LevelCell& cell = FindOpen(6);
    TapCell(cell);
    EXPECT_EQ(cell.SymbolInfo().currentSolution, 1 << 5);
    // A cell that is right gives its digit, which is selected, too.
    LevelCell& right = FindPlaced(2);
    TapCell(right);
    EXPECT_EQ(Chosen(), 2);
    EXPECT_EQ(stage.playing.level->Selected(), &right);
    // Keys do not enter anything now, nor can they be dragged.
    LevelCell& open = model::FindOpenCell(stage.playing.Grid());
    state.Select(&open, false, true);
    stage.TapKey(DigitOf(open));
    EXPECT_TRUE(open.SymbolInfo().IsEmpty());
}

TEST_F(FastInput, GoesOnWithTheNextOpenDigitAndBeginsAnewAfterTheLastOne) {
    // 9 and 1 are left with one open cell, and that of 1 is then filled. After the last 9 the
    // search goes round to 1, finds it complete and stops at 2.
    for (int digit : {9, 1}) LeaveOne(digit);
    LevelCell& lastOne = FindOpen(1);
    state.UpdateItemGrid(&lastOne, 1, nullptr, false);
    state.Select(&lastOne, false, true);
    Hold(9);
    TapCell(FindOpen(9));
    EXPECT_EQ(Chosen(), 2);
    EXPECT_NE(stage.playing.level->SelectedValue(), 0);
}

// The player wants just the digit that the game has chosen, and taps its key.
TEST_F(FastInput, EndsOnlyWithATapOnAKeyThatThePlayerKnows) {
    // The ways run one after another on the same stage, so a later one starts with the board,
    // digit and settings that the earlier ones left.
    const struct {
        const char* name;
        std::function<void()> choose;
    } ways[] = {
        {"a digit on the board", [&] { TapCell(FindPlaced(2)); }},
        {"a hint", [&] { stage.EnterRight(FindOpen(3).Index()); }},
        {"the next digit after a complete one",
         [&] {
             LeaveOne(3);
             TapCell(FindOpen(3));
         }},
        {"the last digit of another grid", [&] { state.ActiveGridChanged.Raise(0, 1); }},
        {"the selected cell",
         [&] {
             // The loop has already tapped this key once after the way before, so this tap ends
             // the mode. Notes then bring it back with a digit that the player has not picked by
             // key.
             stage.TapKey(Chosen());
             state.Select(&FindPlaced(5), false, true);
             storage.EnableWithNotes.SetValue(true);
             state.IsNote.SetValue(true);
             stage.Frame();
         }},
    };
    Hold(6);
    for (const auto& way : ways) {
        way.choose();
        const int digit = Chosen();
        // The first tap on the key makes the digit the player's own choice and must not switch the
        // mode off.
        stage.TapKey(digit);
        EXPECT_EQ(Chosen(), digit) << way.name;
    }
    TapCell(FindPlaced(2));
    TapCell(FindOpen(4));  // this uses the key
    // Here a single tap is enough, unlike in the loop, because the digit has been used on a cell.
    stage.TapKey(2);
    EXPECT_FALSE(fast.IsEnabled());
}

// So it is in another grid of the level, where the chosen digit may be complete already.
TEST_F(FastInput, SelectsOpenCellsWhereTheChosenDigitIsComplete) {
    Hold(6);
    LeaveOne(6);
    // Filled through the state, so 6 stays chosen although none is left to place.
    state.UpdateItemGrid(&FindOpen(6), 1 << 5, nullptr, false);
    LevelCell& open = model::FindOpenCell(stage.playing.Grid());
    TapCell(open);
    // An update of the state must not lose the selection, and the hint below has to go to the
    // selected cell.
    state.RunUpdateStateEvent();
    EXPECT_EQ(stage.playing.level->Selected(), &open);
    state.ApplyHint();
    EXPECT_TRUE(open.SymbolInfo().IsRightSolution());
}

TEST_F(FastInput, StaysOnForTheNextLevel) {
    Hold(6);
    StartNextLevel();
    EXPECT_TRUE(storage.Enabled);
    EXPECT_TRUE(fast.IsEnabled());
    // Once Visible is off, neither the remembered mode nor a new hold turns fast input on.
    storage.Visible.SetValue(false);
    StartNextLevel();
    EXPECT_FALSE(fast.IsEnabled());
    Hold(6);
    EXPECT_FALSE(fast.IsEnabled());
}

TEST_F(FastInput, MayComeOnByItselfWithNotes) {
    // Sets the notes, gives the handler a frame to follow and returns whether fast input is on.
    const auto switchNotes = [&](bool isOn) {
        state.IsNote.SetValue(isOn);
        stage.Frame();
        return fast.IsEnabled();
    };
    // Notes alone do not turn it on until EnableWithNotes is set.
    EXPECT_FALSE(switchNotes(true));
    switchNotes(false);
    storage.EnableWithNotes.SetValue(true);
    EXPECT_TRUE(switchNotes(true));
    EXPECT_FALSE(switchNotes(false));
    EXPECT_TRUE(switchNotes(true));

    // A note leaves the selection where it was.
    stage.TapKey(7);
    LevelCell& cell = model::FindOpenCell(stage.playing.Grid());
    TapCell(cell);
    EXPECT_EQ(cell.SymbolInfo().notes, 1 << 6);
    EXPECT_NE(stage.playing.level->Selected(), &cell);

    // Switched off there, it is off everywhere.
    Hold(5, 0.1);
    stage.TapKey(5);
    EXPECT_FALSE(fast.IsEnabled());
    EXPECT_FALSE(switchNotes(false));
}

TEST_F(FastInput, TheFirstMistakeOfAllIsForgiven) {
    model::SetLives(*stage.playing.level, 3);
    LevelCell& cell = model::FindOpenCell(stage.playing.Grid());
    const int wrong = model::BitOperations::ToValue(model::WrongValue(cell));
    // Entered while fast input is off: the mistake counts, and the pardon is not used up.
    state.UpdateItemGrid(&cell, model::WrongValue(cell), nullptr, true);
    EXPECT_EQ(stage.playing.level->mistakesCount, 1);
    EXPECT_FALSE(storage.ErrorHandled);
    // The cell is emptied so that the same wrong digit can be entered again, this time by fast
    // input.
    state.EraseSelected();

    Hold(wrong);
    TapCell(cell);
    // The wrong digit stands in the cell, but the count stays at 1, and a dialog is opened that a
    // frame later is closed.
    EXPECT_EQ(cell.SymbolInfo().currentSolution, model::WrongValue(cell));
    EXPECT_EQ(stage.playing.level->mistakesCount, 1);
    EXPECT_EQ(dialogs.opened, 1);
    stage.Frame();
    EXPECT_EQ(dialogs.closed, 1);
    state.EraseSelected();
    // The pardon is spent, so the same tap now raises the count to 2.
    TapCell(cell);
    EXPECT_EQ(stage.playing.level->mistakesCount, 2);
}

}  // namespace
}  // namespace game
