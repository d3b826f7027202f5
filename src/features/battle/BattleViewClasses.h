#pragma once

namespace battle {

// Lets templates name the views, screens and dialogs of battles.
void EnterBattleClasses();

}  // namespace battle
