#pragma once

#include "game/modes/GameContextSettings.h"

namespace daily {

// The recipe of a daily puzzle: it is kept under its day, shows its date and is left for the calendar.
class DailyGameContextSettingsProvider final : public game::IGameContextSettingsProvider {
public:
    std::optional<game::GameContextSettings> TryGetFor(const model::LevelInfo& level) override;
};

}  // namespace daily
