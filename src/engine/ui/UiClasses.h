#pragma once

namespace engine {

// Lets templates name the components of the interface layer.
void EnterUiClasses();

}  // namespace engine
