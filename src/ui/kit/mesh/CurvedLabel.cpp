/*
 * Bends a finished text mesh letter by letter. Each letter's place along the text's width picks a
 * point on the curve, which gives its lift and its slope; the four corners are then moved as one
 * stiff quad, so letters turn but keep their shape.
 */
#include "ui/kit/mesh/CurvedLabel.h"

#include <algorithm>

#include "engine/ui/Label.h"

namespace ui {

using namespace engine;

void CurvedLabel::ModifyMesh(Mesh& mesh) {
    auto* label = GetNode().Find<Label>();
    if (!IsActive() || !label || label->Letters().empty()) return;
    const auto [first, last] = std::ranges::minmax_element(
        mesh.vertices, {}, [](const Vertex& vertex) { return vertex.position.x; });
    // Copied before the loop, which moves the vertices that these iterators point to.
    const float left = first->position.x;
    const float width = last->position.x - left;
    if (width == 0) return;

    const float height = CurveHeight(*label);
    for (const LetterQuad& letter : label->Letters()) {
        Vertex* corners = &mesh.vertices[letter.firstVertex];
        // The pivot is halfway across the letter on its baseline, so letters with and without
        // descenders sit on the same curve.
        const Vector2 middle{(corners[0].position.x + corners[2].position.x) / 2, letter.baseline};
        constexpr float Step = 0.0001F;
        const float place = (middle.x - left) / width;
        const float lift = _vertexCurve.Evaluate(place) * height;
        // The slope comes from a second sample a tiny step further on.
        const float rise = _vertexCurve.Evaluate(place + Step) * height - lift;
        const Vector2 along = Vector2{Step * width, rise} / Vector2{Step * width, rise}.Length();
        for (Vertex* corner = corners; corner != corners + 4; ++corner) {
            const Vector2 way = corner->position - middle;
            // The unit vector `along` replaces the x axis and its perpendicular the y axis.
            corner->position = middle + along * way.x + Vector2{-along.y, along.x} * way.y + Vector2{0, lift};
        }
    }
    mesh.snap = Snap::None;
}

float CurvedLabel::CurveHeight(Label& label) const {
    if (!label.ShrinksToFit()) return _yCurveScaling;
    const float range = label.LargestFontSize() - label.SmallestFontSize();
    // With font sizes from 10 to 30, size 15 is a share of 0.25, and the default heights 50 and
    // 100 give 62.5. Equal limits give the first height.
    const float share = range == 0 ? 0 : (label.FontSize() - label.SmallestFontSize()) / range;
    return Lerp(_autoSizeYCurveScaling.x, _autoSizeYCurveScaling.y, std::clamp(share, 0.0F, 1.0F));
}

}  // namespace ui
