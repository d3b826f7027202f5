/*
 * Updates the toggle itself first, then passes the same state to the style switch, which isn't
 * told whether to animate.
 */
#include "game/panel/GameScreenToggleView.h"

#include "ui/themes/StyleSwitch.h"

namespace game {

void GameScreenToggleView::UpdateState(bool isEnabled, bool animate) {
    ToggleView::UpdateState(isEnabled, animate);
    _styleSwitch->SetStyle(isEnabled ? 1 : 0);
}

}  // namespace game
