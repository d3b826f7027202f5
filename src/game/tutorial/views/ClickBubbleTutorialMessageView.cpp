#include "game/tutorial/views/ClickBubbleTutorialMessageView.h"

#include "engine/ui/CanvasGroup.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/tutorial/HandView.h"

namespace game {

using namespace engine;

void ClickBubbleTutorialMessageView::Show(const std::string& text, Vector2 bubblePosition,
                                          Vector2 handPosition, bool showBackground, Node& parent) {
    FadeIn();
    _bubble->ShowWorldSpace(text, bubblePosition, ui::Bubble::RelativePosition::Top);
    _hand->Enable(handPosition, true);
    GetNode().SetParent(&parent, Node::Keep::Pose);
    if (showBackground) return;
    _background->SetAlpha(0);
    _triangle->SetAlpha(0);
    _textStyle->SetStyle(1);
}

}  // namespace game
