#pragma once

#include <map>

#include "data/settings/LevelsSettings.h"
#include "engine/base/Owner.h"

namespace daily {

class DailySettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    // After this many puzzles at the player's own difficulty the next ones are a step harder.
    int SudokuToIncDifficulty = 0;
};

// The sets of daily levels that can be downloaded. A difficulty without one uses those that come with the
// game.
class DailyLevelsSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;
    // Returns null for a difficulty without a set.
    const data::ComplexityItem* GetSettings(model::ComplexityType difficulty) const;

    data::ComplexityItems ComplexityItems;
};

// How many levels of each pattern come with the game: assets/settings/DailyLevelInfosConfig.xml.
class DailyLevelInfosConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("AmountLevelsMap", &DailyLevelInfosConfig::AmountLevelsMap); }

    std::map<model::ComplexityType, int> AmountLevelsMap;
};

}  // namespace daily
