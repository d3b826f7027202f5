#pragma once

#include <optional>
#include <string>

#include "engine/base/DateTime.h"

namespace robot {

class Robot;

// What the player takes in at one look.
struct Sight {
    struct Board {
        std::string mode;  // "classic", "history", "daily", "battle", or the id of a level set
        std::string difficulty;
        std::string id;  // distinguishes this puzzle from all others
        bool hasOpenCellInGrid = false;
        std::optional<bool> isWon;  // empty while the puzzle is in play
    };

    static Sight Of(Robot& robot);

    const std::string& Activity() const { return dialog.empty() ? screen : dialog; }
    bool ShowsSameAs(const Sight& other) const { return screen == other.screen && dialog == other.dialog; }

    engine::DateTime now;
    std::string screen;  // the class names of the screen and the dialog
    std::string dialog;
    int openDialogs = 0;
    bool isBusy = false;  // the game takes no touches
    bool isOffline = false;
    std::optional<Board> board;
};

}  // namespace robot
