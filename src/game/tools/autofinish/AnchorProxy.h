#pragma once

#include "engine/scene/Node.h"

namespace game {

// Keeps its node where another one is that lies elsewhere in the layout.
class AnchorProxy final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_anchor", &AnchorProxy::_anchor);
    }

private:
    void WhenStarted() override { Follow(); }
    void WhenResized() override { Follow(); }
    void Follow() {
        if (_anchor) GetNode().SetPosition(_anchor->Position());
    }

    engine::Ref<engine::Node> _anchor;
};

}  // namespace game
