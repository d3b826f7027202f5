/*
 * Fades the text of one cell in and out and sets its number.
 */
#include "ui/loading/LoadingScreenCell.h"

#include "engine/tween/Motions.h"

namespace ui {

using namespace engine;

void LoadingScreenCell::ReInit(int value) {
    Value = value;
    _bodyText->SetText(std::to_string(value));
}

// Hands the tween back unawaited, so the grid can join all cells in one sequence.
Tween LoadingScreenCell::HideItem() {
    return FadeTo(*_textCanvasGroup, 0, 0.2);
}

Task<> LoadingScreenCell::Show(CancellationToken token) {
    co_await FadeTo(*_textCanvasGroup, 1, 0.2).SetEase(Ease::OutQuad).StoppedBy(token);
}

}  // namespace ui
