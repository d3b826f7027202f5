/*
 * Draws a cell in two passes: SetData decides between a digit, notes and nothing, and UpdateTheme
 * colours the result. Note views are borrowed from a pool and listed in `_notes`, each with the
 * bit mask of its digit. SetNotes brings that list in line with the cell, and ClearNotes gives
 * every view back. The colours of notes also depend on the cell selected in the level, so they can
 * change while this cell's data does not.
 */
#include "game/board/CellView.h"

#include <algorithm>

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "game/board/CellThemes.h"
#include "game/board/FontSizeConfig.h"
#include "game/board/GridNoteItemView.h"
#include "game/level/GameState.h"
#include "model/BitOperations.h"
#include "model/Enumerators.h"
#include "model/PerGridData.h"
#include "model/saving/SaveHelper.h"
#include "ui/themes/IThemesManager.h"

namespace game {

using namespace engine;
using model::LevelCell;
using model::SelectType;

namespace {

// The OutBack ease overshoots full size a little before it settles at 1.
void PopUp(Node& digit) {
    ScaleTo(digit, 1, 0.15).From({0.7F, 0.7F}).SetEase(Ease::OutBack);
}

}  // namespace

void CellView::OnSpawned(Pool&) {
    // A cell adapter sets both groups to 0 while the board is hidden. Without this reset a reused
    // view could stay invisible.
    _bodyTextCanvasGroup->SetAlpha(1);
    _noteContainerCanvasGroup->SetAlpha(1);
    _backgroundImage->FadeTint({}, 0);
}

void CellView::OnDespawned() {
    // Notes belong to a pool of their own and have to go back before the cell's view is used
    // again.
    ClearNotes();
    Clicked.Clear();
}

void CellView::SetData(const LevelCell& cell, const GameState* gameState) {
    const model::SymbolInfo& symbol = cell.SymbolInfo();
    if (cell.IsBlocked() || symbol.IsEmpty()) {
        _bodyText->SetText({});
        if (cell.IsBlocked()) {
            ClearNotes();
        } else {
            SetNotes(cell, gameState);
        }
        return;
    }
    const char digit = model::SaveHelper::BitsToChar(symbol.currentSolution);
    // The old text must be compared before it is replaced below. Drawing the same digit again
    // therefore starts no animation, nor does drawing without a game or while the digit is hidden.
    const bool isNew = gameState && _bodyText->GetText() != std::string_view(&digit, 1);
    if (isNew && _bodyTextCanvasGroup->Alpha() > 0) PopUp(_bodyText->GetNode());
    _bodyText->SetText({&digit, 1});
    _bodyText->SetStyle(symbol.problem != 0 ? "digit.given" : "digit.entered");
    ClearNotes();
}

void CellView::UpdateTheme(const LevelCell& cell, const GameState* gameState) {
    _bodyText->SetColor(_themesManager->GetValue<Color>(CellThemes::TextOf(cell)));
    _backgroundImage->SetColor(_themesManager->GetValue<Color>(CellThemes::BackgroundOf(cell)));
    const bool isInPattern = cell.IsPartOfPattern();
    _patternMark->GetNode().SetActive(isInPattern);
    if (isInPattern) _patternMark->SetColor(_themesManager->GetValue<Color>(CellThemes::PatternMark));
    UpdateNotesTheme(cell, gameState);
}

Color CellView::GetBackgroundColor(SelectType type) const {
    return _themesManager->GetValue<Color>(CellThemes::Of(type));
}
// Colours the background by the given type without looking at the cell. The next UpdateTheme
// replaces it with the cell's own colour.
void CellView::UpdateBackground(SelectType type) {
    _backgroundImage->SetColor(GetBackgroundColor(type));
}

void CellView::UpdateNotesTheme(const LevelCell& cell, const GameState* gameState) {
    if (_notes.empty() || !gameState) return;
    const bool isSelected = cell.SelectType() == SelectType::Selected;
    const auto text = _themesManager->GetValue<Color>(
        isSelected ? CellThemes::Of(model::SymbolStateType::Select) : CellThemes::NoteText);
    const auto chosenText = _themesManager->GetValue<Color>(
        CellThemes::Of(isSelected ? model::SymbolStateType::Select : model::SymbolStateType::Success));
    const auto background = _themesManager->GetValue<Color>(CellThemes::NoteBackground);

    // Notes are not highlighted for a selected digit that is wrong.
    const model::LevelInfo& level = gameState->LevelInfo();
    const LevelCell* selected = level.Selected();
    const bool isAllowed = !selected || !selected->SymbolInfo().IsWrongSolution();
    for (const Note& note : _notes) {
        // The whole mask is compared, so a note with mask 16 is highlighted only if the selected
        // value is 16 as well.
        const bool isChosen = isAllowed && note.mask == level.SelectedValue();
        note.view->UpdateTheme(isChosen ? chosenText : text, background, isChosen);
    }
}

void CellView::SetFontSize(int index) {
    // The index is kept because notes that are added later take their size from it.
    _fontSize = index;
    _bodyText->SetFontSize(_fontSizeConfig->GetCellSize(_bodyText->GetNode().Size().y, index));
    for (const Note& note : _notes) note.view->SetFontSize(index);
}

void CellView::ClearNotes() {
    for (const Note& note : _notes) {
        if (note.view) _noteItemPool->Despawn(*note.view);
    }
    _notes.clear();
}

// Notes that stay keep their views.
void CellView::SetNotes(const LevelCell& cell, const GameState* gameState) {
    const int notes = cell.SymbolInfo().NoteSet();
    if (notes == 0) return ClearNotes();
    // Without a game the notes that are already shown stay as they are.
    if (!gameState) return;
    // If masks 1 and 4 are shown and the new set is 6, which is 2 and 4, then 1 is removed here, 4
    // keeps its view and 2 is added below. The predicate runs once for each note, so no view is
    // returned twice.
    std::erase_if(_notes, [&](const Note& note) {
        if ((note.mask & notes) != 0) return false;
        _noteItemPool->Despawn(*note.view);
        return true;
    });
    for (const int mask : model::BitsEnumerator(notes, cell.GridData().Size())) {
        const bool isShown = std::ranges::find(_notes, mask, &Note::mask) != _notes.end();
        if (!isShown) AddNote(mask, cell.GridData().QuadSize());
    }
    // AddNote sets no colours, so this has to follow it.
    UpdateNotesTheme(cell, gameState);
}

// Notes stand in rows like the cells of a box.
void CellView::AddNote(int mask, model::Point quadSize) {
    GridNoteItemView& view = _noteItemPool->Spawn();
    Node& node = view.GetNode();
    Node& container = _noteContainerCanvasGroup->GetNode();
    node.SetParent(&container);
    const Vector2 size =
        container.Size() / Vector2{static_cast<float>(quadSize.x), static_cast<float>(quadSize.y)};
    // Mask 32 gives place 5. In a box 3 wide and 2 high that is row 1, column 2, both counted from
    // 0. In a container of 90 by 60 the note measures 30 by 30 and stands 30 from the top and 60
    // from the left.
    const int place = model::BitOperations::GetLeastSignificantBitIndex(mask);
    const int row = place / quadSize.x;
    node.SetInset(Edge::Top, size.y * static_cast<float>(row), size.y);
    node.SetInset(Edge::Left, size.x * static_cast<float>(place % quadSize.x), size.x);
    node.SetActive(true);
    view.SetFontSize(_fontSize);
    view.UpdateText(mask);
    _notes.push_back({mask, &view});
}

}  // namespace game
