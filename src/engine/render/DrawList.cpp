/*
 * Collects the meshes of a frame as one list of points in pixels, with the indices of their
 * triangles and the batches to draw them in. Begin resets the list, each Add then transforms a
 * mesh part by part under the current clip and place, and EndLayer puts a finished layer onto the
 * frame. A batch covers the indices from the end of the batch before it up to its own end, so
 * indices are appended first and the end is set afterwards. Things are drawn in the order of the
 * calls.
 */
#include "engine/render/DrawList.h"

#include <algorithm>
#include <span>

#include "engine/render/CanvasRenderer.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

const Material PlainMaterial;

// Narrower things keep one width wherever they stand; wider ones end exactly where their neighbours begin.
constexpr float ThinInPixels = 6;

struct Span {
    float from;
    float to;
};

Span SnapToPixels(Span span) {
    const float width = span.to - span.from;
    if (width <= 0) return span;
    if (width >= ThinInPixels) return {std::round(span.from), std::round(span.to)};
    const float pixels = std::max(1.0f, std::round(width));
    const float from = std::round((span.from + span.to - pixels) / 2);
    return {from, from + pixels};
}

Rect BoundsOf(const std::vector<Vertex>& vertices, const Affine& toPixels) {
    Vector2 min{1e9f, 1e9f}, max{-1e9f, -1e9f};
    for (const Vertex& vertex : vertices) {
        const Vector2 pixel = toPixels * vertex.position;
        min = {std::min(min.x, pixel.x), std::min(min.y, pixel.y)};
        max = {std::max(max.x, pixel.x), std::max(max.y, pixel.y)};
    }
    return Rect::FromCorners(min, max);
}

// Moves what is drawn so that its edges meet pixels exactly.
Affine Snapped(const Affine& place, const Mesh& mesh, const Rect& bounds) {
    Affine result = place;
    if (mesh.snap == Snap::Whole) {
        // The mesh's corners are whole pixels apart, so snapping one snaps all.
        const Vector2 corner = place * mesh.vertices.front().position;
        // A corner at 10.3 moves everything by -0.3; the scale stays as it is.
        result.origin += Vector2{std::round(corner.x), std::round(corner.y)} - corner;
        return result;
    }
    // Scales and shifts one axis so that the span's ends land on the snapped ones. The origin need
    // not lie at an end of the span, so its distance from the start is stretched as well. Changing
    // only `right.x` and `up.y` is enough because the caller snaps nothing that is rotated.
    const auto snapAxis = [](Span span, float& step, float& origin) {
        if (span.to <= span.from) return;
        const Span pixels = SnapToPixels(span);
        const float stretch = (pixels.to - pixels.from) / (span.to - span.from);
        step *= stretch;
        origin = pixels.from + (origin - span.from) * stretch;
    };
    snapAxis({bounds.x, bounds.Right()}, result.right.x, result.origin.x);
    snapAxis({bounds.y, bounds.Top()}, result.up.y, result.origin.y);
    return result;
}

bool Overlaps(const Rect& a, const Rect& b) {
    return a.x < b.Right() && b.x < a.Right() && a.y < b.Top() && b.y < a.Top();
}

// Returns the direction that leads out of the shape at this edge: -1 or 1, and 0 inside.
float SideOf(float uv) {
    if (uv <= 0) return -1;
    return uv >= 1 ? 1.0f : 0.0f;
}

