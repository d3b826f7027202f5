#pragma once

#include <algorithm>

#include "engine/scene/Node.h"

namespace ui {

// Is there while something loads; several loads at once may count on it. The turning is up to its view.
class LoadingView final : public engine::Component {
public:
    void Show() {
        ++_loads;
        GetNode().SetActive(true);
    }
    void Hide() {
        _loads = std::max(_loads - 1, 0);
        if (_loads == 0) GetNode().SetActive(false);
    }

private:
    int _loads = 0;
};

}  // namespace ui
