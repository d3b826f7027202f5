#pragma once

namespace engine {

class FrameLoop;

// Moves work from the frames in which screens first open to the workers. A game that somebody watches does
// this at its start; a hidden one would only pay for it.
void PrepareSmoothFrames(FrameLoop& frames);

}  // namespace engine
