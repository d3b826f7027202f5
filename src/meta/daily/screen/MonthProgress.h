#pragma once

#include "engine/render/Sprite.h"
#include "engine/scene/Node.h"
#include "meta/daily/DailyConfig.h"
#include "ui/themes/IThemesManager.h"

// The calendar and the collection of medals show in the same way how far a month has come.
namespace daily {

// A medal is grey until it is earned.
inline DailyConfig::Picture MedalOf(int month, bool isEarned, const DailyConfig& config,
                                    const ui::IThemesManager& themes) {
    return isEarned ? config.GetTrophy(month)
                    : themes.GetValue<DailyConfig::Picture>(config.DisableIconTrophy(month));
}

// `fill` is that of common/ProgressBar.
inline void ShowWonDays(engine::Node& fill, int won, int daysInMonth) {
    fill.SetActive(won > 0);
    fill.SetAnchors({}, {static_cast<float>(won) / static_cast<float>(daysInMonth), 1});
}

}  // namespace daily
