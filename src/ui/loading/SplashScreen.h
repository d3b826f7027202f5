/*
 * Declares the component behind the opening greeting, which its owner awaits before it shows
 * anything else.
 */
#pragma once

#include "engine/async/Task.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"

namespace ui {

// The game's emblem greets the player.
class SplashScreen final : public engine::Component {
public:
    // The base class enters its own fields first; the names are those that a template uses.
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_rectTransform", &SplashScreen::_rectTransform);
        f("_canvasGroup", &SplashScreen::_canvasGroup);
    }

    engine::Task<> PlayAnimation();

private:
    engine::Ref<engine::Node> _rectTransform;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
};

}  // namespace ui
