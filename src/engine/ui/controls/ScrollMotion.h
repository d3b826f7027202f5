#pragma once

namespace engine {

// How scrolled content moves along one axis: it follows the finger, yields ever less beyond its ends, glides
// on after a flick and springs back. It knows nothing of rectangles: a position is where the content stands.
class ScrollMotion {
public:
    // The positions at which the content may rest.
    struct Range {
        float low = 0;
        float high = 0;
        // Returns how far a position lies outside, with its sign.
        float Excess(float position) const;
        float Clamp(float position) const { return position - Excess(position); }
    };

    void SetInertia(bool inertia) { _inertia = inertia; }

    // The finger takes hold of the content. `length` is that of the view.
    void Grab(float position, Range range, float length);
    // Returns where the content stands once the finger has moved this far since `Grab`.
    float Follow(float fingerMoved, Range range, float length) const;
    void Release();
    bool IsHeld() const { return _isHeld; }

    // Call this once a frame. It returns the content's new position. While the finger holds it this only
    // measures its speed.
    float Step(float position, Range range, float seconds);
    // Returns false once further steps would change nothing.
    bool IsMoving(float position, Range range) const;
    void Stop();
    float Speed() const { return _speed; }

    // Call this when the owner has moved the content under the finger or while it glides, which is neither a
    // drag nor a flick.
    void Shift(float distance);

private:
    float Glide(float position, float seconds);
    float SpringBack(float position, float end, float seconds);

    bool _inertia = true;
    bool _isHeld = false;
    float _heldAt = 0;
    float _measuredAt = 0;
    float _speed = 0;
};

}  // namespace engine
