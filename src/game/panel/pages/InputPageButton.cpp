/*
 * Labels a page button with its range of digits and picks its style from notes mode and the active
 * state.
 */
#include "game/panel/pages/InputPageButton.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "model/BitOperations.h"
#include "model/saving/SaveHelper.h"
#include "ui/themes/StyleSwitch.h"

namespace game {

void InputPageButton::SetNotes(bool notes) {
    _notes = notes;
    UpdateView();
}

void InputPageButton::SetValues(int first, int last) {
    const auto digit = [](int value) {
        return model::SaveHelper::BitsToString(model::BitOperations::ToBits(value));
    };
    _text->SetText(digit(first) + " – " + digit(last));
}

void InputPageButton::SetShown(bool isShown) {
    GetCanvasGroup().SetAlpha(isShown ? 1.0F : 0.0F);
    // Alpha alone would leave an unseen button that still catches touches.
    GetCanvasGroup().SetBlocksHits(isShown);
}

void InputPageButton::UpdateView() {
    // An active button in notes mode gets 2 + 1 = 3.
    StyleSwitch().SetStyle((_notes ? 2 : 0) + (IsActive ? 1 : 0));
}

}  // namespace game
