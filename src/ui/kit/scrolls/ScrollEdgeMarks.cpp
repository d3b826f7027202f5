/*
 * Switches each mark by comparing the content with the view in the view's own space, whenever the
 * scroll position changes.
 */
#include "ui/kit/scrolls/ScrollEdgeMarks.h"

#include "engine/ui/controls/ScrollView.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {

void ScrollEdgeMarks::WhenCreated() {
    auto* scroll = GetNode().Find<engine::ScrollView>();
    scroll->PositionChanged.Subscribe(this, [this, scroll](engine::Vector2) { Show(*scroll->Content()); });
}

void ScrollEdgeMarks::Show(const engine::Node& strip) {
    const engine::Rect window = GetNode().LocalRect();
    const engine::Rect content = RectTransformExtensions::GetRectInAnotherSpace(strip, GetNode());
    // With a padding of 20, content that starts 15 before the window hides only empty space, so no
    // mark shows.
    _left->SetActive(content.x + _padding < window.x);
    _right->SetActive(content.x + content.width - _padding > window.x + window.width);
}

}  // namespace ui
