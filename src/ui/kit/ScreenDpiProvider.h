#pragma once

#include "engine/render/Screen.h"
#include "engine/ui/Ui.h"

namespace ui {

class IScreenDpiProvider {
public:
    virtual ~IScreenDpiProvider() = default;
    virtual float GetDPI() const = 0;
    // Returns the density relative to a screen of 160 dots per inch.
    float GetDPIScale() const { return GetDPI() / 160; }
};

class ScreenDpiProvider final : public IScreenDpiProvider {
public:
    float GetDPI() const override { return engine::Ui::Current().GetScreen().DotsPerInch(); }
};

}  // namespace ui
