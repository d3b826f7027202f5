/*
 * Derives the screen's density, shape and scale from its size in pixels and the DPI provider.
 */
#include "core/utils/DisplayUtil.h"

#include <algorithm>
#include <cmath>

#include "ui/kit/ScreenDpiProvider.h"

namespace core {
namespace {

constexpr float DefaultDPI = 160;
constexpr float MinTabletInches = 6.8F;

engine::Vector2 ScreenPixels() {
    return engine::Ui::Current().GetScreen().Size();
}

}  // namespace

float DisplayUtil::GetDPI() const {
    const float dpi = _dpiProvider.GetDPI();
    // A density of about zero would break the division in `DeviceIsTablet`.
    return std::abs(dpi) < 0.01F ? DefaultDPI : dpi;
}

bool DisplayUtil::DeviceIsTablet() const {
    // Measures the diagonal in inches: 1200 by 1920 pixels at 320 DPI are about 7.1, a tablet.
    return ScreenPixels().Length() / GetDPI() > MinTabletInches;
}

float DisplayUtil::GetAspectRatio() {
    return ScreenPixels().y / ScreenPixels().x;
}

float DisplayUtil::GetPixelScale(const engine::Rect& rect) {
    // Compares the longer sides, so turning the screen and the rectangle together changes nothing.
    return std::max(rect.width, rect.height) / std::max(ScreenPixels().x, ScreenPixels().y);
}

float DisplayUtil::ToPixels(const engine::Rect& rect, float size) const {
    return GetPixelScale(rect) * _dpiProvider.GetDPIScale() * size;
}

}  // namespace core
