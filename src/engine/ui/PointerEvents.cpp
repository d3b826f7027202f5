/*
 * Turns touches into pointer events and sends them to nodes. Handle keeps a record for each finger
 * from its first contact to its end and leads it through Press, Move and Release. A node receives
 * an event if it has an active component for it; otherwise the search climbs to its parents. The
 * record remembers which nodes were entered, pressed, dragged or may be clicked, so later events
 * reach them even when the finger is elsewhere. BeginDrag settles whether a press becomes a drag
 * and what remains of the click.
 */
#include "engine/ui/PointerEvents.h"

#include <algorithm>

#include "engine/app/Input.h"
#include "engine/base/Log.h"
#include "engine/render/Screen.h"
#include "engine/scene/Node.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Ui.h"

namespace engine {

namespace {

// Calls the method on every component of the node that has it; without pointer data it only checks whether
// there is one.
template <class Handler>
bool Call(Node& node, void (Handler::*method)(const PointerData&), const PointerData* pointer) {
    bool isHandled = false;
    // A handler may change the components of its node, so the loop goes by index and holds no
    // iterator.
    for (std::size_t i = 0; i < node.Components().size(); ++i) {
        Component& component = *node.Components()[i];
        auto* handler = dynamic_cast<Handler*>(&component);
        if (!handler || !component.IsActive()) continue;
        isHandled = true;
        if (!pointer) return true;
        // A handler that throws must not keep the others from their event or leave the record of
        // the finger half updated.
        try {
            (handler->*method)(*pointer);
        } catch (...) {
            LogException(std::current_exception(), "'" + node.Name() + "' failed to handle a pointer event");
        }
    }
    return isHandled;
}

bool Call(Node& node, PointerEvent event, const PointerData* pointer) {
    // An inactive node counts as having no handler, so HandlerAbove climbs past it.
    if (!node.IsActiveInHierarchy()) return false;
    switch (event) {
        case PointerEvent::PointerEnter:
            return Call(node, &IPointerEnterHandler::OnPointerEnter, pointer);
        case PointerEvent::PointerExit:
            return Call(node, &IPointerExitHandler::OnPointerExit, pointer);
        case PointerEvent::PointerDown:
            return Call(node, &IPointerDownHandler::OnPointerDown, pointer);
        case PointerEvent::PointerUp:
            return Call(node, &IPointerUpHandler::OnPointerUp, pointer);
        case PointerEvent::PointerClick:
            return Call(node, &IPointerClickHandler::OnPointerClick, pointer);
        case PointerEvent::Drag:
            return Call(node, &IDragHandler::OnDrag, pointer);
        case PointerEvent::Drop:
            return Call(node, &IDropHandler::OnDrop, pointer);
        case PointerEvent::Scroll:
            return Call(node, &IScrollHandler::OnScroll, pointer);
        case PointerEvent::PointerMove:
            return Call(node, &IPointerMoveHandler::OnPointerMove, pointer);
        case PointerEvent::PotentialDrag:
            return Call(node, &IPotentialDragHandler::OnPotentialDrag, pointer);
        case PointerEvent::BeginDrag:
            return Call(node, &IBeginDragHandler::OnBeginDrag, pointer);
        case PointerEvent::EndDrag:
            return Call(node, &IEndDragHandler::OnEndDrag, pointer);
    }
    return false;
}

Node* NodeAt(Vector2 pixel) {
    const std::vector<Node*> nodes = NodesAt(pixel);
    return nodes.empty() ? nullptr : nodes.front();
}

}  // namespace

std::vector<Node*> NodesAt(Vector2 pixel) {
    return Ui::Current().GetDrawOrder().NodesAt(pixel);
}

bool SendTo(Node* node, PointerEvent event, const PointerData& pointer) {
    return node && Call(*node, event, &pointer);
}

// The node itself is tried first. Passing no pointer data makes this a mere question; no handler
// runs.
Node* HandlerAbove(Node* node, PointerEvent event) {
    while (node && !Call(*node, event, nullptr)) node = node->Parent();
    return node;
}

Node* SendUp(Node* node, PointerEvent event, const PointerData& pointer) {
    // Only the nearest node with a handler gets the event; it does not travel further up. The
    // result is null if there is none, which SendTo accepts.
    Node* handler = HandlerAbove(node, event);
    SendTo(handler, event, pointer);
    return handler;
}

void PointerEvents::Handle(const TouchEvent& touch) {
    if (touch.kind == TouchEvent::Kind::Scroll) {
        // Scrolling needs no record of a finger, so its data lasts for this one event only.
        PointerData data{.id = touch.finger, .scroll = touch.scroll};
        MoveTo(data, touch.position);
        SendUp(NodeAt(touch.position), PointerEvent::Scroll, data);
        return;
    }
    auto finger = std::ranges::find(_fingers, touch.finger, [](const Finger& f) { return f.data.id; });
    if (touch.kind == TouchEvent::Kind::Down) {
        // A finger that is still on record starts afresh, with nothing left of its earlier touch.
        if (finger == _fingers.end()) finger = _fingers.emplace(finger);
        *finger = {.data = {.id = touch.finger, .position = touch.position}};
        Press(*finger);
        return;
    }
    // Without a recorded start there is nothing to move or release.
    if (finger == _fingers.end()) return;
    const bool isLost = touch.kind == TouchEvent::Kind::Lost;
    if (isLost) {
        // The touch ends where it began, so that no page is turned and no digit dropped.
        MoveTo(finger->data, finger->data.pressPosition);
    } else {
        Move(*finger, touch.position);
    }
    // Any other kind that gets here ends the touch, so the record goes after Release has sent the
    // last events.
    if (touch.kind == TouchEvent::Kind::Move) return;
    Release(*finger, isLost);
    _fingers.erase(finger);
}

void PointerEvents::MoveTo(PointerData& data, Vector2 position) const {
    // The difference has to be taken before the old position is overwritten.
    data.delta = position - data.position;
    data.position = position;
    data.worldPosition = _screen.ToWorld(position);
}

void PointerEvents::Enter(Finger& finger, Node* hit) {
    Node* handler = HandlerAbove(hit, PointerEvent::PointerEnter);
    // A node that handles only the exit is tracked as well; otherwise it would not learn that the
    // finger has left.
    if (!handler) handler = HandlerAbove(hit, PointerEvent::PointerExit);
    // Moving between two children of the same handler is neither an exit nor an enter.
    if (handler == finger.entered.Get()) return;
    SendTo(finger.entered.Get(), PointerEvent::PointerExit, finger.data);
    finger.entered = handler;
    SendTo(handler, PointerEvent::PointerEnter, finger.data);
}

void PointerEvents::Press(Finger& finger) {
    // Moving to the same position sets the delta to zero and fills in the world position before
    // any event goes out.
    MoveTo(finger.data, finger.data.position);
    finger.data.pressPosition = finger.data.position;
    Node* hit = NodeAt(finger.data.position);
    // The finger stays on record without a pressed or dragged node; it can still enter nodes when
    // it moves.
    if (!hit) return;
    if (Canvas* canvas = hit->FindUp<Canvas>()) finger.data.pressCamera = canvas->Root().GetCamera();
    Enter(finger, hit);
    finger.dragged = HandlerAbove(hit, PointerEvent::Drag);
    if (finger.dragged) {
        // The threshold is scaled because it is compared with a distance in screen pixels: 10 at a
        // scale of 2 means 20 pixels.
        finger.dragThreshold = finger.dragged->Find<IDragHandler>()->DragThreshold() * _screen.CanvasScale();
    }
    Node* clicked = HandlerAbove(hit, PointerEvent::PointerClick);
    // Two fingertips on one button are one tap. But a node that is dragged, too, may lie over several
    // buttons.
    const bool isFirst = std::ranges::none_of(
        _fingers, [clicked](const Finger& other) { return other.clicked.Get() == clicked; });
    // This finger is in the list, too, but its own clicked node is not set yet, so it does not
    // stand in its own way.
    if (isFirst || finger.dragged.Get() == clicked) finger.clicked = clicked;
    // The node that takes the press is remembered, since PointerUp has to go to the same one,
    // wherever the finger is by then.
    finger.pressed = SendUp(hit, PointerEvent::PointerDown, finger.data);
    // This is sent at the press already, whether or not a drag follows.
    SendTo(finger.dragged.Get(), PointerEvent::PotentialDrag, finger.data);
}

void PointerEvents::Move(Finger& finger, Vector2 position) {
    if (position == finger.data.position) return;
    MoveTo(finger.data, position);
    Node* hit = NodeAt(position);
    Enter(finger, hit);
    SendUp(hit, PointerEvent::PointerMove, finger.data);

    // The distance counts from the press and not from the last position, so a slow drag adds up:
    // with a threshold of 10, steps of 3 pixels in one direction pass it at the fourth.
    const bool isFar = (position - finger.data.pressPosition).Length() > finger.dragThreshold;
    // If another finger already drags the node, BeginDrag refuses and is tried again with each
    // further move, so this finger can take over once the other is gone.
    if (!finger.isDragging && isFar && finger.dragged) BeginDrag(finger);
    if (finger.isDragging) SendTo(finger.dragged.Get(), PointerEvent::Drag, finger.data);
}

void PointerEvents::BeginDrag(Finger& finger) {
    // A node is dragged by one finger at a time.
    finger.isDragging = std::ranges::none_of(
        _fingers, [&](const Finger& other) { return other.isDragging && other.dragged == finger.dragged; });
    if (finger.isDragging) SendTo(finger.dragged.Get(), PointerEvent::BeginDrag, finger.data);
    // Another node took the finger over, for example a scroll view above a button.
    if (finger.pressed != finger.dragged) SendTo(finger.pressed.Get(), PointerEvent::PointerUp, finger.data);
    if (finger.pressed != finger.dragged) finger.pressed = nullptr;
    // Who drags together with another finger does not tap either.
    if (finger.clicked != finger.dragged || !finger.isDragging) finger.clicked = nullptr;
}

void PointerEvents::Release(Finger& finger, bool isLost) {
    // The order is up, click, drop, end of drag and exit, so a node that receives the drop is told
    // before the dragged one hears of the end.
    SendTo(finger.pressed.Get(), PointerEvent::PointerUp, finger.data);
    // For a lost touch nothing counts as hit, which rules out both click and drop; PointerUp,
    // EndDrag and PointerExit still go out, so handlers can finish what they began.
    Node* hit = isLost ? nullptr : NodeAt(finger.data.position);
    Node* clicked = finger.clicked.Get();
    // The finger may have moved to another child, as long as the search from there leads to the
    // same node.
    if (clicked && clicked == HandlerAbove(hit, PointerEvent::PointerClick)) {
        SendTo(clicked, PointerEvent::PointerClick, finger.data);
    }
    if (finger.isDragging) {
        SendUp(hit, PointerEvent::Drop, finger.data);
        SendTo(finger.dragged.Get(), PointerEvent::EndDrag, finger.data);
    }
    SendTo(finger.entered.Get(), PointerEvent::PointerExit, finger.data);
}

}  // namespace engine
