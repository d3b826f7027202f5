#pragma once

#include <string>

namespace game {

// A feature in which a player who gives up a level can lose something.
class ICasualtyStateProvider {
public:
    virtual ~ICasualtyStateProvider() = default;
    // Returns the type of what is at stake now, as `CasualtiesConfig` lists it, or an empty text if nothing
    // is.
    virtual std::string GetCasualtyState() = 0;
};

}  // namespace game
