#pragma once

#include <optional>

#include "data/levels/CoreLevelData.h"

namespace engine {
class Resources;
}

namespace data {

class LevelInfosConfig;

// The classic levels that come with the game: "Levels/Easy/0" and so on.
class LocalCoreLevelsProvider final {
public:
    static constexpr const char* Version = "6";

    LocalCoreLevelsProvider(const LevelInfosConfig& config, const engine::Resources& resources)
        : _config(config), _resources(resources) {}

    // For an index beyond the last level, a random one is returned.
    CoreLevelData Get(model::ComplexityType difficulty, int index) const;
    std::optional<std::string> Load(model::ComplexityType difficulty, int index) const;
    int GetLevelsCount(model::ComplexityType difficulty) const;

private:
    const LevelInfosConfig& _config;
    const engine::Resources& _resources;
};

}  // namespace data
