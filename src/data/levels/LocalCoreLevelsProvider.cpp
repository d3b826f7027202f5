/*
 * Finds the text of a bundled level by difficulty and index, using the configured counts to keep
 * the index in range.
 */
#include "data/levels/LocalCoreLevelsProvider.h"

#include <fmt/format.h>

#include "data/levels/LevelInfosConfig.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Random.h"
#include "engine/data/Resources.h"

namespace data {

using namespace engine;

CoreLevelData LocalCoreLevelsProvider::Get(model::ComplexityType difficulty, int index) const {
    const int count = GetLevelsCount(difficulty);
    // With 40 levels, index 39 is kept and index 40 is replaced by a random one. The result
    // carries the index drawn, not the one requested.
    if (index >= count) index = Random::Shared().Range(0, count);
    std::optional<std::string> text = Load(difficulty, index);
    // A missing and an empty text look the same to the caller: both give empty data.
    if (!text || text->empty()) return {};
    return {std::move(*text), difficulty, Version, index};
}

std::optional<std::string> LocalCoreLevelsProvider::Load(model::ComplexityType difficulty, int index) const {
    const std::string& name = EnumExtensions<model::ComplexityType>::ToString(difficulty);
    return _resources.Text(fmt::format("Levels/{}/{}", name, index));
}

int LocalCoreLevelsProvider::GetLevelsCount(model::ComplexityType difficulty) const {
    const auto found = _config.amountLevelsMap.find(difficulty);
    // A difficulty that the configuration does not list has no levels.
    return found == _config.amountLevelsMap.end() ? 0 : found->second;
}

}  // namespace data
