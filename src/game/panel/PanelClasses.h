#pragma once

namespace game {

// Lets views and settings name the classes of the number panel, the header and the tools.
void EnterPanelClasses();

}  // namespace game
