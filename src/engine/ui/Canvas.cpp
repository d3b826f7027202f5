/*
 * Fits outermost canvases to the screen and feeds the canvases' orders into the tree walk of
 * `DrawOrder`. While enabled, a canvas listens to the screen's `Changed` event; one nested in
 * another leaves its node as it is.
 */
#include "engine/ui/Canvas.h"

#include "engine/render/Screen.h"
#include "engine/scene/Changes.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Ui.h"

namespace engine {

Vector2 Camera::WorldToScreen(Vector2 point) const {
    return Ui::Current().GetScreen().ToPixel(point);
}

Vector2 Camera::ScreenToWorld(Vector2 pixel) const {
    return Ui::Current().GetScreen().ToWorld(pixel);
}

void Canvas::SetSortingOrder(int order) {
    if (order == _order) return;
    _order = order;
    // `DrawOrder` collects and sorts its steps again only when this counter has moved.
    ++changes.order;
}

Canvas& Canvas::Root() {
    // Starting one node up keeps the canvas from finding itself, so the recursion climbs until no
    // canvas is left above.
    const Node* parent = GetNode().Parent();
    Canvas* outer = parent ? parent->FindUp<Canvas>() : nullptr;
    return outer ? outer->Root() : *this;
}

float Canvas::ScaleFactor() const {
    return Ui::Current().GetScreen().CanvasScale();
}

void Canvas::WhenEnabled() {
    Ui::Current().GetScreen().Changed.Subscribe(this, &Canvas::FillScreen);
    // The event tells only of later changes, so the present size is taken over here.
    FillScreen();
}

void Canvas::WhenDisabled() {
    Ui::Current().GetScreen().Changed.Unsubscribe(this);
}

void Canvas::FillScreen() {
    if (&Root() != this) return;
    const Screen& screen = Ui::Current().GetScreen();
    Node& node = GetNode();
    node.SetPivot({0.5f, 0.5f});
    node.SetLocalScale(1);
    node.SetLocalRotation(0);
    // A screen of 1920 by 1080 at scale 1.5 gives a canvas of 1280 by 720 units.
    node.SetSize(screen.Size() / screen.CanvasScale());
    node.SetPosition({});
}

void Canvas::JoinDrawing(DrawScope& scope) {
    scope.canvas = this;
    // With 0 the canvas keeps the order, clip and masks from above. Otherwise orders add up: 5
    // inside 10 is drawn at 15.
    if (_order == 0) return;
    // This canvas is drawn apart from what lies around it, so no mask above can clip it.
    scope.order += _order;
    scope.clip = nullptr;
    scope.maskDepth = 0;
}

void Raycaster::JoinDrawing(DrawScope& scope) {
    scope.hasRaycaster = true;
}

}  // namespace engine
