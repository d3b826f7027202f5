/*
 * Rewrites vertices by where they lie on the screen or by the size of a rectangle. The two screen
 * effects share one helper, which takes a point through the world into the root canvas and divides
 * by that canvas's size. The percentage gradient only chooses the rectangle and leaves the rest to
 * its base.
 */
#include "ui/kit/mesh/ScreenEffects.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/ui/Canvas.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {
namespace {

using namespace engine;

// Maps points to the screen, from (0, 0) at its lower left to (1, 1).
class ScreenPlaces {
public:
    explicit ScreenPlaces(const Node& node) : _node(node) {
        // The root canvas is used, not a nested one, because it stands for the whole screen.
        if (auto* canvas = node.FindUp<Canvas>()) _canvas = &canvas->Root().GetNode();
    }

    Vector2 Of(const Vertex& vertex) const {
        const Rect screen = _canvas ? _canvas->LocalRect() : Rect();
        // Without a canvas, or with an empty one, the vertex keeps its own texture coordinates as
        // its place.
        if (screen.width == 0 || screen.height == 0) return {vertex.uv0.x, vertex.uv0.y};
        // On a canvas from x = -960 that is 1920 wide, a point at 480 gives (480 + 960) / 1920 =
        // 0.75.
        return (_canvas->ToLocal(_node.ToWorld(vertex.position)) - screen.Min()) / screen.Size();
    }

private:
    const Node& _node;
    const Node* _canvas = nullptr;
};

}  // namespace

void RectSizeAsUV::ModifyMesh(Mesh& mesh) {
    const Vector2 size = GetNode().Size();
    // The first two components stay, so the texture is still sampled as before.
    for (Vertex& vertex : mesh.vertices) vertex.uv0 = {vertex.uv0.x, vertex.uv0.y, size.x, size.y};
}

void ScreenCoordsAsUV::ModifyMesh(Mesh& mesh) {
    const ScreenPlaces places(GetNode());
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 place = places.Of(vertex);
        vertex.uv0.x = place.x;
        vertex.uv0.y = place.y;
    }
}

void ScreenSpaceGradient::ModifyMesh(Mesh& mesh) {
    if (!IsActive()) return;
    const ScreenPlaces places(GetNode());
    const float angle = Angle() * std::numbers::pi_v<float> / 180;
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 place = places.Of(vertex);
        // At 0 degrees only the height counts, at 90 only the way from left to right. At 45 the
        // upper right corner gives about 1.41, so values can pass 1.
        ApplyGradient(vertex, place.x * std::sin(angle) + place.y * std::cos(angle));
    }
}

Rect PercentageGradient::GradientRect() const {
    // An explicit reference wins over the node's parent; a node with neither falls back to the
    // base's rectangle.
    const Node* reference = _parent ? _parent.Get() : GetNode().Parent();
    return reference ? RectTransformExtensions::GetRectInAnotherSpace(*reference, GetNode())
                     : UIGradient::GradientRect();
}

}  // namespace ui
