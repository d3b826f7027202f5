/*
 * Turns a sprite, or a plain area, into quads or a fan of triangles. BuildMesh chooses the way:
 * shapes and whole sprites go through AddFilled, which may cut them to a share, and sprites with
 * borders through AddSlices. Radial filling works in a unit square, where a hand turns about a
 * pivot, and its points are stretched over the area at the end. The mesh must be empty at the
 * start, because the fan counts its vertices from 0.
 */
#include "engine/ui/Image.h"

#include <array>
#include <numbers>
#include <stdexcept>

#include "engine/scene/Node.h"

namespace engine {
namespace {

// A clock hand that sweeps the square from 0 to 1 and leaves filled area behind it.
struct Hand {
    Vector2 pivot;
    float from;  // degrees, counter-clockwise from the right
    float turn;
};

// Gives the hand for a full fill; AddFilled shortens the turn by the amount. Radial90 at origin 0
// turns from 0 to 90 degrees about the lower left corner; clockwise it starts at 90 and turns by
// -90.
Hand HandOf(FillMethod method, int origin, bool clockwise) {
    // Keeps the index within the four entries of the tables: 5 becomes 1.
    const int place = origin & 3;
    Hand hand{};
    if (method == FillMethod::Radial360) {
        hand = {{0.5f, 0.5f}, -90.0f + 90 * place, 360};
    } else if (method == FillMethod::Radial180) {
        constexpr Vector2 sides[] = {{0.5f, 0}, {0, 0.5f}, {0.5f, 1}, {1, 0.5f}};
        hand = {sides[place], -90.0f * place, 180};
    } else {
        constexpr Vector2 corners[] = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
        hand = {corners[place], -90.0f * place, 90};
    }
    if (clockwise) {
        // The opposite direction starts from the other end of the same turn, or of the full circle.
        if (hand.turn < 360) hand.from += hand.turn;
        hand.turn = -hand.turn;
    }
    return hand;
}

// Returns where the hand leaves the square.
Vector2 EdgeAt(Vector2 pivot, float degrees) {
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const Vector2 direction{std::cos(angle), std::sin(angle)};
    const auto reach = [](float from, float step) {
        // A hand along one axis never reaches the sides parallel to it. At 90 degrees the cosine
        // comes out as a tiny negative number instead of 0; from a pivot at x = 0 that would give
        // a reach of 0 and put the point on the pivot.
        if (std::abs(step) < 1e-6f) return 1e9f;
        return ((step > 0 ? 1 : 0) - from) / step;
    };
    // The nearer side is the one the hand meets first. From the centre at 0 degrees, x needs 0.5
    // and y 1e9, which gives (1, 0.5).
    return pivot + direction * std::min(reach(pivot.x, direction.x), reach(pivot.y, direction.y));
}

}  // namespace

void Image::SetSprite(std::shared_ptr<const Sprite> sprite) {
    if (sprite == _sprite) return;
    _sprite = std::move(sprite);
    MarkMesh();
    // The preferred size comes from the sprite, so the layout has to be worked out again too.
    if (IsActive()) Layout::Mark(GetNode());
}

void Image::SetNativeSize() {
    if (_sprite) GetNode().SetSize(_sprite->size / _multiplier);
}

void Image::SetPixelsPerUnitMultiplier(float multiplier) {
    // Written as a negation so that NaN is refused as well. The multiplier is a divisor
    // throughout, so 0 must not get in.
    if (!(multiplier > 0)) throw std::invalid_argument("pixels per unit must be more than 0");
    Set(_multiplier, multiplier);
}

void Image::SetFillAmount(float amount) {
    Set(_fillAmount, std::clamp(amount, 0.0f, 1.0f));
}

LayoutSize Image::GetLayoutSize(Axis axis) const {
    if (!_sprite) return {};
    const Sprite::Borders& borders = _sprite->borders;
    const float edges =
        axis == Axis::Horizontal ? borders.left + borders.right : borders.bottom + borders.top;
    // A sliced sprite asks for its borders alone, since its middle can stretch from nothing:
    // borders of 10 and 10 at a multiplier of 2 prefer 10 units.
    const float size = _type == ImageType::Sliced ? edges : At(_sprite->size, axis);
    return {.min = 0, .preferred = size / _multiplier};
}

Rect Image::Area() const {
    Rect area = GetNode().LocalRect();
    if (!_keepsShape || !_sprite || _sprite->isShape || _sprite->size.x <= 0 || _sprite->size.y <= 0)
        return area;
    // The smaller ratio lets the whole sprite fit: 50 x 50 in an area of 200 x 100 gives min(4, 2)
    // = 2, so 100 x 100, centred.
    const Vector2 size =
        _sprite->size * std::min(area.width / _sprite->size.x, area.height / _sprite->size.y);
    return {area.Center().x - size.x / 2, area.Center().y - size.y / 2, size.x, size.y};
}

void Image::BuildMesh(Mesh& mesh) {
    Rect area = Area();
    if (area.width <= 0 || area.height <= 0) return;
    if (!_sprite || _sprite->isShape) {
        const float radius = _sprite ? _sprite->radius / _multiplier : 0;
        const float line = _sprite ? _sprite->line / _multiplier : 0;
        mesh.Use({.size = area.Size(), .radius = radius, .line = line});
        return AddFilled(mesh, area, {0, 0, 1, 1});
    }
    // Sliced sprites without borders go on below and are stretched whole.
    if (_type == ImageType::Sliced && _sprite->borders != Sprite::Borders()) return AddSlices(mesh);
    const float scale = std::max(PixelsPerUnit(), 0.01f);
    // Whole device pixels, at least one, so that a very thin area still asks for a fill of some
    // size.
    const auto pixels = [&](float units) { return std::max(1.0f, std::round(units * scale)); };
    const float width = pixels(area.width), height = pixels(area.height);
    mesh.Use(_sprite->FillFor(static_cast<int>(width), static_cast<int>(height)));
    if (_sprite->SourceTexture()) return AddFilled(mesh, area, {0, 0, 1, 1});
    // A drawing is made for exactly these pixels, so the mesh must meet them.
    mesh.snap = Snap::Whole;
    area = {std::round(area.x * scale) / scale, std::round(area.y * scale) / scale, width / scale,
            height / scale};
    AddFilled(mesh, area, {0, 0, 1, 1});
}

void Image::AddSlices(Mesh& mesh) const {
    const Rect area = GetNode().LocalRect();
    const Sprite::Borders& borders = _sprite->borders;
    const Vector2 size = _sprite->size;
    const float scale = std::max(PixelsPerUnit(), 0.01f);
    const auto pixels = [&](float length) {
        // The fill is made for the sprite's own size, not the rectangle's, because the borders
        // keep theirs: 40 sprite pixels at a scale of 1.5 and a multiplier of 2 make 30.
        return static_cast<int>(std::max(1.0f, std::round(length * scale / _multiplier)));
    };
    mesh.Use(_sprite->FillFor(pixels(size.x), pixels(size.y)));
    mesh.snap = Snap::Whole;

    // The borders shrink together where there is no room for both.
    const auto cuts = [&](float start, float length, float low, float high) -> std::array<float, 4> {
        const float edges = (low + high) / _multiplier;
        // Borders of 20 and 20 in a length of 30 get a share of 0.75, so the cuts fall at 0, 15,
        // 15 and 30 and the middle vanishes.
        const float share = edges > length ? length / edges : 1;
        const float units = share / _multiplier;
        std::array<float, 4> places{start, start + low * units, start + length - high * units,
                                    start + length};
        // Neighbouring cells use the same rounded cut, so they meet without a gap or an overlap.
        for (float& place : places) place = std::round(place * scale) / scale;
        return places;
    };
    const auto x = cuts(area.x, area.width, borders.left, borders.right);
    const auto y = cuts(area.y, area.height, borders.bottom, borders.top);
    const std::array<float, 4> u{0, borders.left / size.x, 1 - borders.right / size.x, 1};
    const std::array<float, 4> v{0, borders.bottom / size.y, 1 - borders.top / size.y, 1};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const Rect cell = Rect::FromCorners({x[column], y[row]}, {x[column + 1], y[row + 1]});
            if (cell.width <= 0 || cell.height <= 0) continue;
            mesh.AddQuad(cell, GetColor(),
                         Rect::FromCorners({u[column], v[row]}, {u[column + 1], v[row + 1]}));
        }
    }
}

