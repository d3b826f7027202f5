/*
 * Passes pointer input on to the nodes beneath, except for a tap on an event button that is partly
 * off the screen, which scrolls the strip to it. OnPotentialDrag has to come before BeginDrag, as
 * it records the node that gets the drag.
 */
#include "meta/main/MainScreenScrollCatcher.h"

#include "engine/ui/PointerEvents.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"

namespace meta {

using namespace engine;

void MainScreenScrollCatcher::Click(Node& pressed, const PointerData& pointer) {
    const auto* button = pressed.FindUp<events::MainScreenButton>();
    // A pressed node for which no event button is found is clicked as usual.
    if (button && !button->IsFullyVisibleOnScreen()) {
        _eventsScroll->MoveTo(button->GetNode().SiblingIndex(), true);
    } else {
        PointerRelay::Click(pressed, pointer);
    }
}

void MainScreenScrollCatcher::OnPotentialDrag(const PointerData& pointer) {
    TouchOf(pointer)._pointerDrag = SendUp(NodeBelow(pointer), PointerEvent::PotentialDrag, pointer);
}

void MainScreenScrollCatcher::BeginDrag(const PointerData& pointer) {
    ReleasePressed(pointer);
    SendTo(TouchOf(pointer)._pointerDrag.Get(), PointerEvent::BeginDrag, pointer);
}

}  // namespace meta
