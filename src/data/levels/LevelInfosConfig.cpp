#include "data/levels/LevelInfosConfig.h"

#include <fmt/format.h>

#include "data/levels/LocalCoreLevelsProvider.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/data/Resources.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"

namespace data {

using namespace engine;

bool LevelInfosConfig::Validate(const Resources& resources) {
    const LocalCoreLevelsProvider levels(*this, resources);
    for (auto& [difficulty, amount] : amountLevelsMap) {
        const std::string pack = "Levels/" + EnumExtensions<model::ComplexityType>::ToString(difficulty);
        const int count = resources.CountInPack(pack);
        if (count == 0) LogWarning("Not found directory: " + pack);
        for (int i = 0; i < count; ++i) {
            const auto level = model::LevelFactory::FromJson(*levels.Load(difficulty, i), i, difficulty);
            if (level && level->IsValid()) continue;
            LogError(fmt::format("Not valid level info! Index: {}", i));
            return false;
        }
        if (count > 0) amount = count;
    }
    return true;
}

}  // namespace data
