#include "game/panel/InputPanelEventsCatcher.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/scene/Node.h"
#include "engine/ui/PointerEvents.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/SelectItemView.h"
#include "ui/kit/pages/PagesView.h"

namespace game {

using namespace engine;

Node* InputPanelEventsCatcher::NodeBelow(const PointerData& pointer) const {
    const std::vector<Node*> nodes = NodesAt(pointer.position);
    const auto found = std::ranges::find_if(nodes, [this](const Node* node) { return node != &GetNode(); });
    return found == nodes.end() ? nullptr : *found;
}

// A touch that was cut off leaves nothing behind, or the next taps would not count.
void InputPanelEventsCatcher::WhenDisabled() {
    _pointerEnter = nullptr;
    _drag = false;
    SendTo(std::exchange(_pointerDown, nullptr).Get(), PointerEvent::PointerUp, {});
    if (std::exchange(_pointerDrag, nullptr) && _inputPanel) _inputPanel->SetAutoUpdateEnabled(true);
}

void InputPanelEventsCatcher::OnPointerEnter(const PointerData& pointer) {
    _pointerEnter = SendUp(NodeBelow(pointer), PointerEvent::PointerEnter, pointer);
}

void InputPanelEventsCatcher::OnPointerExit(const PointerData& pointer) {
    const Ref<Node> entered = std::exchange(_pointerEnter, nullptr);
    SendTo(entered.Get(), PointerEvent::PointerExit, pointer);
}

void InputPanelEventsCatcher::OnPointerMove(const PointerData& pointer) {
    Node* handler = HandlerAbove(NodeBelow(pointer), PointerEvent::PointerEnter);
    if (!handler || handler == _pointerEnter.Get()) return;
    const Ref<Node> left = std::exchange(_pointerEnter, handler);
    SendTo(left.Get(), PointerEvent::PointerExit, pointer);
    SendTo(handler, PointerEvent::PointerEnter, pointer);
}

void InputPanelEventsCatcher::OnPointerDown(const PointerData& pointer) {
    _pointerDown = SendUp(NodeBelow(pointer), PointerEvent::PointerDown, pointer);
}

void InputPanelEventsCatcher::OnPointerUp(const PointerData& pointer) {
    SendTo(_pointerDown.Get(), PointerEvent::PointerUp, pointer);
}

void InputPanelEventsCatcher::OnPointerClick(const PointerData& pointer) {
    const Ref<Node> pressed = std::exchange(_pointerDown, nullptr);
    if (!pressed || _drag) return;
    if (HandlerAbove(NodeBelow(pointer), PointerEvent::PointerClick) == pressed.Get()) {
        SendTo(pressed.Get(), PointerEvent::PointerClick, pointer);
    }
}

bool InputPanelEventsCatcher::IsPageSwipe(const PointerData& pointer) const {
    if (_pageSwipeAngle <= 0 || _inputPanel->PagesCount() < 2 || _inputPanel->ActivePagesCount() < 2) {
        return false;
    }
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
    _pointerDrag = &pages;
    if (_pointerDown.Get() != &pages) {
        const Ref<Node> pressed = std::exchange(_pointerDown, nullptr);
        SendTo(pressed.Get(), PointerEvent::PointerUp, pointer);
    }
    SendTo(&pages, PointerEvent::BeginDrag, pointer);
}

void InputPanelEventsCatcher::OnBeginDrag(const PointerData& pointer) {
    _drag = true;
    if (IsPageSwipe(pointer)) return BeginPageSwipe(pointer);
    if (SendTo(_pointerDown.Get(), PointerEvent::BeginDrag, pointer)) {
        _pointerDrag = _pointerDown;
    } else {
        _pointerDrag = SendUp(NodeBelow(pointer), PointerEvent::BeginDrag, pointer);
    }
    if (_pointerDrag) _inputPanel->SetAutoUpdateEnabled(false);
}

void InputPanelEventsCatcher::OnDrag(const PointerData& pointer) {
    SendTo(_pointerDrag.Get(), PointerEvent::Drag, pointer);
}

void InputPanelEventsCatcher::OnEndDrag(const PointerData& pointer) {
    const Ref<Node> dragged = std::exchange(_pointerDrag, nullptr);
    _drag = false;
    if (dragged) _inputPanel->SetAutoUpdateEnabled(true);
    SendTo(dragged.Get(), PointerEvent::EndDrag, pointer);
}

void InputPanelEventsCatcher::OnDrop(const PointerData& pointer) {
    SendUp(_pointerEnter.Get(), PointerEvent::Drop, pointer);
}
void InputPanelEventsCatcher::OnScroll(const PointerData& pointer) {
    SendUp(_pointerEnter.Get(), PointerEvent::Scroll, pointer);
}

}  // namespace game
