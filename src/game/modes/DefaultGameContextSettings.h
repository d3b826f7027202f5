#pragma once

#include "game/modes/GameContextSettings.h"

namespace game {

// The recipe of the classic game, for all levels that no other mode knows.
class DefaultGameContextSettingsProvider final : public IGameContextSettingsProvider {
public:
    std::optional<GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

}  // namespace game
