#pragma once

#include <string>

namespace app {
class Game;
}

namespace robot {

class Stage;

// What is wrong with the texts that a player reads now, a line for each: a text that is missing, that leaves
// its room or the button or card it stands on, that is broken within a word or runs into another one. What
// lies below a dialog is not read.
std::string Proofread(const Stage& stage, app::Game& game);

}  // namespace robot
