/*
 * Sweeps a band of light across an element, again and again with a pause between. A `Highlight`
 * moves its own band by a progress from 0 to 1, unless a `HighlightGroup` drives it. The group
 * moves one point across the common surface of its members and hands it to each, so that their
 * bands look like a single one. Angles are in degrees, and 0 moves to the right.
 */
#include "ui/kit/effects/Highlight.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/async/FrameLoop.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {
namespace {

using namespace engine;

Vector2 DirectionOf(float degrees) {
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    return {std::cos(angle), std::sin(angle)};
}

double Now() {
    return FrameLoop::Current().Now(Clock::Game);
}
float Dot(Vector2 a, Vector2 b) {
    return a.x * b.x + a.y * b.y;
}

}  // namespace

void Highlight::WhenEnabled() {
    // The band is created once and then only hidden and shown, so the setters must cope with its
    // absence until the first time.
    if (!_highlight) CreateBand();
    _highlight->GetNode().SetActive(true);
    ValidateHighlightSize();
    _progress = 0;
    SetProgress(0);
}

void Highlight::WhenDisabled() {
    if (_highlight) _highlight->GetNode().SetActive(false);
}

void Highlight::WhenDestroyed() {
    if (_highlight) _highlight->GetNode().Destroy();
}

void Highlight::CreateBand() {
    Node& band = Node::Create("Highlight", &GetNode());
    // The band is a child of the element, and a layout there must not make room for it.
    band.Add<LayoutElement>().SetIgnoresLayout(true);
    band.SetPivot({1, 0.5F});  // the edge that goes ahead
    _highlight = &band.Add<Image>();
    _highlight->SetTarget(false);
    _highlight->SetSprite(_sprite);
    _highlight->SetColor(_color);
}

void Highlight::SetSprite(std::shared_ptr<const Sprite> sprite) {
    _sprite = std::move(sprite);
    if (_highlight) _highlight->SetSprite(_sprite);
}

void Highlight::SetColor(const Color& color) {
    _color = color;
    if (_highlight) _highlight->SetColor(color);
}

void Highlight::SetAngle(float angle) {
    _angle = angle;
    _isDirty = true;
}

void Highlight::SetWidth(float width) {
    _width = width;
    _isDirty = true;
}

// Makes the band long enough to reach across the element in every direction.
void Highlight::ValidateHighlightSize() {
    const auto [c, s] = DirectionOf(_angle);
    const Vector2 size = GetNode().Size();
    // At 0 degrees the band is as long as the element is high, at 90 degrees as long as it is
    // wide.
    _highlight->GetNode().SetSize({_width, size.x * std::abs(s) + size.y * std::abs(c)});
    _isDirty = false;
}

void Highlight::Update() {
    // This comes before the check of `IsDriven`, since a driven band still has to take on a new
    // angle or width.
    if (_isDirty) ValidateHighlightSize();
    const float diagonal = GetNode().Size().Length();
    if (IsDriven || Now() < _nextCycle || _speed == 0 || diagonal == 0) return;
    // Dividing by the diagonal makes the speed a distance per second. Speed 200, diagonal 500 and
    // a frame of 0.05 s add 0.02.
    _progress += _speed * static_cast<float>(FrameLoop::Current().Delta()) / diagonal;
    SetProgress(_progress);
    if (_progress < 1) return;
    _progress = 0;
    _nextCycle = Now() + _cycleDelay;
}

// At progress 0 and 1 the band lies outside the element.
void Highlight::SetProgress(float progress) {
    const float diagonal = GetNode().Size().Length();
    // With diagonal 500 and width 100, the leading edge goes from -250 to 350. The rear edge is
    // then at 250, beyond the far corner.
    const float way = std::clamp(progress, 0.0F, 1.0F) * (diagonal + _width) - diagonal / 2;
    Place(DirectionOf(_angle) * way, _angle);
}

void Highlight::SetHighlightWorldPosition(Vector2 worldPoint, float angle) {
    const Vector2 direction = DirectionOf(angle);
    // Only the part of the point along the direction counts, so the band slides on the line
    // through its element's origin, however far aside the point lies.
    Place(direction * Dot(GetNode().ToLocal(worldPoint), direction), angle);
}

void Highlight::Place(Vector2 position, float angle) {
    _highlight->GetNode().SetLocalPosition(position);
    _highlight->GetNode().SetLocalRotation(angle);
}

void HighlightGroup::Validate() {
    for (const Ref<Highlight>& highlight : _highlights) {
        highlight->SetAngle(_angle);
        highlight->SetWidth(_width);
        highlight->SetSpeed(_speed);
    }
}

void HighlightGroup::SetMembersEnabled(bool isEnabled) {
    for (const Ref<Highlight>& highlight : _highlights) {
        if (!highlight) continue;
        // The member stops moving its band by itself, and the group alone places it.
        highlight->IsDriven = true;
        highlight->SetEnabled(isEnabled);
    }
}

Rect HighlightGroup::Surface() const {
    // The first member is the starting rectangle, so the group must not be empty here. `Update`
    // checks that beforehand.
    Rect surface = RectTransformExtensions::GetRectInAnotherSpace(_highlights[0]->GetNode(), GetNode());
    for (const Ref<Highlight>& highlight : _highlights) {
        RectTransformExtensions::Encapsulate(
            surface, RectTransformExtensions::GetRectInAnotherSpace(highlight->GetNode(), GetNode()));
    }
    return surface;
}

void HighlightGroup::Update() {
    if (Now() < _nextCycle || _speed == 0 || _highlights.empty()) return;
    const Rect surface = Surface();
    const float length = surface.Size().Length();
    const Vector2 direction = DirectionOf(_angle);
    const Vector2 start = surface.Center() - direction * (length / 2);
    // The point is kept in world space between frames and brought back into the group's space to
    // be moved. Without one, a new sweep begins at the start.
    const Vector2 point = _highlightPosition
                              ? GetNode().ToLocal(*_highlightPosition) +
                                    direction * (_speed * static_cast<float>(FrameLoop::Current().Delta()))
                              : start;
    const Vector2 worldPoint = GetNode().ToWorld(point);
    for (const Ref<Highlight>& highlight : _highlights)
        highlight->SetHighlightWorldPosition(worldPoint, _angle);
    // The extra width lets the rear edge leave the surface as well before the sweep ends.
    if (std::abs(Dot(point - start, direction)) <= length + _width) {
        _highlightPosition = worldPoint;
        return;
    }
    // Without a stored point, the next cycle begins at the start again.
    _highlightPosition.reset();
    _nextCycle = Now() + _cycleDelay;
}

}  // namespace ui
