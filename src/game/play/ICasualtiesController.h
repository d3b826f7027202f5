#pragma once

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Sprite;
}

namespace game {

// Something that a player loses by giving up a level: a flawless record, a place in a race.
struct Casualty {
    std::shared_ptr<const engine::Sprite> Icon;
    std::string Key;  // the text key of its description, with {0} and {1} around the words that stand out

    static void Fields(auto& f) {
        f("_icon", &Casualty::Icon);
        f("_key", &Casualty::Key);
    }
};

class ICasualtiesController {
public:
    virtual ~ICasualtiesController() = default;
    // Returns what is at stake right now, the most important first.
    virtual std::vector<Casualty> GetActualCasualtiesSortedByPriority() = 0;
};

}  // namespace game
