/*
 * Plays entries, notes, hints, erasing and undo straight on GameState, without a screen. Playing
 * holds the level, the state, and the recorders for sound and vibration, and it writes each event
 * down as a word. TakeHeard hands over the words since the last call, so every check covers just
 * the steps between two calls. The order of the words is part of what is tested, since listeners
 * rely on it.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "game/Playing.h"
#include "game/level/GameState.h"
#include "model/LevelLivesComponent.h"

namespace game {
namespace {

using core::SoundType;
using model::FindOpenCell;
using model::LevelCell;
using model::WrongValue;
using testing::ElementsAre;

// Fills cells rightly until only so many are left open.
void FillUpTo(Playing& playing, std::size_t left) {
    // The cells are gathered before anything is entered, so the entries do not disturb the walk
    // over the grid. With left at 0 the grid is completed as well.
    std::vector<LevelCell*> open;
    for (LevelCell& cell : playing.Grid().Cells()) {
        if (cell.SymbolInfo().IsWrongSolution()) open.push_back(&cell);
    }
    for (; open.size() > left; open.pop_back()) {
        playing.state.UpdateItemGrid(open.back(), open.back()->SymbolInfo().solution, nullptr, true);
    }
    // The words of the filling are dropped, so that a test hears only its own steps.
    playing.TakeHeard();
}

TEST(GameState, TellsOfAnEntryInItsOrder) {
    Playing playing("nine");
    // With a single life the first mistake is also the defeat, which must be told after the
    // mistake and before the update.
    model::SetLives(*playing.level, 1);
    LevelCell& cell = FindOpenCell(playing.Grid());
    playing.state.UpdateItemGrid(&cell, WrongValue(cell), nullptr, true);
    EXPECT_EQ(playing.TakeHeard(), "symbol wrong defeat update ");
    EXPECT_EQ(playing.level->mistakesCount, 1);

    // The same wrong digit again is no mistake.
    playing.state.UpdateItemGrid(&cell, WrongValue(cell), nullptr, false);
    EXPECT_EQ(playing.TakeHeard(), "symbol update ");
    EXPECT_EQ(playing.level->mistakesCount, 1);

    playing.state.UpdateItemGrid(&cell, cell.SymbolInfo().solution, nullptr, true);
    EXPECT_EQ(playing.TakeHeard(), "symbol update right ");
    // The cell is solved by now, and selecting it tells the listeners nothing.
    playing.state.Select(&cell, true, false);
    EXPECT_EQ(playing.TakeHeard(), "");
    // Three digits were entered but two sounds are heard: the repeated wrong one, entered with
    // false as the last argument, adds none.
    EXPECT_THAT(playing.audio.sounds, ElementsAre(SoundType::SfxError, SoundType::SfxNumber));

    // A solved cell takes no notes: nothing is told and its notes stay 0. The same note in an open
    // cell goes through.
    playing.state.IsNote.SetValue(true);
    playing.state.UpdateItemGrid(&cell, 1, nullptr, true);
    EXPECT_EQ(playing.TakeHeard(), "");
    EXPECT_EQ(cell.SymbolInfo().notes, 0);
    LevelCell& other = FindOpenCell(playing.Grid());
    playing.state.UpdateItemGrid(&other, 1, nullptr, true);
    EXPECT_EQ(playing.TakeHeard(), "note update ");
    EXPECT_EQ(other.SymbolInfo().notes, 1);
    EXPECT_THAT(playing.vibration.felt, ElementsAre(GameVibrations::RightSolution, GameVibrations::Note));
}

TEST(GameState, LetsAHandlerForgiveAMistake) {
    struct Forgiving : IErrorHandler {
        // True means that the mistake is dealt with. It is still told as wrong, but not counted.
        bool HandleError(GameState&, LevelCell&, int) override { return true; }
    } forgiving;
    Playing playing("nine");
    LevelCell& cell = FindOpenCell(playing.Grid());
    playing.state.UpdateItemGrid(&cell, WrongValue(cell), &forgiving, true);
    EXPECT_EQ(playing.TakeHeard(), "symbol wrong update ");
    EXPECT_EQ(playing.level->mistakesCount, 0);
}

TEST(GameState, NoticesTheEndOfAGridAndOfTheLevel) {
    // This level has two grids, so completing the first one does not yet end it.
    Playing playing("two");
    FillUpTo(playing, 1);
    // Expects exactly one open cell, which FillUpTo(playing, 1) leaves behind.
    const auto enterLast = [&] {
        LevelCell* last = playing.Grid().FindWrongCell();
        playing.state.UpdateItemGrid(last, last->SymbolInfo().solution, nullptr, true);
    };
    enterLast();
    EXPECT_EQ(playing.TakeHeard(), "symbol update grid right ");
    playing.state.SetActiveGrid(1);
    FillUpTo(playing, 1);
    enterLast();
    // The entry that ends the whole level is told as solved, in place of the grid and right of the
    // first grid, and nothing stays selected.
    EXPECT_EQ(playing.TakeHeard(), "symbol update update solved ");
    EXPECT_EQ(playing.level->Selected(), nullptr);
}

TEST(GameState, GivesHintsWhereTheyAreNeeded) {
    Playing playing("two");
    LevelCell& selected = FindOpenCell(playing.Grid());
    playing.state.Select(&selected, false, false);
    playing.state.ApplyHint();
    EXPECT_TRUE(selected.SymbolInfo().IsRightSolution());
    EXPECT_EQ(playing.TakeHeard(), "hint update right ");
    // The selected cell is solved now, so this hint has to look for another one, and it stays in
    // the same grid.
    playing.state.ApplyHint();
    EXPECT_EQ(&playing.level->Selected()->GridData(), &playing.Grid());

    // When a grid is complete, hints move on to the next grid.
    FillUpTo(playing, 0);
    playing.state.ApplyHint();
    EXPECT_EQ(playing.level->Selected()->GridData().Index(), 1);
    playing.state.SetActiveGrid(1);
    FillUpTo(playing, 0);
    playing.state.ApplyHint();
    // With no cell left to fill, the hint is told but no update follows.
    EXPECT_EQ(playing.TakeHeard(), "hint ");
}

TEST(GameState, TakesBackAndErases) {
    Playing playing("nine");
    LevelCell& cell = FindOpenCell(playing.Grid());
    playing.state.Select(&cell, false, false);
    playing.state.UpdateItemGrid(&cell, WrongValue(cell), nullptr, true);
    playing.TakeHeard();
    playing.state.EraseSelected();
    EXPECT_TRUE(cell.SymbolInfo().IsEmpty());
    EXPECT_EQ(playing.TakeHeard(), "erase update ");
    // One step back undoes only the erasing, so the wrong digit returns rather than an empty cell.
    playing.state.Undo();
    EXPECT_EQ(cell.SymbolInfo().currentSolution, WrongValue(cell));
    EXPECT_EQ(playing.TakeHeard(), "update undo ");
}

// A wrong digit hides the notes beneath it.
TEST(GameState, TheFirstNoteTakesThePlaceOfAWrongDigit) {
    Playing playing("nine");
    LevelCell& cell = FindOpenCell(playing.Grid());
    const int wrong = WrongValue(cell);
    constexpr int Hidden = 0b11;
    cell.SetNotes(Hidden);
    playing.state.UpdateItemGrid(&cell, wrong, nullptr, true);
    playing.state.IsNote.SetValue(true);
    // The first note is already among the hidden ones (0b11 stays 0b11), the second is new (0b11
    // becomes 0b111), and the third is the wrong digit itself, now meant as a note.
    for (const int note : {0b1, 0b100, wrong}) {
        playing.state.UpdateItemGrid(&cell, note, nullptr, false);
        EXPECT_TRUE(cell.SymbolInfo().IsEmpty());
        EXPECT_EQ(cell.SymbolInfo().notes, Hidden | note);
        EXPECT_EQ(cell.SelectType(), model::SelectType::Selected);
        // A single undo must bring back both the digit and the notes. It also gives the next round
        // the same start.
        playing.state.Undo();
        EXPECT_EQ(cell.SymbolInfo().currentSolution, wrong);
        EXPECT_EQ(cell.SymbolInfo().notes, Hidden);
    }
}

TEST(GameState, CanKeepACellSelected) {
    Playing playing("nine", true);
    playing.state.FirstSelect();
    LevelCell* first = playing.Grid().FindWrongCell();
    EXPECT_EQ(playing.level->Selected(), first);
    // Selecting the selected cell again does not clear the selection in this mode.
    playing.state.Select(first, true, true);
    EXPECT_EQ(playing.level->Selected(), first);
    // With a wrong digit in it, too, the board shows that it is the selected one.
    playing.state.UpdateItemGrid(first, WrongValue(*first), nullptr, true);
    model::SelectType shown{};
    engine::Owner board;
    // The type is read while the event is being told, since that is the moment when a listening
    // board would draw the cell.
    playing.state.UpdateStateEvent.Subscribe(&board, [&] { shown = first->SelectType(); });
    playing.state.FirstSelect();
    EXPECT_EQ(shown, model::SelectType::Error);

    // Without the second argument FirstSelect leaves the level with no selection.
    Playing free("nine");
    free.state.FirstSelect();
    EXPECT_EQ(free.level->Selected(), nullptr);
}

}  // namespace
}  // namespace game
