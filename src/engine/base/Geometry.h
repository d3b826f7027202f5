/*
 * Value types for points, rectangles and plane transforms, with their arithmetic. They hold plain
 * floats and own nothing. The vectors feed the other types: a `Rect` is built from two corners and
 * cut down by `Intersection`, and an `Affine` sends points through two direction vectors and an
 * offset. Comparisons are exact, so results that differ by a rounding error count as unequal.
 */
#pragma once

#include <algorithm>
#include <cmath>

namespace engine {

struct Vector2 {
    float x = 0;
    float y = 0;

    constexpr Vector2 operator+(Vector2 other) const { return {x + other.x, y + other.y}; }
    constexpr Vector2 operator-(Vector2 other) const { return {x - other.x, y - other.y}; }
    constexpr Vector2 operator-() const { return {-x, -y}; }
    constexpr Vector2 operator*(float factor) const { return {x * factor, y * factor}; }
    // Multiplies axis by axis, so each axis gets its own factor; this is not a dot product.
    constexpr Vector2 operator*(Vector2 other) const { return {x * other.x, y * other.y}; }
    constexpr Vector2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    constexpr Vector2 operator/(Vector2 other) const { return {x / other.x, y / other.y}; }
    constexpr Vector2& operator+=(Vector2 other) { return *this = *this + other; }
    constexpr Vector2& operator-=(Vector2 other) { return *this = *this - other; }
    constexpr Vector2& operator*=(float factor) { return *this = *this * factor; }
    constexpr bool operator==(const Vector2&) const = default;
    float Length() const { return std::sqrt(x * x + y * y); }
};

struct Vector3 {
    float x = 0;
    float y = 0;
    float z = 0;

    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    // This and the conversion below are implicit: a Vector3 passed where a Vector2 is wanted loses
    // its z without notice, and on the way back z is 0.
    constexpr Vector3(Vector2 flat) : x(flat.x), y(flat.y) {}
    constexpr operator Vector2() const { return {x, y}; }

    constexpr Vector3 operator+(Vector3 other) const { return {x + other.x, y + other.y, z + other.z}; }
    constexpr Vector3 operator-(Vector3 other) const { return {x - other.x, y - other.y, z - other.z}; }
    constexpr Vector3 operator-() const { return {-x, -y, -z}; }
    constexpr Vector3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    constexpr Vector3 operator/(float divisor) const { return {x / divisor, y / divisor, z / divisor}; }
    constexpr Vector3& operator+=(Vector3 other) { return *this = *this + other; }
    constexpr Vector3& operator-=(Vector3 other) { return *this = *this - other; }
    constexpr bool operator==(const Vector3&) const = default;
    float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

struct Vector4 {
    float x = 0;
    float y = 0;
    float z = 0;
    float w = 0;

    constexpr bool operator==(const Vector4&) const = default;
};

// y points up: (x, y) is the lower left corner.
struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    // A `max` below `min` gives a negative size, and such a rectangle contains no point.
    static constexpr Rect FromCorners(Vector2 min, Vector2 max) {
        return {min.x, min.y, max.x - min.x, max.y - min.y};
    }
    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr Vector2 Min() const { return {x, y}; }
    constexpr Vector2 Max() const { return {x + width, y + height}; }
    constexpr Vector2 Size() const { return {width, height}; }
    constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // The left and lower edges belong to the rectangle, the right and top ones do not, so
    // neighbours that share an edge do not both claim a point on it: {0, 0, 10, 10} contains (0,
    // 0) but not (10, 5).
    constexpr bool Contains(Vector2 point) const {
        return point.x >= x && point.x < Right() && point.y >= y && point.y < Top();
    }
    constexpr bool operator==(const Rect&) const = default;
};

// Returns the common part, which has no size if the rectangles do not overlap.
constexpr Rect Intersection(const Rect& a, const Rect& b) {
    const Vector2 min{std::max(a.x, b.x), std::max(a.y, b.y)};
    const Vector2 max{std::min(a.Right(), b.Right()), std::min(a.Top(), b.Top())};
    // Without overlap `max` falls below `min`, so it is raised to keep sizes from going negative:
    // {0, 0, 10, 10} and {20, 5, 10, 10} give {20, 5, 0, 5}, whose width is 0.
    return Rect::FromCorners(min, {std::max(min.x, max.x), std::max(min.y, max.y)});
}

// A transform that turns, scales and moves points of a plane.
struct Affine {
    Vector2 right{1, 0};  // where one step to the right leads
    Vector2 up{0, 1};
    // Where the point (0, 0) lands.
    Vector2 origin;

    constexpr Vector2 operator*(Vector2 point) const { return right * point.x + up * point.y + origin; }
    // The product applies `inner` first and then this transform.
    constexpr Affine operator*(const Affine& inner) const {
        // Directions are only turned and scaled; just the inner origin is a point and takes the
        // offset too. Doubling with origin (5, 0) after a move by (3, 0) gives the origin (11, 0).
        return {right * inner.right.x + up * inner.right.y, right * inner.up.x + up * inner.up.y,
                *this * inner.origin};
    }
    constexpr bool operator==(const Affine&) const = default;
};

// `share` is not clamped: from 10 to 20, a share of 1.5 gives 25.
constexpr float Lerp(float from, float to, float share) {
    return from + (to - from) * share;
}
constexpr Vector2 Lerp(Vector2 from, Vector2 to, float share) {
    return from + (to - from) * share;
}
constexpr Vector3 Lerp(Vector3 from, Vector3 to, float share) {
    return from + (to - from) * share;
}

}  // namespace engine
