/*
 * Derives the screen's size and its scales from the window and the insets. Both setters end in
 * `Fit`, which tells the listeners.
 */
#include "engine/render/Screen.h"

namespace engine {

void Screen::Resize(Vector2 windowPixels) {
    const Vector2 pixels{std::max(windowPixels.x, 1.0f), std::max(windowPixels.y, 1.0f)};
    if (pixels == _window) return;
    _window = pixels;
    Fit();
}

void Screen::SetInsets(float lower, float upper) {
    _lowerInset = lower;
    _upperInset = upper;
    Fit();
}

void Screen::Fit() {
    // A window of 320 by 568 without insets gives 0.5 and so counts as 640 by 1136. Larger ones
    // stay at 1.
    _windowScale = std::min(_window.y * SafeShare() / CanvasSize.y, 1.0f);
    _size = _window / _windowScale;
    Changed.RaiseAll();
}

Rect Screen::SafeArea() const {
    return {0, _lowerInset * _size.y, _size.x, SafeShare() * _size.y};
}

float Screen::DotsPerInch() const {
    // However large the window is, the game is played on a phone.
    constexpr float diagonalInInches = 6.1f;
    return _size.Length() / diagonalInInches;
}

float Screen::CanvasScale() const {
    return std::min(_size.x / CanvasSize.x, SafeArea().height / CanvasSize.y);
}

}  // namespace engine
