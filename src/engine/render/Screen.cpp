#include "engine/render/Screen.h"

namespace engine {

void Screen::Resize(Vector2 windowPixels) {
    const Vector2 pixels{std::max(windowPixels.x, 1.0f), std::max(windowPixels.y, 1.0f)};
    const float scale = std::min(pixels.y / CanvasSize.y, 1.0f);
    const Vector2 size = pixels / scale;
    if (size == _size && scale == _windowScale) return;
    _size = size;
    _windowScale = scale;
    Changed.RaiseAll();
}

void Screen::SetInsets(float lower, float upper) {
    _lowerInset = lower;
    _upperInset = upper;
    Changed.RaiseAll();
}

Rect Screen::SafeArea() const {
    return {0, _lowerInset * _size.y, _size.x, (1 - _lowerInset - _upperInset) * _size.y};
}

float Screen::DotsPerInch() const {
    // However large the window is, the game is played on a phone.
    constexpr float diagonalInInches = 6.1f;
    return _size.Length() / diagonalInInches;
}

float Screen::CanvasScale() const {
    return std::min(_size.x / CanvasSize.x, _size.y / CanvasSize.y);
}

}  // namespace engine
