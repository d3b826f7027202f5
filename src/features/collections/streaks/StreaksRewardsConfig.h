#pragma once

#include <memory>
#include <vector>

#include "engine/base/Owner.h"
#include "engine/render/Sprite.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace streaks {

// The picture that a streak of some length earns.
struct StreakRewardConfig {
    static void Fields(auto& f) {
        f("StreakCount", &StreakRewardConfig::StreakCount);
        f("Name", &StreakRewardConfig::Name);
        f("SpriteUnlocked", &StreakRewardConfig::SpriteUnlocked);
        f("SpriteLocked", &StreakRewardConfig::SpriteLocked);
    }

    int StreakCount = 0;
    ui::LocalizedString Name;  // {0} is the count
    std::shared_ptr<const engine::Sprite> SpriteUnlocked;
    ui::ThemePlace SpriteLocked;
};

// The rewards by ascending length, which are also the stages of the achievement:
// assets/settings/StreaksRewardsConfig.xml.
class StreaksRewardsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("StreakDayViewConfig", &StreaksRewardsConfig::StreakDayViewConfig); }

    std::vector<StreakRewardConfig> StreakDayViewConfig;
};

}  // namespace streaks
