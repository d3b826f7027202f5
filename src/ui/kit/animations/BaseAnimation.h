#pragma once

#include "engine/async/Task.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace ui {

// A step of a show effect that is put together in a template. `Init` gives the start look, `Play` runs to the
// end. A step may lose its own object while it plays, so nothing may touch `this` after a wait.
class BaseAnimation : public BaseUIBehaviour {
public:
    virtual void Init() {}
    virtual engine::Task<> Play() = 0;
    virtual void Disable() {}
};

}  // namespace ui
