#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

class Texture;

// Mesh effects edit these three. `uv0.x` and `uv0.y` run from 0 to 1, left to right and upwards, over the
// picture or shape that the triangle shows; z and w are free.
struct Vertex {
    Vector2 position;
    Color32 color;
    Vector4 uv0;
};

// What triangles are filled with besides their colour: a part of a texture, a rounded rectangle or nothing.
struct Fill {
    std::shared_ptr<Texture> texture;
    Rect area{0, 0, 1, 1};  // of the texture

    // A rounded rectangle of this size, drawn by its formula, so it is sharp at every size. `line` leaves
    // only its border of that width.
    Vector2 size;
    float radius = 0;
    float line = 0;

    bool operator==(const Fill&) const = default;
};

// How the triangles of a mesh meet the pixels while it rests; in motion they go where the numbers say.
enum class Snap : std::uint8_t {
    None,
    Edges,  // its edges to the nearest pixels: plain areas and shapes
    Whole,  // all of it by less than a pixel: text and pictures made for exactly these pixels
};

// Triangles in the space of their rectangle.
struct Mesh {
    // Triangles up to index `end` have this fill; the last part holds for all that follow.
    struct Part {
        Fill fill;
        std::size_t end = 0;
    };

    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> triangles;  // three vertices each
    std::vector<Part> parts;
    Snap snap = Snap::Edges;

    // Empties the mesh and keeps its memory.
    void Clear();
    // Sets what all triangles added from now on are filled with.
    void Use(const Fill& fill);
    void AddVertex(Vector2 position, Color32 color, Vector2 uv = {}) {
        vertices.push_back({position, color, {uv.x, uv.y}});
    }
    void AddTriangle(int a, int b, int c);
    // Adds the corners in the order lower left, upper left, upper right, lower right.
    void AddQuad(const Rect& area, Color32 color, const Rect& uv = {0, 0, 1, 1});
};

}  // namespace engine
