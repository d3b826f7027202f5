#include "meta/main/MainScreenScrollCatcher.h"

#include <utility>

#include "engine/ui/PointerEvents.h"
#include "meta/main/MainScreenButton.h"
#include "meta/main/MainScreenEventsScroll.h"

using namespace engine;

namespace meta {
namespace {

// The first thing hit is the catcher.
Node* NodeBelow(const PointerData& pointer) {
    const std::vector<Node*> nodes = NodesAt(pointer.position);
    return nodes.size() < 2 ? nullptr : nodes[1];
}

}  // namespace

void MainScreenScrollCatcher::OnPointerEnter(const PointerData& pointer) {
    _pointerEnter = SendUp(NodeBelow(pointer), PointerEvent::PointerEnter, pointer);
}

void MainScreenScrollCatcher::OnPointerExit(const PointerData& pointer) {
    SendTo(std::exchange(_pointerEnter, nullptr).Get(), PointerEvent::PointerExit, pointer);
}

void MainScreenScrollCatcher::OnPointerDown(const PointerData& pointer) {
    _pointerDown = SendUp(NodeBelow(pointer), PointerEvent::PointerDown, pointer);
}

void MainScreenScrollCatcher::OnPointerUp(const PointerData& pointer) {
    SendTo(_pointerDown.Get(), PointerEvent::PointerUp, pointer);
}

void MainScreenScrollCatcher::OnPointerClick(const PointerData& pointer) {
    const Ref<Node> pressed = std::exchange(_pointerDown, nullptr);
    if (!pressed || _drag) return;
    Node* clicked = HandlerAbove(NodeBelow(pointer), PointerEvent::PointerClick);
    if (clicked != pressed.Get()) return;
    const auto* button = clicked->FindUp<MainScreenButton>();
    if (button && !button->IsFullyVisibleOnScreen()) {
        _eventsScroll->MoveTo(button->GetNode().SiblingIndex(), true);
    } else {
        SendTo(clicked, PointerEvent::PointerClick, pointer);
    }
}

void MainScreenScrollCatcher::OnPotentialDrag(const PointerData& pointer) {
    _pointerDrag = SendUp(NodeBelow(pointer), PointerEvent::PotentialDrag, pointer);
}

// A button that was pressed comes up, since it will not be clicked any more.
void MainScreenScrollCatcher::OnBeginDrag(const PointerData& pointer) {
    _drag = true;
    OnPointerUp(pointer);
    SendTo(_pointerDrag.Get(), PointerEvent::BeginDrag, pointer);
}

void MainScreenScrollCatcher::OnDrag(const PointerData& pointer) {
    SendTo(_pointerDrag.Get(), PointerEvent::Drag, pointer);
}

void MainScreenScrollCatcher::OnEndDrag(const PointerData& pointer) {
    SendTo(std::exchange(_pointerDrag, nullptr).Get(), PointerEvent::EndDrag, pointer);
    _drag = false;
}

void MainScreenScrollCatcher::OnDrop(const PointerData& pointer) {
    SendTo(_pointerEnter.Get(), PointerEvent::Drop, pointer);
}

void MainScreenScrollCatcher::OnScroll(const PointerData& pointer) {
    SendTo(_pointerEnter.Get(), PointerEvent::Scroll, pointer);
}

}  // namespace meta
