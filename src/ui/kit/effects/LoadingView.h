#pragma once

#include <algorithm>

#include "engine/scene/Node.h"

namespace ui {

// A spinner that is shown while something loads; several loads may share it. Its template does the turning.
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
