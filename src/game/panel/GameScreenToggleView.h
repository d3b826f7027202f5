#pragma once

#include "ui/kit/inputs/ToggleViews.h"

namespace ui {
class StyleSwitch;
}

namespace game {

// A switch of the game screen: what stands beside it changes its colour, too. Style 1 means on.
class GameScreenToggleView final : public ui::ToggleView {
public:
    static void Fields(auto& f) {
        ToggleView::Fields(f);
        f("_styleSwitch", &GameScreenToggleView::_styleSwitch);
    }

    void UpdateState(bool isEnabled, bool animate) override;

private:
    engine::Ref<ui::StyleSwitch> _styleSwitch;
};

}  // namespace game
