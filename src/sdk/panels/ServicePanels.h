#pragma once

#include <string>
#include <vector>

#include "engine/async/Completion.h"

namespace sdk {

// What an outside service shows over the game: a consent form, a choice of accounts, a request for a review.
class IServicePanels {
public:
    virtual ~IServicePanels() = default;
    // The result is the number of the button that the player pressed, counted from 0.
    virtual engine::Completion<int> Choose(std::string title, std::vector<std::string> buttons) = 0;
};

}  // namespace sdk
