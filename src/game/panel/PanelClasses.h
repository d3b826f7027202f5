#pragma once

namespace game {

// Lets views and settings name the classes of the number panel.
void EnterPanelClasses();

}  // namespace game
