#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/base/DateTime.h"

namespace robot {
class Robot;
}

namespace robot::year {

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

    bool ShowsSameAs(const Sight& other) const { return screen == other.screen && dialog == other.dialog; }

    engine::DateTime now;
    std::string screen;  // the class names of the screen and the dialog
    std::string dialog;
    int openDialogs = 0;
    bool isBusy = false;  // the game takes no touches
    bool isOffline = false;
    std::optional<Board> board;
};

// Hints, lives and all-notes, under these three names.
using Items = std::map<std::string, int>;
inline constexpr const char* Hints = "hints";
inline constexpr const char* Lives = "lives";
inline constexpr const char* AllNotes = "all-notes";

// Reads the prize that the open dialog shows.
Items ReadPrize(Robot& robot);
// Reads the digits of an element's text as one number, so "+1,200" is 1200.
int ReadCount(Robot& robot, const std::string& element);

}  // namespace robot::year
