/*
 * Shows a single note by setting its digit, colours and font size.
 */
#include "game/board/GridNoteItemView.h"

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "game/board/FontSizeConfig.h"
#include "model/saving/SaveHelper.h"

namespace game {

using namespace engine;

void GridNoteItemView::UpdateTheme(const Color& notesColor, const Color& backgroundColor, bool isSelected) {
    _text->SetColor(notesColor);
    _background->SetEnabled(isSelected);
    if (isSelected) _background->SetColor(backgroundColor);
}

void GridNoteItemView::SetFontSize(int index) {
    // The label's own height goes into the size, so the node must have its final size before this
    // call.
    _text->SetFontSize(_fontSizeConfig->GetNoteGridSize(_text->GetNode().Size().y, index));
}

void GridNoteItemView::UpdateText(int noteMask) {
    const char digit = model::SaveHelper::BitsToChar(noteMask);
    // The length is passed because a single character has no terminating zero.
    _text->SetText({&digit, 1});
}

}  // namespace game
