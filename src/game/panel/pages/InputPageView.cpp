/*
 * Centres a short page by switching on both paddings while the key count is within the limit.
 */
#include "game/panel/pages/InputPageView.h"

#include "engine/scene/Node.h"
#include "engine/ui/LayoutGroups.h"

namespace game {

using namespace engine;

void InputPageView::SetElementsCount(int count) {
    if (count == _elementsCount) return;
    _elementsCount = count;
    const bool isShort = count <= _maxElementsForPadding;
    _startPadding->SetActive(isShort);
    _endPadding->SetActive(isShort);
    // Keys added since the last change may stand behind the end padding.
    _endPadding->SetSiblingIndex(GetNode().ChildCount());
}

void InputPageView::SetSpacing(float spacing) {
    _row->SetSpacing(spacing);
}

}  // namespace game
