#pragma once

#include <string>

#include "engine/base/Geometry.h"

namespace engine {
class Screen;
}

namespace ui {

// How far the cutouts of the display reach into it from each side.
class IScreenHelper {
public:
    virtual ~IScreenHelper() = default;
    virtual float OffsetTop() const = 0;
    virtual float OffsetBottom() const = 0;
    virtual float OffsetLeft() const = 0;
    virtual float OffsetRight() const = 0;
    // From now on a pixel counts as so many units. At first the offsets are pixels.
    virtual void ChangeRatio(float ratioX, float ratioY) = 0;
};

// Takes the offsets from the safe area of the screen, except on phones that are known to report them wrongly.
class ScreenHelper final : public IScreenHelper {
public:
    // The safe area and the size are given in pixels.
    ScreenHelper(const engine::Rect& safeArea, engine::Vector2 screenSize, std::string model)
        : _safeArea(safeArea), _screenSize(screenSize), _model(std::move(model)) {}
    // Gives the offsets of this screen in the units of a canvas that fills it.
    static ScreenHelper GetHelperInPoints(const engine::Screen& screen, engine::Vector2 canvasSize,
                                          std::string model);

    float OffsetTop() const override { return (_screenSize.y - _safeArea.y - _safeArea.height) * _ratio.y; }
    float OffsetBottom() const override;
    float OffsetLeft() const override { return _safeArea.x * _ratio.x; }
    float OffsetRight() const override { return (_screenSize.x - _safeArea.x - _safeArea.width) * _ratio.x; }
    void ChangeRatio(float ratioX, float ratioY) override { _ratio = {ratioX, ratioY}; }

private:
    engine::Rect _safeArea;
    engine::Vector2 _screenSize;
    std::string _model;
    engine::Vector2 _ratio{1, 1};
};

}  // namespace ui
