#pragma once

#include <string>
#include <vector>

namespace meta {

// Something that a player loses who gives up a level: a flawless record, a place in a race.
struct Casualty {
    std::string Icon;
    std::string Key;  // of its description
};

class ICasualtiesController {
public:
    virtual ~ICasualtiesController() = default;
    virtual std::vector<Casualty> GetActualCasualtiesSortedByPriority() = 0;
};

}  // namespace meta
