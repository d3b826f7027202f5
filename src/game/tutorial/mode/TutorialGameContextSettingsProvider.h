#pragma once

#include "game/modes/GameContextSettings.h"

namespace game {

// The recipes of the two lessons.
class TutorialGameContextSettingsProvider final : public IGameContextSettingsProvider {
public:
    std::optional<GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

}  // namespace game
