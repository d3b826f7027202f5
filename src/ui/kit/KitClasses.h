#pragma once

namespace ui {

// Lets templates name the components of the kit.
void EnterKitClasses();

}  // namespace ui
