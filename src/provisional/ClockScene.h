#pragma once

namespace provisional {

// An empty scene with the running clock, until the game has a first screen.
void OpenClockScene();

}  // namespace provisional
