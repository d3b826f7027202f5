#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"

namespace engine {

class Camera;

// What a pointer can do to a node. The numbers are used in the data of views.
enum class PointerEvent {
    PointerEnter = 0,
    PointerExit = 1,
    PointerDown = 2,
    PointerUp = 3,
    PointerClick = 4,
    Drag = 5,
    Drop = 6,
    Scroll = 7,
    PointerMove = 11,
    PotentialDrag = 12,
    BeginDrag = 13,
    EndDrag = 14
};

struct PointerData {
    int id = 0;  // of the finger
    // The position is in pixels of the screen.
    Vector2 position;
    Vector2 pressPosition;
    Vector2 delta;  // since the last event
    Vector2 scroll;
    // The position on the plane of the interface. It is also set where nothing is hit.
    Vector2 worldPosition;
    Ref<Camera> pressCamera;
};

// A component takes part in those events whose handlers it derives from.
class IPointerEnterHandler {
public:
    virtual ~IPointerEnterHandler() = default;
    virtual void OnPointerEnter(const PointerData& pointer) = 0;
};
class IPointerExitHandler {
public:
    virtual ~IPointerExitHandler() = default;
    virtual void OnPointerExit(const PointerData& pointer) = 0;
};
class IPointerDownHandler {
public:
    virtual ~IPointerDownHandler() = default;
    virtual void OnPointerDown(const PointerData& pointer) = 0;
};
class IPointerUpHandler {
public:
    virtual ~IPointerUpHandler() = default;
    virtual void OnPointerUp(const PointerData& pointer) = 0;
};
class IPointerClickHandler {
public:
    virtual ~IPointerClickHandler() = default;
    virtual void OnPointerClick(const PointerData& pointer) = 0;
};
class IPointerMoveHandler {
public:
    virtual ~IPointerMoveHandler() = default;
    virtual void OnPointerMove(const PointerData& pointer) = 0;
};
class IPotentialDragHandler {
public:
    virtual ~IPotentialDragHandler() = default;
    virtual void OnPotentialDrag(const PointerData& pointer) = 0;
};
class IBeginDragHandler {
public:
    virtual ~IBeginDragHandler() = default;
    virtual void OnBeginDrag(const PointerData& pointer) = 0;
};
class IDragHandler {
public:
    virtual ~IDragHandler() = default;
    virtual void OnDrag(const PointerData& pointer) = 0;
    // Returns how many units of the canvas a finger may slip and still tap.
    virtual float DragThreshold() const { return 10; }
};
class IEndDragHandler {
public:
    virtual ~IEndDragHandler() = default;
    virtual void OnEndDrag(const PointerData& pointer) = 0;
};
class IDropHandler {
public:
    virtual ~IDropHandler() = default;
    virtual void OnDrop(const PointerData& pointer) = 0;
};
class IScrollHandler {
public:
    virtual ~IScrollHandler() = default;
    virtual void OnScroll(const PointerData& pointer) = 0;
};

// Decides whether pointers may hit its node and what lies below, as masks of other shapes do.
class IHitFilter {
public:
    virtual ~IHitFilter() = default;
    virtual bool IsHitValid(Vector2 worldPoint) const = 0;
};

}  // namespace engine
