#pragma once

namespace achievements {

// Lets templates name the parts of which the views of achievements are made.
void EnterViewClasses();

}  // namespace achievements
