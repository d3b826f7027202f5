#pragma once

namespace game {

// The moments of play that can be felt.
enum class GameVibrations { WrongInput, SuccessInput, RightSolution, Note, WaveAnimation };

}  // namespace game
