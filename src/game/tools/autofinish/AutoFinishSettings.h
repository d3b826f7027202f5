#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/StringMap.h"
#include "model/Point.h"

namespace game {

// How many cells may be left for the game to offer to fill them: by game mode, else by the size of the level.
class AutoFinishSettings final : public data::BaseDataRemoteConfig {
public:
    // Throws when no number is given, or one that is negative. A name with an x in it must be a size: "9x9".
    void Parse(std::string_view json) override;

    // Returns -1 if the settings give no number.
    int GetEmptyCellsCount(std::string_view gameMode) const;
    int GetEmptyCellsCount(model::Point size) const;
    int GetEmptyCellsCount(int levelSize) const { return GetEmptyCellsCount({levelSize, levelSize}); }

    bool Enabled = false;
    bool EnabledOnTutorialLevel = false;  // in the first level of all, too
    engine::StringMap<int> EmptyCellsByGameMode;
    std::map<std::pair<int, int>, int> EmptyCellsBySizeCount;
};

}  // namespace game
