#pragma once

#include "game/modes/GameContextSettings.h"
#include "model/saving/LevelSerializer.h"

namespace levelsets {

// The recipe of a set's level: it is kept and counted with its set, shows the set's name, pays the set's
// points and is left for the set's path.
class LevelSetGameContextSettingsProvider final : public game::IGameContextSettingsProvider {
public:
    std::optional<game::GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

// Saves with a level the set that it belongs to.
class LevelSetsLevelSerializer final : public model::ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;
};

}  // namespace levelsets
