#pragma once

#include "engine/async/Task.h"

namespace ui {

// What the player sees until the first screen is open. It stays when scenes change.
class ILoadScreen {
public:
    virtual ~ILoadScreen() = default;
    // The task ends when the opening animation has ended and the endless one has come to a good point to
    // stop.
    virtual engine::Task<> StopAnimation() = 0;
    // Fades the screen out and destroys it.
    virtual void HideAndDestroy() = 0;
};

}  // namespace ui
