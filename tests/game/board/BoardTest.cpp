/*
 * Checks what the board shows and how it takes taps, without playing its animations. The tests
 * change the game state or touch the stage, then compare the cells with the model. Shown turns a
 * cell into a short text and ViewsOf gathers the views of all grids, so that whole cells and
 * boards can be compared in one line.
 */
#include <gtest/gtest.h>
#include <set>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/board/BoardStage.h"
#include "game/board/CellThemes.h"
#include "game/board/GridNoteItemView.h"

namespace game {
namespace {

using engine::Color;
using model::SelectType;

// Returns what a cell shows: its digit, or its notes with a mark on those that stand out.
std::string Shown(const CellView& cell) {
    // A digit wins over notes: they are read only if the digit's text is empty.
    if (const std::string& digit = cell.BodyText().GetText(); !digit.empty()) return digit;
    // Sorted by row and then by column. The y axis points up, so its negative puts the upper row
    // first. Notes 2 and 3 above 5 and 6 come out as 23/56.
    std::map<std::pair<float, float>, std::string> notes;
    for (const GridNoteItemView* note : cell.GetNode().FindAllDown<GridNoteItemView>()) {
        if (!note->IsActive()) continue;
        const engine::Node& node = note->GetNode();
        // A note stands out when the graphic on its own node is active, and gets an exclamation
        // mark.
        const bool isChosen = node.Find<engine::Graphic>()->IsActive();
        notes[{-node.AnchoredPosition().y, node.AnchoredPosition().x}] =
            node.FindDown<engine::Label>()->GetText() + (isChosen ? "!" : "");
    }
    std::string text;
    float row = 0;
    for (const auto& [place, digit] : notes) {
        if (!text.empty() && place.first != row) text += "/";
        row = place.first;
        text += digit;
    }
    return text;
}

std::set<CellView*> ViewsOf(const GridsBuilder& board) {
    // A set, so a view that two grids share counts once.
    std::set<CellView*> views;
    for (const GridView* grid : board.Grids()) {
        for (const auto& cell : grid->GetItems()) views.insert(&cell->View);
    }
    return views;
}

TEST(Board, CellsThatGridsShareAreShownOnce) {
    BoardStage stage("five");
    constexpr std::size_t UniqueCells = 5 * 81 - 4 * 9;
    // Five grids of 81 cells make 405; four of them share a box of 9 with the middle grid, which
    // leaves 405 - 36 = 369 views.
    const std::set<CellView*> views = ViewsOf(*stage.board);
    EXPECT_EQ(views.size(), UniqueCells);
    // The upper left grid's last box is the middle grid's first one.
    EXPECT_EQ(&stage.Cell(60, 0), &stage.Cell(0, 2));
    // Cell 62 is in row 6 and column 8, as 6 * 9 + 8 = 62. That is the right end of the shared
    // box's upper row, and so cell 2 of the middle grid.
    EXPECT_EQ(stage.Cell(62, 0).GetNode().Position(), stage.Cell(2, 2).GetNode().Position());
    const auto twinPlace = stage.board->GetCellAtPosition(stage.Cell(0, 2).GetNode().Position());
    EXPECT_EQ(&twinPlace->View, &stage.Cell(0, 2));

    // A view that was returned to its pool twice would be shown in two places.
    stage.Begin();
    EXPECT_EQ(ViewsOf(*stage.board), views);
}

TEST(Board, TapsReachOnlyTheActiveGrid) {
    BoardStage stage("two");
    const model::LevelInfo& level = *stage.playing.level;
    stage.Tap(stage.Cell(0, 0));
    EXPECT_EQ(level.Selected(), nullptr);  // the player has chosen no grid yet

    stage.playing.state.SetActiveGrid(1);
    stage.Tap(stage.Cell(0, 0));
    EXPECT_EQ(level.Selected(), nullptr);
    // One view stands for a cell in both grids, and the tap must select the cell that belongs to
    // the active one.
    stage.Tap(stage.Cell(0, 1));  // shared by both
    EXPECT_EQ(level.Selected(), &stage.Data(0, 1));
    stage.Data(1, 1).SetBlocked(true);
    // Forgets the sounds of the earlier taps, so that the check below hears only the blocked cell.
    stage.playing.audio.sounds.clear();
    stage.Tap(stage.Cell(1, 1));
    EXPECT_EQ(level.Selected(), &stage.Data(0, 1));
    EXPECT_TRUE(stage.playing.audio.sounds.empty());
}

TEST(Board, ATapOnALineCountsForTheCellAfterIt) {
    BoardStage stage("nine");
    // Cells 2 and 3 are the neighbours on either side of a border between boxes, and this is the
    // point halfway between them.
    const engine::Vector2 line =
        (stage.Cell(2).GetNode().Position() + stage.Cell(3).GetNode().Position()) / 2;
    stage.Touch(engine::TouchEvent::Kind::Down, line);
    stage.Touch(engine::TouchEvent::Kind::Up, line);
    EXPECT_EQ(stage.playing.level->Selected(), &stage.Data(3));
}

TEST(Board, NotesStandLikeTheCellsOfABox) {
    BoardStage stage("six");
    GameState& state = stage.playing.state;
    const CellView& cell = stage.Cell(0);
    state.Select(&stage.Data(0), true, true);
    // The bits go in out of order, 16, 2, 4 and 32, so the order shown must come from the places
    // of the notes.
    for (const int value : {5, 2, 3, 6}) state.SetNote(stage.Data(0), 1 << (value - 1));
    state.RunUpdateStateEvent();
    EXPECT_EQ(Shown(cell), "23/56");

    const auto views = cell.GetNode().FindAllDown<GridNoteItemView>();
    // Setting a note that is already there takes it away, here the 2. Its view must leave the cell
    // as well, which the count below checks.
    state.SetNote(stage.Data(0), 1 << 1);
    state.RunUpdateStateEvent();
    EXPECT_EQ(Shown(cell), "3/56");
    EXPECT_EQ(cell.GetNode().FindAllDown<GridNoteItemView>().size(), views.size() - 1);

    state.Select(1 << 4);
    EXPECT_EQ(Shown(cell), "3/5!6");
    // The 3 expected next can only be the digit, as the notes alone would still read 3/5!6.
    stage.EnterRight(0);
    EXPECT_EQ(Shown(cell), "3");
}

TEST(Board, AWrongDigitIsNothingToLookFor) {
    BoardStage stage("six");
    GameState& state = stage.playing.state;
    state.SetNote(stage.Data(0), 1);
    state.UpdateItemGrid(&stage.Data(35), 1, nullptr, true);
    // The rest makes sense only if 1 is wrong in this cell, so the test stops here otherwise.
    ASSERT_TRUE(stage.Data(35).SymbolInfo().IsWrongSolution());
    // The note 1 in cell 0 has no exclamation mark, although a 1 was just entered in cell 35.
    EXPECT_EQ(Shown(stage.Cell(0)), "1");
    EXPECT_EQ(stage.Cell(35).BackgroundImage().GetColor(),
              stage.Cell(35).GetBackgroundColor(SelectType::Error));
    EXPECT_EQ(stage.Cell(35).BodyText().GetColor(), stage.scope.Resolve<ui::IThemesManager>().GetValue<Color>(
                                                        CellThemes::Of(model::SymbolStateType::Error)));

    // Another theme repaints without a change in the game.
    const Color before = stage.Cell(35).BackgroundImage().GetColor();
    stage.scope.Resolve<ui::IThemesManager>().ChangeTheme("dark");
    EXPECT_NE(stage.Cell(35).BackgroundImage().GetColor(), before);
}

TEST(Board, KnowsHowMuchOfACellCanBeSeen) {
    BoardStage stage("nine");
    const CellAdapter& corner = *stage.board->Grids()[0]->GetCell(0);
    EXPECT_TRUE(stage.board->CalculateVisibilityData(corner).FullyVisible);
    stage.board->ZoomContainer().SetLocalScale(2);
    // At double size the middle of the board fills the view, and the corner cell lies wholly
    // outside.
    EXPECT_EQ(stage.board->CalculateVisibilityData(corner).Visibility, 0);
    // This offset makes the view begin in the middle of the first column.
    const float half = 2 + 32;
    // A shift of 295 to the right would bring the left edge of the doubled board to the edge of
    // the view. The shift is 2 * 34 = 68 less, 227, because 34 units of the board measure 68 at
    // double size. This hides half of the first column, while the full 295 downwards keeps the top
    // row in sight, so half of the corner cell is visible.
    stage.board->ZoomContainer().SetAnchoredPosition({590 / 2 - 2 * half, -590 / 2});
    const CellVisibilityData data = stage.board->CalculateVisibilityData(corner);
    EXPECT_FALSE(data.FullyVisible);
    EXPECT_NEAR(data.Visibility, 0.5F, 0.001F);
}

}  // namespace
}  // namespace game
