#pragma once

namespace ui {

// Lets templates and assets name the classes of the themes.
void EnterThemeClasses();

}  // namespace ui
