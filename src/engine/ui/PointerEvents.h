#pragma once

#include <vector>

#include "engine/ui/PointerHandlers.h"

namespace engine {

class DrawOrder;
class Input;
class Node;
class Screen;
struct TouchEvent;

// Returns all nodes that take pointers at a pixel of the screen, nearest first.
std::vector<Node*> NodesAt(Vector2 pixel);

// Runs the handlers of this kind on exactly this node. Returns false if the node is null or has no such
// handler.
bool SendTo(Node* node, PointerEvent event, const PointerData& pointer);
// Returns the first node, from this one upwards, that has a handler of this kind, or null.
Node* HandlerAbove(Node* node, PointerEvent event);
// Sends the event to the node that `HandlerAbove` finds, and returns that node.
Node* SendUp(Node* node, PointerEvent event, const PointerData& pointer);

// Turns what fingers do into events on nodes. A tap is enter, down, potential drag, up, click, exit. Once a
// finger has moved far enough it drags: begin drag, then drag for each movement, and at the release up,
// click, drop, end drag, exit. A node is dragged by one finger at a time.
class PointerEvents final {
public:
    explicit PointerEvents(const Screen& screen) : _screen(screen) {}

    void Handle(const TouchEvent& touch);

private:
    struct Finger {
        PointerData data;
        Ref<Node> entered;
        Ref<Node> pressed;
        Ref<Node> clicked;  // the node that would take the click
        Ref<Node> dragged;
        float dragThreshold = 0;  // in pixels
        bool isDragging = false;
    };

    void MoveTo(PointerData& data, Vector2 position) const;
    void Enter(Finger& finger, Node* hit);
    void Press(Finger& finger);
    void Move(Finger& finger, Vector2 position);
    void BeginDrag(Finger& finger);
    void Release(Finger& finger, bool isLost);

    const Screen& _screen;
    std::vector<Finger> _fingers;  // the fingers that touch the screen
};

}  // namespace engine
