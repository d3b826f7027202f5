#pragma once

#include "game/modes/GameContextSettings.h"
#include "model/saving/LevelSerializer.h"

namespace meta {

// The recipe of a level from the history: it was counted as started long ago, is never saved, and is left for
// the history screen.
class LevelsHistoryGameContextSettingsProvider final : public game::IGameContextSettingsProvider {
public:
    std::optional<game::GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

// Keeps the mark of a won level with its result, which so leads back to the history after a restart, too.
class LevelsHistoryLevelSerializer final : public model::ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;
};

}  // namespace meta
