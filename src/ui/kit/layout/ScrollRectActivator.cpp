/*
 * Compares content and viewport on each axis whenever this node is enabled or resized, and
 * switches scrolling to match.
 */
#include "ui/kit/layout/ScrollRectActivator.h"

#include "engine/scene/Node.h"
#include "engine/ui/controls/ScrollView.h"

namespace ui {

using namespace engine;

void ScrollRectActivator::Activate() {
    if (!_scrollRect || !_scrollRect->Content()) return;
    Activate(Axis::Horizontal, _horizontal);
    Activate(Axis::Vertical, _vertical);
}

void ScrollRectActivator::Activate(Axis axis, bool mayScroll) {
    const float content = At(_scrollRect->Content()->Size(), axis);
    // Content exactly as large as the viewport does not scroll.
    const bool scrolls = mayScroll && content > At(_scrollRect->Viewport().Size(), axis);
    _scrollRect->SetScrolls(axis, scrolls);
    // Otherwise content scrolled earlier would stay shifted with no way to scroll it back.
    if (!scrolls) _scrollRect->SetNormalizedPosition(axis, 0);
}

}  // namespace ui