// Turns the vertices of one part of a mesh into points of the draw list.
struct PointMaker {
    // Works out what all vertices of the part share and leaves it in `point`; the call operator
    // then fills in the rest for each vertex. The fill and the place are held by reference and
    // must outlive this object.
    PointMaker(const Fill& fill, const Affine& place, bool isSnapped, const Color& tint)
        : fill(fill), place(place), tint(tint), isTinted(tint != Color()) {
        point.hasTexture = fill.texture ? 1.0f : 0.0f;
        if (fill.size.x <= 0 || fill.size.y <= 0) return;
        const Vector2 scale{place.right.Length(), place.up.Length()};
        const float smaller = std::min(scale.x, scale.y);
        point.halfSize = fill.size * scale / 2;
        // A radius cannot exceed half of the shorter side: a fill of 40 by 20 at scale 2 has half
        // sizes of 40 and 20 pixels, so a radius of 12 becomes 24 and is cut to 20.
        point.radius = std::min({fill.radius * smaller, point.halfSize.x, point.halfSize.y});
        point.line = fill.line * smaller;
        if (isSnapped && fill.line > 0) point.line = std::max(1.0f, std::round(point.line));
        // The quad grows to make room for the soft edge, where the shape does not end on a pixel boundary.
        if (scale.x > 0) outwards.x = 1 / scale.x;
        if (scale.y > 0) outwards.y = 1 / scale.y;
    }

    DrawList::Point operator()(const Vertex& vertex) {
        Vector2 position = vertex.position;
        Vector2 uv{vertex.uv0.x, vertex.uv0.y};
        if (outwards.x > 0 || outwards.y > 0) {
            const Vector2 side{SideOf(uv.x), SideOf(uv.y)};
            position += side * outwards;
            // The uv grows in step with the position, so the shape itself keeps its size. At scale
            // 2 and a width of 40, one pixel is 0.5 units, and uv 0 becomes -0.0125.
            uv += side * outwards / fill.size;
        }
        point.pixel = place * position;
        // Textures begin with their upper row.
        point.texel = fill.area.Min() + uv * fill.area.Size();
        point.texel.y = 1 - point.texel.y;
        // Measured in pixels from the centre of the shape: uv 0 gives minus the half size and uv 1
        // plus the half size, while the grown edge lies one pixel further out.
        point.offset = (uv - Vector2{0.5f, 0.5f}) * 2 * point.halfSize;
        point.color = isTinted ? Color32(Color(vertex.color) * tint) : vertex.color;
        return point;
    }

    const Fill& fill;
    const Affine& place;
    const Color tint;
    const bool isTinted;
    Vector2 outwards;
    DrawList::Point point{};
};

// Adds the triangles from index `start` to `end`. Parts have vertices of their own, in one piece.
void Append(const Mesh& mesh, std::size_t start, std::size_t end, PointMaker makePoint,
            std::vector<DrawList::Point>& points, std::vector<std::uint32_t>& indices) {
    // The range must not be empty, since minmax needs at least one element; the caller checks
    // this.
    const std::span triangles = std::span(mesh.triangles).subspan(start, end - start);
    const auto [first, last] = std::ranges::minmax(triangles);
    // This may wrap below zero, which the addition further down undoes: with no points yet and a
    // first vertex of 8, vertex 8 still ends up as index 0.
    const std::uint32_t base = static_cast<std::uint32_t>(points.size()) - first;
    for (std::size_t i = first; i <= last; ++i) points.push_back(makePoint(mesh.vertices[i]));
    for (const std::uint16_t vertex : triangles) indices.push_back(base + vertex);
}

}  // namespace

Clip Clip::Within(const Clip& outer) const {
    Clip result{Intersection(pixels, outer.pixels), radius};
    // Only one pair of round corners fits into a draw call: the inner one, unless it is a plain rectangle
    // that reaches the corners of the outer one.
    if (radius == 0 && result.pixels == outer.pixels) result.radius = outer.radius;
    return result;
}

// The clip and the place also go back to the whole frame, so nothing set during the last frame
// carries over.
void DrawList::Begin(Vector2 pixelSize, const Color& background) {
    _points.clear();
    _indices.clear();
    _batches.clear();
    _pixelSize = pixelSize;
    _background = background;
    _clip = WholeFrame();
    _place = Place::Frame;
}

