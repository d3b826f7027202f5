#pragma once

#include "engine/scene/Component.h"

namespace ui {

// What notches and round corners take from the lower and the upper end of the screen, in units of the canvas.
struct OffsetBottomTop {
    float bottom = 0;
    float top = 0;
};

class ISafeAreaManager {
public:
    virtual ~ISafeAreaManager() = default;
    virtual OffsetBottomTop GetOffSetBottomTop() const = 0;
};

class SafeAreaManager final : public ISafeAreaManager {
public:
    OffsetBottomTop GetOffSetBottomTop() const override;
};

// Moves the edges of its rectangle out of the unsafe areas, once, when its view starts. Inverted edges are
// moved into them instead, as for the background of a bar.
class SafeAreaComponent final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_offsetTop", &SafeAreaComponent::_offsetTop);
        f("_invertTopOffset", &SafeAreaComponent::_invertTopOffset);
        f("_offsetBottom", &SafeAreaComponent::_offsetBottom);
        f("_invertBottomOffset", &SafeAreaComponent::_invertBottomOffset);
        f.Inject(&SafeAreaComponent::_safeAreaManager);
    }

private:
    void WhenStarted() override;

    bool _offsetTop = false;
    bool _invertTopOffset = false;
    bool _offsetBottom = false;
    bool _invertBottomOffset = false;
    ISafeAreaManager* _safeAreaManager = nullptr;
};

}  // namespace ui
