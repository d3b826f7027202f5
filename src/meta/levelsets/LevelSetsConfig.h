#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Owner.h"

namespace levelsets {

struct LevelSetConfigData {
    std::string ID;
    std::string Title;  // the key of its name

    static void Fields(auto& f) {
        f("ID", &LevelSetConfigData::ID);
        f("Title", &LevelSetConfigData::Title);
    }
};

// The level sets that the game brings: assets/settings/LevelSetsConfig.xml.
class LevelSetsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("LevelSets", &LevelSetsConfig::_levelSets); }

    // None for a set that is not listed.
    const LevelSetConfigData* TryGetFor(std::string_view id) const {
        const auto found = std::ranges::find(_levelSets, id, &LevelSetConfigData::ID);
        return found == _levelSets.end() ? nullptr : &*found;
    }

private:
    std::vector<LevelSetConfigData> _levelSets;
};

}  // namespace levelsets
