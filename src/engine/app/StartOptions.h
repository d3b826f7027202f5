#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// What the command line says.
struct StartOptions {
    std::string root;  // the run folder; empty for the usual one
    std::string link;  // the address that opened the game, if one did
    int width = 540;
    int height = 960;
    bool isHidden = false;            // no window: pictures are drawn only when somebody asks for one
    std::vector<std::string> others;  // for the game itself, such as --gallery

    bool Has(std::string_view option) const;
    // Returns the value that follows an option in `others`, such as "answers.json" for --answers, or an empty
    // text if there is none.
    std::string ValueOf(std::string_view option) const;
    // Throws `std::invalid_argument` with a sentence for the player.
    static StartOptions Parse(const std::vector<std::string>& arguments);
};

}  // namespace engine
