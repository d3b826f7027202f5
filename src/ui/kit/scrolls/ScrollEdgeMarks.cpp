#include "ui/kit/scrolls/ScrollEdgeMarks.h"

#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {

void ScrollEdgeMarks::LateUpdate() {
    const engine::Rect window = GetNode().LocalRect();
    const engine::Rect content = RectTransformExtensions::GetRectInAnotherSpace(*_content, GetNode());
    _left->SetActive(content.x + _padding < window.x);
    _right->SetActive(content.x + content.width - _padding > window.x + window.width);
}

}  // namespace ui
