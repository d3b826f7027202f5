/*
 * Scrolls a content node inside a viewport by changing its anchored position, with one
 * `ScrollMotion` per axis working out where it goes. Pointer events begin, follow and end a drag
 * by one finger, while the wheel moves the content at once. `LateUpdate` steps the motions and
 * reports a change afterwards. Extents are measured in the viewport's space but motions work in
 * anchored positions; `RestingPlaces` links the two by adding the missing distance to the present
 * position.
 */
#include "engine/ui/controls/ScrollView.h"

#include <algorithm>

#include "engine/async/FrameLoop.h"
#include "engine/scene/Node.h"

namespace engine {
namespace {

constexpr Axis Axes[] = {Axis::Horizontal, Axis::Vertical};
constexpr float WheelStep = 90;

}  // namespace

Node& ScrollView::Viewport() const {
    Node* viewport = _viewport.Get();
    return viewport ? *viewport : GetNode();
}

void ScrollView::SetContent(Node* content) {
    if (content == _content.Get()) return;
    // The motions hold places of the old content, so no drag or glide may carry over to the new
    // one.
    StopMovement();
    _content = content;
}

void ScrollView::SetScrolls(Axis axis, bool scrolls) {
    (axis == Axis::Horizontal ? _isHorizontal : _isVertical) = scrolls;
    // `LateUpdate` skips an axis that does not scroll, so a speed left here would come back to
    // life once it is switched on again.
    if (!scrolls) Motion(axis).Stop();
}

ScrollView::Stretch ScrollView::ViewStretch(Axis axis) const {
    const Rect view = Viewport().LocalRect();
    return {At(view.Min(), axis), At(view.Max(), axis)};
}

ScrollView::Stretch ScrollView::ContentStretch(Axis axis) const {
    const Node& view = Viewport();
    Stretch stretch{};
    bool isFirst = true;
    for (const Vector2 corner : _content->WorldCorners()) {
        const float place = At(view.ToLocal(corner), axis);
        stretch.low = isFirst ? place : std::min(stretch.low, place);
        stretch.high = isFirst ? place : std::max(stretch.high, place);
        isFirst = false;
    }
    return stretch;
}

ScrollMotion::Range ScrollView::RestingPlaces(Axis axis) const {
    const float position = At(_content->AnchoredPosition(), axis);
    const Stretch view = ViewStretch(axis);
    const Stretch content = ContentStretch(axis);
    if (content.Length() > view.Length()) {
        // At the low place the upper edges of content and view meet, at the high place the lower
        // ones. With a view from 0 to 100 and content from -50 to 250 at position 0, the range is
        // -150 to 50.
        return {position + view.high - content.high, position + view.low - content.low};
    }
    // Small content keeps to the side on which its pivot lies.
    const float pivot = At(_content->Pivot(), axis);
    // With pivot 1, a view from 0 to 100 and content from 20 to 60 at position 5, this gives 45,
    // where the upper edges meet. Both ends of the range are equal, so the content can rest
    // nowhere else.
    const float place = position + Lerp(view.low, view.high, pivot) - Lerp(content.low, content.high, pivot);
    return {place, place};
}

float ScrollView::NormalizedPosition(Axis axis) const {
    if (!_content) return 0;
    const Stretch view = ViewStretch(axis);
    const Stretch content = ContentStretch(axis);
    const float hidden = content.Length() - view.Length();
    // Content that fits has no hidden length to divide by, so it counts as being at one end or the
    // other.
    if (hidden <= 0) return view.low > content.low ? 1 : 0;
    return (view.low - content.low) / hidden;
}

void ScrollView::SetNormalizedPosition(Axis axis, float position) {
    if (!_content) return;
    const ScrollMotion::Range places = RestingPlaces(axis);
    // The ends are swapped because the content moves against the view: its lower end shows when it
    // stands at the high place.
    SetPosition(axis, Lerp(places.high, places.low, position));
}

void ScrollView::SetPosition(Axis axis, float position) {
    MoveContent(axis, position - At(_content->AnchoredPosition(), axis));
}

void ScrollView::MoveContent(Axis axis, float distance) {
    Vector2 position = _content->AnchoredPosition();
    At(position, axis) += distance;
    _content->SetAnchoredPosition(position);
    // Without this the next step would measure the distance as finger speed, and a held finger
    // would pull the content back.
    Motion(axis).Shift(distance);
}

void ScrollView::StopMovement() {
    _isDragged = false;
    for (ScrollMotion& motion : _motions) motion.Stop();
}

void ScrollView::WhenDisabled() {
    StopMovement();
}

Vector2 ScrollView::FingerAt(const PointerData& pointer) const {
    return Viewport().ToLocal(pointer.worldPosition);
}

// A touch catches content that glides.
void ScrollView::OnPotentialDrag(const PointerData&) {
    // A second touch must not break off the drag of the first finger.
    if (!_isDragged) StopMovement();
}

void ScrollView::OnBeginDrag(const PointerData& pointer) {
    if (!IsActive() || !_content || _isDragged) return;
    _isDragged = true;
    _finger = pointer.id;
    _grabbedAt = FingerAt(pointer);
    for (const Axis axis : Axes) {
        if (!CanMove(axis)) continue;
        Motion(axis).SetInertia(_hasInertia);
        Motion(axis).Grab(At(_content->AnchoredPosition(), axis), RestingPlaces(axis),
                          ViewStretch(axis).Length());
    }
}

void ScrollView::OnDrag(const PointerData& pointer) {
    if (!_isDragged || pointer.id != _finger || !_content) return;
    // `Follow` counts from the grab, so it needs the whole way and not the step since the last
    // event.
    const Vector2 way = FingerAt(pointer) - _grabbedAt;
    Vector2 position = _content->AnchoredPosition();
    for (const Axis axis : Axes) {
        if (!CanMove(axis)) continue;
        At(position, axis) =
            Motion(axis).Follow(At(way, axis), RestingPlaces(axis), ViewStretch(axis).Length());
    }
    _content->SetAnchoredPosition(position);
}

void ScrollView::OnEndDrag(const PointerData& pointer) {
    if (!_isDragged || pointer.id != _finger) return;
    _isDragged = false;
    for (ScrollMotion& motion : _motions) motion.Release();
}

void ScrollView::OnScroll(const PointerData& pointer) {
    if (!IsActive() || !_content || _isDragged || _ignoresWheel) return;
    // Without vertical scrolling the wheel drives the horizontal axis: a scroll of (0, 1) gives -1
    // here and moves the content by +90.
    const float across = pointer.scroll.x - (_isVertical ? 0 : pointer.scroll.y);
    const Vector2 way{-across * WheelStep, -pointer.scroll.y * WheelStep};
    for (const Axis axis : Axes) {
        if (!CanMove(axis)) continue;
        // A glide left running would carry the content on after the wheel's step.
        Motion(axis).Stop();
        SetPosition(axis, RestingPlaces(axis).Clamp(At(_content->AnchoredPosition(), axis) + At(way, axis)));
    }
}

void ScrollView::LateUpdate() {
    if (!_content) return;
    const auto seconds = static_cast<float>(FrameLoop::Current().Delta());
    for (const Axis axis : Axes) {
        if (CanMove(axis)) MoveBy(axis, seconds);
    }
    const Seen now{_content->AnchoredPosition(), _content->Size(), Viewport().Size()};
    if (now == _seen) return;
    // Stored before anyone is told, so a move made by a listener is noticed in the next frame.
    _seen = now;
    WhenScrolled();
    PositionChanged.RaiseAll({NormalizedPosition(Axis::Horizontal), NormalizedPosition(Axis::Vertical)});
}

void ScrollView::MoveBy(Axis axis, float seconds) {
    const float position = At(_content->AnchoredPosition(), axis);
    const ScrollMotion::Range places = RestingPlaces(axis);
    if (!Motion(axis).IsMoving(position, places)) return;
    Vector2 moved = _content->AnchoredPosition();
    // While a finger holds the content, `Step` returns the position it was given and only measures
    // the speed, so the place set by `OnDrag` stays.
    At(moved, axis) = Motion(axis).Step(position, places, seconds);
    _content->SetAnchoredPosition(moved);
}

}  // namespace engine
