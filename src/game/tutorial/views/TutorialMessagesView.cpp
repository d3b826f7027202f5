/*
 * Points the player at a cell or an input key with a message bubble and a hand. ClickCell and
 * ClickNumber hide the earlier message, work out world positions from the target's node and pass
 * them to ShowMessage. That makes a new message from the template and remembers it, so that
 * HideActiveMessage can find it later.
 */
#include "game/tutorial/views/TutorialMessagesView.h"

#include "game/board/CellView.h"
#include "game/panel/InputItemView.h"
#include "game/tutorial/views/ClickBubbleTutorialMessageView.h"
#include "model/BitOperations.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace game {

using namespace engine;
using ui::RectTransformExtensions::GetWorldPosition;

TutorialMessageView& TutorialMessagesView::ClickCell(const CellView& cell) {
    HideActiveMessage();
    return ShowMessage(_clickCell, GetWorldPosition(cell.GetNode(), {0.5F, 0.85F}),
                       GetWorldPosition(cell.GetNode(), {0.38F, 0.3F}), false, GetNode());
}

TutorialMessageView& TutorialMessagesView::ClickNumber(const InputItemView& key) {
    HideActiveMessage();
    return ShowMessage(_clickNumber.GetFormatted({model::BitOperations::ToValue(key.Symbol)}),
                       GetWorldPosition(key.GetNode(), {0.5F, 0.95F}),
                       GetWorldPosition(key.GetNode(), {0.5F, 0.4F}), true, key.GetNode());
}

// Hides nothing itself: a direct caller must call HideActiveMessage first, or the earlier message
// loses its reference here and is not hidden by later calls.
TutorialMessageView& TutorialMessagesView::ShowMessage(const std::string& text, Vector2 bubblePosition,
                                                       Vector2 handPosition, bool showBackground,
                                                       Node& parent) {
    ClickBubbleTutorialMessageView& message = _message.Create(*_instantiator, &GetNode());
    message.Show(text, bubblePosition, handPosition, showBackground, parent);
    _activeMessage = &message;
    return message;
}

void TutorialMessagesView::HideActiveMessage() {
    if (_activeMessage) _activeMessage->Hide();
    // The base Hide destroys the node only after its fade, so the reference is dropped at once and
    // ActiveMessage no longer gives a message that is on its way out.
    _activeMessage = nullptr;
}

}  // namespace game
