#pragma once

#include <string>

namespace app {
class Game;
}

namespace robot {

class Stage;

// Returns a line for each flaw in the texts now on screen: a text that is missing, overflows its box or the
// button or card behind it, is broken within a word or overlaps another text. Texts behind a dialog are not
// checked.
std::string Proofread(const Stage& stage, app::Game& game);

}  // namespace robot