void Image::AddFilled(Mesh& mesh, const Rect& area, const Rect& uv) const {
    // Below this line the position within the area also serves as the texture coordinate, which
    // fits because callers pass the whole sprite as uv.
    if (_type != ImageType::Filled || _fillAmount >= 1) return mesh.AddQuad(area, GetColor(), uv);
    if (_fillAmount <= 0) return;
    const float amount = _fillAmount;
    if (_fillMethod == FillMethod::Horizontal || _fillMethod == FillMethod::Vertical) {
        const bool isAcross = _fillMethod == FillMethod::Horizontal;
        // An amount of 0.25 from the far end starts at 0.75. The texture is cut by the same share,
        // so the sprite is uncovered rather than squeezed.
        const float start = _fillOrigin == 0 ? 0 : 1 - amount;
        const Rect share = isAcross ? Rect{start, 0, amount, 1} : Rect{0, start, 1, amount};
        return mesh.AddQuad({area.x + share.x * area.width, area.y + share.y * area.height,
                             area.width * share.width, area.height * share.height},
                            GetColor(), share);
    }

    // The mesh is a fan from the hand's pivot along the edge of the square, with its corners on the way.
    const Hand hand = HandOf(_fillMethod, _fillOrigin, _fillClockwise);
    const auto add = [&](Vector2 point) {
        mesh.AddVertex(area.Min() + point * area.Size(), GetColor(), point);
    };
    add(hand.pivot);
    add(EdgeAt(hand.pivot, hand.from));
    const float end = hand.turn * amount;
    std::array<float, 4> corners{};
    for (int i = 0; i < 4; ++i) {
        const Vector2 corner = Vector2{i == 1 || i == 2 ? 1.0f : 0.0f, i >= 2 ? 1.0f : 0.0f} - hand.pivot;
        // A corner that is itself the pivot gives angle 0. In a quarter turn this lies at an end
        // of the sweep or outside it, so the test below drops it.
        const float angle = std::atan2(corner.y, corner.x) * 180 / std::numbers::pi_v<float>;
        // This is how far the hand turns until it meets the corner.
        corners[i] = std::fmod((angle - hand.from) * (hand.turn > 0 ? 1 : -1) + 720, 360.0f);
    }
    // The fan needs its points in the order in which the hand meets them.
    std::ranges::sort(corners);
    for (const float corner : corners) {
        // Corners at the very start or end would double the points added there. Half of a
        // clockwise Radial360 from below meets corners at 45 and 135 degrees and leaves out those
        // at 225 and 315.
        if (corner > 0.01f && corner < std::abs(end) - 0.01f) {
            add(EdgeAt(hand.pivot, hand.from + std::copysign(corner, end)));
        }
    }
    add(EdgeAt(hand.pivot, hand.from + end));
    const int last = static_cast<int>(mesh.vertices.size()) - 1;
    // Vertex 0 is the pivot, and each triangle joins it to two neighbouring points of the edge.
    for (int i = 2; i <= last; ++i) mesh.AddTriangle(0, i - 1, i);
}

}  // namespace engine