void DrawList::EndLayer(float alpha) {
    _place = Place::Frame;
    // Looking at the last batch is enough, because batches are only ever appended and the layer's
    // would be the latest.
    if (_batches.empty() || _batches.back().place != Place::Layer) return;  // nothing of it can be seen
    const auto first = static_cast<std::uint32_t>(_points.size());
    for (const Vector2 corner : {Vector2{0, 0}, Vector2{1, 0}, Vector2{1, 1}, Vector2{0, 1}}) {
        Point& point = _points.emplace_back();
        point.pixel = corner * _pixelSize;
        point.texel = corner;
        point.hasTexture = 1;
        point.color = Color32(Color{1, 1, 1, alpha});
    }
    // Two triangles cover the whole frame. Their white colour leaves the layer's colours alone,
    // and the alpha fades it as a whole, so overlapping graphics within it do not show through
    // each other.
    for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) _indices.push_back(first + corner);
    _batches.push_back(
        {.clip = WholeFrame(), .showsLayer = true, .end = static_cast<std::uint32_t>(_indices.size())});
}

void DrawList::Add(const CanvasRenderer& renderer, float alpha) {
    Add(renderer, renderer.material ? *renderer.material : PlainMaterial, alpha);
}

void DrawList::AddPop(const CanvasRenderer& renderer) {
    if (renderer.popMaterial) Add(renderer, *renderer.popMaterial, 1);
}

// Only the last batch can be extended, as joining an earlier one would change the drawing order.
// Whether a point uses the texture is stored in the point, so untextured parts fit with any
// texture: plain, texture A and plain again share one batch, and texture B begins another.
DrawList::Batch& DrawList::BatchFor(const std::shared_ptr<Texture>& texture, const Material& material,
                                    const Clip& clip) {
    if (!_batches.empty()) {
        Batch& last = _batches.back();
        const bool fits = (!texture || !last.texture || last.texture == texture) && last.place == _place &&
                          !last.showsLayer;
        if (fits && last.clip == clip && last.material == material) {
            // A batch that began without a texture takes the first one that comes along.
            if (texture) last.texture = texture;
            return last;
        }
    }
    return _batches.emplace_back(Batch{texture, material, clip, _place});
}

void DrawList::Add(const CanvasRenderer& renderer, const Material& material, float alpha) {
    const Mesh& mesh = renderer.mesh;
    const Color tint = renderer.color * Color{1, 1, 1, alpha};
    const bool isSeen = tint.a > 0 && material.writesColor;
    // An invisible mesh must still be added if it changes the stencil, as masks do.
    if (mesh.triangles.empty() || (!isSeen && material.stencil.operation == StencilOperation::Keep)) return;

    const Clip clip = renderer.isClipped ? _clip : WholeFrame();
    const Rect bounds = BoundsOf(mesh.vertices, renderer._toPixels);
    if (!Overlaps(bounds, clip.pixels)) return;
    // Snapping needs an upright mesh at rest; while it moves, rounding would make it advance in
    // jumps.
    const bool isSnapped = !renderer._isMoving && mesh.snap != Snap::None &&
                           renderer._toPixels.right.y == 0 && renderer._toPixels.up.x == 0;
    const Affine place = isSnapped ? Snapped(renderer._toPixels, mesh, bounds) : renderer._toPixels;

    static const Fill plain;
    std::size_t start = 0;
    for (std::size_t part = 0; start < mesh.triangles.size(); ++part) {
        const bool isLast = part + 1 >= mesh.parts.size();
        const Fill& fill = mesh.parts.empty() ? plain : mesh.parts[part].fill;
        // The last part reaches to the end of the triangles, whatever end it states. A mesh
        // without parts thus counts as a single plain one.
        const std::size_t end = isLast ? mesh.triangles.size() : mesh.parts[part].end;
        const bool isGone = fill.texture && fill.texture->IsDestroyed();
        if (end > start && !isGone) {
            Append(mesh, start, end, PointMaker(fill, place, isSnapped, tint), _points, _indices);
            // The reference holds only until the next batch is appended, so it is fetched anew for
            // each part.
            Batch& batch = BatchFor(fill.texture, material, clip);
            if (fill.texture) batch.textureEdition = fill.texture->Edition();
            batch.end = static_cast<std::uint32_t>(_indices.size());
        }
        start = end;
    }
}

}  // namespace engine
