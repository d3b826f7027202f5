/*
 * Receives pointer events in place of the elements beneath and sends them on, with a record for
 * each finger of which nodes took its enter, press and drag. Later events go to the recorded node,
 * not to whatever lies below by then, so an element that got a press also gets its release. Clicks
 * are checked against the press, and `BeginDrag` leaves the choice of a drag's receiver to the
 * derived class.
 */
#include "ui/kit/inputs/PointerRelay.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Node.h"
#include "engine/ui/PointerEvents.h"

namespace ui {

using namespace engine;

Node* PointerRelay::NodeBelow(const PointerData& pointer) const {
    const std::vector<Node*> nodes = NodesAt(pointer.position);
    // The relay skips its own node, or it would send the events back to itself.
    const auto found = std::ranges::find_if(nodes, [this](const Node* node) { return node != &GetNode(); });
    return found == nodes.end() ? nullptr : *found;
}

// An interrupted touch must leave no state behind, or the next taps would not count.
void PointerRelay::WhenDisabled() {
    // The map is emptied before the events go out, so a handler that calls back cannot disturb the
    // loop.
    for (const auto& [finger, touch] : std::exchange(_touches, {})) {
        SendTo(touch._pointerDown.Get(), PointerEvent::PointerUp, {.id = finger});
    }
}

void PointerRelay::ReleasePressed(const PointerData& pointer) {
    // With the node forgotten, a later `OnPointerClick` finds nothing pressed and sends no click.
    SendTo(std::exchange(TouchOf(pointer)._pointerDown, nullptr).Get(), PointerEvent::PointerUp, pointer);
}

void PointerRelay::OnPointerEnter(const PointerData& pointer) {
    TouchOf(pointer)._pointerEnter = SendUp(NodeBelow(pointer), PointerEvent::PointerEnter, pointer);
}

void PointerRelay::OnPointerExit(const PointerData& pointer) {
    SendTo(std::exchange(TouchOf(pointer)._pointerEnter, nullptr).Get(), PointerEvent::PointerExit, pointer);
}

void PointerRelay::OnPointerDown(const PointerData& pointer) {
    TouchOf(pointer)._pointerDown = SendUp(NodeBelow(pointer), PointerEvent::PointerDown, pointer);
}

void PointerRelay::OnPointerUp(const PointerData& pointer) {
    // The node is read but not cleared, because `OnPointerClick` still has to compare it.
    SendTo(TouchOf(pointer)._pointerDown.Get(), PointerEvent::PointerUp, pointer);
}

void PointerRelay::OnPointerClick(const PointerData& pointer) {
    Touch& touch = TouchOf(pointer);
    const Ref<Node> pressed = std::exchange(touch._pointerDown, nullptr);
    if (!pressed || touch._drag) return;
    // A finger that went down on button A and came up over button B clicks neither.
    if (HandlerAbove(NodeBelow(pointer), PointerEvent::PointerClick) != pressed.Get()) return;
    // Two fingertips on one element are one tap.
    for (auto& [finger, other] : _touches) {
        // The other finger's own click then stops at the check for a pressed node.
        if (other._pointerDown.Get() == pressed.Get()) other._pointerDown = nullptr;
    }
    Click(*pressed, pointer);
}

void PointerRelay::Click(Node& pressed, const PointerData& pointer) {
    SendTo(&pressed, PointerEvent::PointerClick, pointer);
}

void PointerRelay::OnBeginDrag(const PointerData& pointer) {
    // The flag is set whichever receiver `BeginDrag` picks, so a click that arrives before
    // `OnEndDrag` is dropped.
    TouchOf(pointer)._drag = true;
    BeginDrag(pointer);
}

void PointerRelay::OnDrag(const PointerData& pointer) {
    SendTo(TouchOf(pointer)._pointerDrag.Get(), PointerEvent::Drag, pointer);
}

void PointerRelay::OnEndDrag(const PointerData& pointer) {
    Touch& touch = TouchOf(pointer);
    touch._drag = false;
    SendTo(std::exchange(touch._pointerDrag, nullptr).Get(), PointerEvent::EndDrag, pointer);
}

void PointerRelay::OnDrop(const PointerData& pointer) {
    // The search for a receiver starts at the node that took this finger's last enter.
    SendUp(TouchOf(pointer)._pointerEnter.Get(), PointerEvent::Drop, pointer);
}

void PointerRelay::OnScroll(const PointerData& pointer) {
    SendUp(NodeBelow(pointer), PointerEvent::Scroll, pointer);
}

}  // namespace ui
