#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

namespace engine {

// Looks at the scene: turns world points into pixels of the screen and back. All canvases lie in the same
// world, whose origin is the middle of the screen.
class Camera final : public Component {
public:
    Vector2 WorldToScreen(Vector2 point) const;
    Vector2 ScreenToWorld(Vector2 pixel) const;
};

// Lets the graphics below its node be drawn, in an order of their own. One without a canvas above it is as
// large as the screen.
class Canvas final : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("order", &Canvas::_order);
        f("camera", &Canvas::_camera);
    }

    // The order is relative to the canvas above. Higher canvases are drawn later; 0 leaves the place to the
    // order of the tree.
    int SortingOrder() const { return _order; }
    void SetSortingOrder(int order);

    Canvas& Root();
    // Returns the screen pixels for one unit. Divide a finger's movement by it to get units.
    float ScaleFactor() const;

    Camera* GetCamera() const { return _camera.Get(); }
    void SetCamera(Camera* camera) { _camera = camera; }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void WhenParentChanged() override { FillScreen(); }
    void JoinDrawing(DrawScope& scope) override;
    void FillScreen();

    int _order = 0;
    Ref<Camera> _camera;
};

// Lets pointers reach the graphics of the canvas on its node.
class Raycaster final : public Component {
private:
    void JoinDrawing(DrawScope& scope) override;
};

}  // namespace engine
