#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "engine/scene/Component.h"

namespace engine {
class Node;
}

namespace game {

// The panel under the board. Its lowest strip is there only when something stands in it.
class GamePanelLayout final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_underGrid", &GamePanelLayout::_underGrid);
        f("_underGridElements", &GamePanelLayout::_underGridElements);
    }

private:
    void WhenEnabled() override { Start(ShowStripWhenNeeded()); }
    // The level's parts come and go in the frame in which the panel appears.
    engine::Task<> ShowStripWhenNeeded();

    engine::Ref<engine::Node> _underGrid;
    std::vector<engine::Ref<engine::Node>> _underGridElements;
};

}  // namespace game
