#pragma once

#include "engine/render/Sprite.h"
#include "meta/daily/DailyConfig.h"
#include "ui/themes/IThemesManager.h"

namespace daily {

// A medal is grey until it is earned.
inline DailyConfig::Picture MedalOf(int month, bool isEarned, const DailyConfig& config,
                                    const ui::IThemesManager& themes) {
    return isEarned ? config.GetTrophy(month)
                    : themes.GetValue<DailyConfig::Picture>(config.DisableIconTrophy(month));
}

}  // namespace daily
