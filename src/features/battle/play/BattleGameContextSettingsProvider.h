#pragma once

#include <optional>

#include "game/modes/GameContextSettings.h"

namespace battle {

// The recipe of a battle: a level without pause and restart, which the two sides decide.
class BattleGameContextSettingsProvider final : public game::IGameContextSettingsProvider {
public:
    std::optional<game::GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

}  // namespace battle
