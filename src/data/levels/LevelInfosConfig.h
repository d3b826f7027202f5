#pragma once

#include <map>

#include "engine/base/Owner.h"
#include "model/ComplexityType.h"

namespace engine {
class Resources;
}

namespace data {

// How many levels of each difficulty come with the game.
class LevelInfosConfig final : public engine::Owner {
public:
    std::map<model::ComplexityType, int> amountLevelsMap;

    static void Fields(auto& f) { f("amountLevelsMap", &LevelInfosConfig::amountLevelsMap); }

    // Counts the levels anew, as a check for level authors. Returns false if a text is no level; the log
    // names it.
    bool Validate(const engine::Resources& resources);
};

}  // namespace data
