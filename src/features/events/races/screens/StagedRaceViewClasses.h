#pragma once

namespace races {

// Lets views and assets name the classes of this folder.
void EnterStagedRaceViewClasses();

}  // namespace races
