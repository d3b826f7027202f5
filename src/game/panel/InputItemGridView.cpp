/*
 * Draws the dragged digit: Init turns the mask into text, colours it and switches on the text's
 * own node, while SetActive switches the node of the whole view.
 */
#include "game/panel/InputItemGridView.h"

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "model/saving/SaveHelper.h"

namespace game {

using namespace engine;

void InputItemGridView::Init(int symbol, const Color& color) {
    _bodyText->SetText(model::SaveHelper::BitsToString(symbol));
    _bodyText->SetColor(color);
    _bodyText->GetNode().SetActive(true);
}

void InputItemGridView::SetActive(bool isActive) {
    GetNode().SetActive(isActive);
}

Node& InputItemGridView::TextTransform() const {
    return _bodyText->GetNode();
}

}  // namespace game
