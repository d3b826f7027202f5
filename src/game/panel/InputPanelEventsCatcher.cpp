/*
 * Routes the touches of the panel to the keys or to the pages. When a drag begins, its direction
 * decides once: a sideways one goes to the pages node, another goes to the pressed key or to what
 * lies below the finger. A key drag switches the panel's updates off, and the end of the drag or
 * the disabling of this component switches them on again.
 */
#include "game/panel/InputPanelEventsCatcher.h"

#include <cmath>
#include <numbers>

#include "engine/scene/Node.h"
#include "engine/ui/PointerEvents.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/SelectItemView.h"
#include "ui/kit/pages/PagesView.h"

namespace game {

using namespace engine;

void InputPanelEventsCatcher::WhenDisabled() {
    PointerRelay::WhenDisabled();
    if (_inputPanel) _inputPanel->SetAutoUpdateEnabled(true);
}

void InputPanelEventsCatcher::OnPointerMove(const PointerData& pointer) {
    Node* handler = HandlerAbove(NodeBelow(pointer), PointerEvent::PointerEnter);
    Ref<Node>& entered = TouchOf(pointer)._pointerEnter;
    // Over a gap without a handler the last key stays entered; it gets its exit when the finger
    // reaches another one.
    if (!handler || handler == entered.Get()) return;
    const Ref<Node> left = std::exchange(entered, handler);
    SendTo(left.Get(), PointerEvent::PointerExit, pointer);
    SendTo(handler, PointerEvent::PointerEnter, pointer);
}

bool InputPanelEventsCatcher::IsPageSwipe(const PointerData& pointer) const {
    if (_pageSwipeAngle <= 0 || _inputPanel->PagesCount() < 2 || _inputPanel->ActivePagesCount() < 2) {
        return false;
    }
    // Compares the sideways share of the way with the cosine of the angle. At 45 degrees the limit
    // is about 0.71: a way of (30, 10) gives 0.95 and turns the page, (10, 30) gives 0.32 and
    // drags the key.
    const Vector2 way = pointer.position - pointer.pressPosition;
    const float length = way.Length();
    constexpr float Nothing = 0.00001F;
    const float sideways = length > Nothing ? std::abs(way.x) / length : 0;
    return sideways >= std::cos(_pageSwipeAngle * std::numbers::pi_v<float> / 180);
}

// The key under the finger is released at once.
void InputPanelEventsCatcher::BeginPageSwipe(const PointerData& pointer) {
    _inputPanel->SelectItemView().Hide();
    Node& pages = _pagesView->GetNode();
    TouchOf(pointer)._pointerDrag = &pages;
    if (TouchOf(pointer)._pointerDown.Get() != &pages) ReleasePressed(pointer);
    SendTo(&pages, PointerEvent::BeginDrag, pointer);
}

void InputPanelEventsCatcher::BeginDrag(const PointerData& pointer) {
    if (IsPageSwipe(pointer)) return BeginPageSwipe(pointer);
    Node* dragged = TouchOf(pointer)._pointerDown.Get();
    // The pressed key comes first, since the finger may have slipped off it before the drag began.
    if (!SendTo(dragged, PointerEvent::BeginDrag, pointer)) {
        dragged = SendUp(NodeBelow(pointer), PointerEvent::BeginDrag, pointer);
    }
    TouchOf(pointer)._pointerDrag = dragged;
    if (dragged) _inputPanel->SetAutoUpdateEnabled(false);
}

void InputPanelEventsCatcher::OnEndDrag(const PointerData& pointer) {
    if (TouchOf(pointer)._pointerDrag) _inputPanel->SetAutoUpdateEnabled(true);
    PointerRelay::OnEndDrag(pointer);
}

}  // namespace game
