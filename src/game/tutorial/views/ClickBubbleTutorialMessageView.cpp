/*
 * Places a text bubble and a pointing hand at two world positions, then hangs the whole message
 * under the given parent.
 */
#include "game/tutorial/views/ClickBubbleTutorialMessageView.h"

#include "engine/ui/CanvasGroup.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/tutorial/HandView.h"

namespace game {

using namespace engine;

void ClickBubbleTutorialMessageView::Show(const std::string& text, Vector2 bubblePosition,
                                          Vector2 handPosition, bool showBackground, Node& parent) {
    if (!showBackground) {
        _background->SetAlpha(0);
        _triangle->SetAlpha(0);
        _textStyle->SetStyle(1);
        _hand->GetNode().SetPivot(_handPivotOnCell);
    }
    FadeIn();
    _bubble->ShowWorldSpace(text, bubblePosition, ui::Bubble::RelativePosition::Top);
    _hand->Enable(handPosition, true);
    // Board and keys keep to the middle when the window changes its size.
    Node& node = GetNode();
    // The position is read before the anchors change and written back afterwards, so the node
    // stays where it was. Keep::Pose does the same for the change of parent.
    const Vector2 position = node.Position();
    node.SetAnchors({0.5F, 0.5F});
    node.SetPosition(position);
    node.SetParent(&parent, Node::Keep::Pose);
}

}  // namespace game
