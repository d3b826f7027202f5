#pragma once

namespace postcards {

// Lets the views name the screens, dialogs and components of the postcards.
void EnterPostcardsViewClasses();

}  // namespace postcards
