#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Rectangle.h"
#include "engine/ui/PointerHandlers.h"
#include "engine/ui/controls/ScrollMotion.h"

namespace engine {

class Node;

// Moves content that is larger than its view: under the finger, with the wheel or by code. Switching it off
// stops every movement.
class ScrollView : public Component,
                   public IPotentialDragHandler,
                   public IBeginDragHandler,
                   public IDragHandler,
                   public IEndDragHandler,
                   public IScrollHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("content", &ScrollView::_content);
        f("viewport", &ScrollView::_viewport);
        f("horizontal", &ScrollView::_isHorizontal);
        f("vertical", &ScrollView::_isVertical);
        f("inertia", &ScrollView::_hasInertia);
    }

    Node* Content() const { return _content.Get(); }
    void SetContent(Node* content);
    // Returns the viewport, which is the view's own node unless another one was named.
    Node& Viewport() const;

    bool Scrolls(Axis axis) const { return axis == Axis::Horizontal ? _isHorizontal : _isVertical; }
    void SetScrolls(Axis axis, bool scrolls);

    // The position runs from 0 at the left and lower end to 1 at the right and upper one.
    float NormalizedPosition(Axis axis) const;
    void SetNormalizedPosition(Axis axis, float position);

    void StopMovement();

    void IgnoreWheel() { _ignoresWheel = true; }

    // This is raised with the normalised position whenever the content has moved or changed its size.
    Event<Vector2> PositionChanged;

    // Other components may call these to hand a drag over.
    void OnPotentialDrag(const PointerData& pointer) override;
    void OnBeginDrag(const PointerData& pointer) override;
    void OnDrag(const PointerData& pointer) override;
    void OnEndDrag(const PointerData& pointer) override;
    void OnScroll(const PointerData& pointer) override;

protected:
    ScrollMotion& Motion(Axis axis) { return _motions[static_cast<int>(axis)]; }
    // An extent along one axis, measured from the lower or left edge of the view's rectangle. The content's
    // extent is its present one.
    struct Stretch {
        float low;
        float high;
        float Length() const { return high - low; }
    };
    Stretch ViewStretch(Axis axis) const;
    Stretch ContentStretch(Axis axis) const;
    // Moves the content along one axis, without a flick.
    void MoveContent(Axis axis, float distance);
    // The positions at which the content leaves no part of the view empty.
    ScrollMotion::Range RestingPlaces(Axis axis) const;

    // This is called before `PositionChanged`, for lists that follow their scrolling.
    virtual void WhenScrolled() {}

    void WhenDisabled() override;
    void LateUpdate() override;

private:
    struct Seen {
        Vector2 position;
        Vector2 contentSize;
        Vector2 viewSize;
        bool operator==(const Seen&) const = default;
    };

    bool CanMove(Axis axis) const { return Scrolls(axis) && _content; }
    void SetPosition(Axis axis, float position);
    void MoveBy(Axis axis, float seconds);
    Vector2 FingerAt(const PointerData& pointer) const;

    Ref<Node> _content;
    Ref<Node> _viewport;
    bool _isHorizontal = false;
    bool _isVertical = true;
    bool _hasInertia = true;
    bool _ignoresWheel = false;

    ScrollMotion _motions[2];
    int _finger = 0;
    bool _isDragged = false;
    Vector2 _grabbedAt;  // in the view's space
    Seen _seen;
};

}  // namespace engine
