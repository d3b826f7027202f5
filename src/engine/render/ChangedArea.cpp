/*
 * Compares two draw lists triangle by triangle and returns the pixels that may differ between
 * them. Triangles gives each triangle its corners and its batch, and Bounds gathers the corners of
 * those that have no equal partner. Equal triangles are first paired from the end, then the rest
 * by index from the start, so an insertion in the middle spoils neither the part before it nor the
 * part after it.
 */
#include "engine/render/ChangedArea.h"

#include <algorithm>
#include <cmath>
#include <cstring>

#include "engine/render/DrawList.h"

namespace engine {
namespace {

// The triangles of a draw list, in the order in which they are drawn.
class Triangles {
public:
    explicit Triangles(const DrawList& list) : _list(list) {}

    std::size_t Count() const { return _list.Indices().size() / 3; }
    const DrawList::Point& Corner(std::size_t triangle, std::size_t corner) const {
        return _list.Points()[_list.Indices()[triangle * 3 + corner]];
    }

    bool IsLike(std::size_t triangle, const Triangles& others, std::size_t other) const {
        for (std::size_t i = 0; i < 3; ++i) {
            // NOLINTNEXTLINE(bugprone-suspicious-memory-comparison): the same bytes give the same pixels
            if (std::memcmp(&Corner(triangle, i), &others.Corner(other, i), sizeof(DrawList::Point)) != 0) {
                return false;
            }
        }
        const DrawList::Batch& a = BatchOf(triangle);
        const DrawList::Batch& b = others.BatchOf(other);
        // The corners are already known to be equal, so both triangles use a texture or neither
        // does. Without one, the batch's texture cannot matter, though it may have been set for
        // other triangles in the batch.
        const bool hasSameTexture = Corner(triangle, 0).hasTexture == 0 ||
                                    (a.texture == b.texture && a.textureEdition == b.textureEdition);
        return hasSameTexture && a.clip == b.clip && a.material == b.material && a.place == b.place &&
               a.showsLayer == b.showsLayer;
    }

private:
    const DrawList::Batch& BatchOf(std::size_t triangle) const {
        // Finds the first batch that ends after the triangle's first index. With ends at 6 and 12,
        // triangle 1 (index 3) is in the first batch and triangle 2 (index 6) in the second. The
        // ends must therefore ascend.
        return *std::ranges::upper_bound(_list.Batches(), triangle * 3, {}, &DrawList::Batch::end);
    }

    const DrawList& _list;
};

class Bounds {
public:
    void Add(const Triangles& triangles, std::size_t triangle) {
        for (std::size_t i = 0; i < 3; ++i) {
            const Vector2 pixel = triangles.Corner(triangle, i).pixel;
            _min = {std::min(_min.x, std::floor(pixel.x)), std::min(_min.y, std::floor(pixel.y))};
            _max = {std::max(_max.x, std::ceil(pixel.x)), std::max(_max.y, std::ceil(pixel.y))};
        }
    }
    Rect Within(Vector2 size) const {
        const auto inside = [size](Vector2 pixel) {
            return Vector2{std::clamp(pixel.x, 0.0f, size.x), std::clamp(pixel.y, 0.0f, size.y)};
        };
        // The minimum still exceeds the maximum when no triangle was added, which means that
        // nothing changed.
        return _min.x > _max.x ? Rect() : Rect::FromCorners(inside(_min), inside(_max));
    }

private:
    Vector2 _min{1e9f, 1e9f};
    Vector2 _max{-1e9f, -1e9f};
};

}  // namespace

Rect ChangedArea(const DrawList& before, const DrawList& now) {
    if (before.PixelSize() != now.PixelSize() || before.Background() != now.Background()) {
        return now.WholeFrame().pixels;
    }
    // A pixel stays as it is when the same triangles cover it in the same order. So those at the end are
    // paired from the end and all others from the start.
    const Triangles a(before);
    const Triangles b(now);
    std::size_t aEnd = a.Count();
    std::size_t bEnd = b.Count();
    while (aEnd > 0 && bEnd > 0 && a.IsLike(aEnd - 1, b, bEnd - 1)) --aEnd, --bEnd;
    Bounds changed;
    // If 10 triangles became 12 and the last 4 are equal, the ends are 6 and 8: triangles 0 to 5
    // are compared in pairs, while 6 and 7 exist only in the new list.
    for (std::size_t i = 0; i < std::max(aEnd, bEnd); ++i) {
        if (i < std::min(aEnd, bEnd) && a.IsLike(i, b, i)) continue;
        // Both places count: the old one has to be wiped and the new one drawn.
        if (i < aEnd) changed.Add(a, i);
        if (i < bEnd) changed.Add(b, i);
    }
    return changed.Within(now.PixelSize());
}

}  // namespace engine
