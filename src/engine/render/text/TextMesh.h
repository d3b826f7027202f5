#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

class TextLayout;
struct Mesh;

enum class HorizontalAlignment { Left, Center, Right };
// `Capitals` puts the middle of capital letters and digits into the middle of the room.
enum class VerticalAlignment { Top, Middle, Bottom, Capitals };

// Colours of the corners of every letter.
struct VertexGradient {
    static void Fields(auto& f) {
        f("topLeft", &VertexGradient::topLeft);
        f("topRight", &VertexGradient::topRight);
        f("bottomLeft", &VertexGradient::bottomLeft);
        f("bottomRight", &VertexGradient::bottomRight);
    }

    Color topLeft;
    Color topRight;
    Color bottomLeft;
    Color bottomRight;

    bool operator==(const VertexGradient&) const = default;
};

// Where a text stands and what it looks like.
struct TextPlace {
    Rect room;
    HorizontalAlignment horizontal = HorizontalAlignment::Left;
    VerticalAlignment vertical = VerticalAlignment::Top;
    Color color;
    std::optional<VertexGradient> gradient;
    float pixelsPerUnit = 1;
};

// A letter as it is drawn: four vertices from `firstVertex` on, in the order lower left, upper left, upper
// right, lower right, standing on the baseline.
struct LetterQuad {
    std::uint32_t letter;  // in the layout
    std::uint32_t firstVertex;
    float baseline;
};

// Returns where the pen starts in a line.
Vector2 StartOfLine(const TextLayout& layout, const TextPlace& place, std::size_t line);

// Adds a text that was set, with its pixels made for exactly this place.
void AddText(Mesh& mesh, const TextLayout& layout, const TextPlace& place, std::vector<LetterQuad>& quads);

}  // namespace engine
