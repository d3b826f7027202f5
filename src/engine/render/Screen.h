#pragma once

#include "engine/base/Event.h"
#include "engine/base/Geometry.h"

namespace engine {

// What the game knows of the screen it is drawn on. All that is measured in pixels, pointers included, uses
// the pixels of this screen. A small window counts as a screen of the same shape with more pixels, since
// views slide by the height of the screen and must not stay half visible.
class Screen {
public:
    // The size of the design. What notches leave of the canvas is never smaller.
    static constexpr Vector2 CanvasSize{640, 1136};

    Screen() { Resize(CanvasSize); }

    // Takes the size of the window in real pixels.
    void Resize(Vector2 windowPixels);
    // Hides this share of the height at the lower and the upper end, as notches do.
    void SetInsets(float lower, float upper);

    Vector2 Size() const { return _size; }
    Rect SafeArea() const;
    float DotsPerInch() const;

    // Returns the screen pixels for one unit of the canvas.
    float CanvasScale() const;
    // These convert between pixels and the world, whose origin is the middle of the screen.
    Vector2 ToWorld(Vector2 pixel) const { return (pixel - _size / 2) / CanvasScale(); }
    Vector2 ToPixel(Vector2 worldPoint) const { return worldPoint * CanvasScale() + _size / 2; }
    // Returns the real pixels for one pixel of the screen.
    float WindowScale() const { return _windowScale; }

    Event<> Changed;

private:
    // Returns the share of the height that notches leave free.
    float SafeShare() const { return 1 - _lowerInset - _upperInset; }
    void Fit();

    Vector2 _window;  // in real pixels
    Vector2 _size;
    float _windowScale = 1;
    float _lowerInset = 0;
    float _upperInset = 0;
};

}  // namespace engine
