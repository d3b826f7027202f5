#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"

namespace ui {

// Lets others know when its rectangle changes size.
class RectTransformChangeSource final : public engine::Component {
public:
    engine::Event<> Changed;

private:
    void WhenResized() override { Changed.RaiseAll(); }
};

}  // namespace ui
