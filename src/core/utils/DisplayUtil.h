#pragma once

#include "engine/base/Geometry.h"

namespace ui {
class IScreenDpiProvider;
}

namespace core {

// Measures the screen as the player's hand meets it.
class DisplayUtil {
public:
    explicit DisplayUtil(const ui::IScreenDpiProvider& dpiProvider) : _dpiProvider(dpiProvider) {}

    // A screen that does not know its density counts as one of 160 dots per inch.
    float GetDPI() const;
    bool DeviceIsTablet() const;
    // Returns the height of the screen divided by its width.
    static float GetAspectRatio();
    // Returns how many units a rectangle that fills the screen has for each pixel.
    static float GetPixelScale(const engine::Rect& rect);
    // Turns a size that is independent of the density into the units of such a rectangle.
    float ToPixels(const engine::Rect& rect, float size) const;

private:
    const ui::IScreenDpiProvider& _dpiProvider;
};

}  // namespace core
