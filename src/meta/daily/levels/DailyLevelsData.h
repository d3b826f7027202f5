#pragma once

#include <memory>
#include <optional>

#include "meta/daily/levels/DailyLevelsKeys.h"
#include "meta/daily/levels/DailyLevelsSettings.h"

namespace core {
class IRandomManager;
}
namespace data {
class IStorage;
class LivesSettings;
}  // namespace data
namespace engine {
class Resources;
}
namespace model {
class LevelInfo;
}

namespace daily {

class DailyLevelsLoader;

// Deals the levels of a difficulty and pattern: a downloaded one when it is on the device, else one that
// comes with the game.
class DailyLevelsData final {
public:
    DailyLevelsData(core::IRandomManager& random, data::IConfigProvider<DailyLevelsSettings>& settings,
                    data::IConfigProvider<data::LivesSettings>& lives, data::IStorage& storage,
                    const DailyLevelInfosConfig& config, DailyLevelsLoader& loader,
                    const engine::Resources& resources);

    // Returns null when neither source has a level.
    std::shared_ptr<model::LevelInfo> GetLevelInfo(model::ComplexityType difficulty,
                                                   model::PatternType pattern, std::int64_t day);
    // A group is dealt in its order. After that its levels come at random, but never twice in a row.
    int GetRandomIndex(int taken, int lastIndex, int amountLevels);

private:
    enum class Source { Downloaded, BuiltIn };

    std::shared_ptr<model::LevelInfo> Take(const LevelsGroup& group, int amountLevels, Source source);
    std::optional<std::string> LoadLevel(const LevelsGroup& group, int index, Source source) const;

    core::IRandomManager& _random;
    data::IConfigProvider<DailyLevelsSettings>& _settings;
    data::IConfigProvider<data::LivesSettings>& _lives;
    data::IStorage& _storage;
    const DailyLevelInfosConfig& _config;
    DailyLevelsLoader& _loader;
    const engine::Resources& _resources;
};

}  // namespace daily
