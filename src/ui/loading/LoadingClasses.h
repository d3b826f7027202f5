#pragma once

namespace ui {

// Lets templates and assets name the classes of this folder.
void EnterLoadingClasses();

}  // namespace ui
