/*
 * Carries the Ids of new achievements from the config to whoever reads the version info. The
 * provider adds a component with the list, and the free functions read it back. They treat a
 * missing component as no new achievements.
 */
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "core/session/IVersionInfo.h"
#include "features/collections/achievements/AchievementsConfig.h"

namespace achievements {

// The Ids of the achievements that this version of the game brings.
struct NewAchievementsVersionInfo final : core::IVersionInfoComponent {
    std::vector<std::string> NewAchievements;
};

// Looks only for the component and not into its list, which works because the provider never adds
// one with an empty list.
inline bool HasNewAchievements(const core::IVersionInfo& versionInfo) {
    return versionInfo.HasComponent<NewAchievementsVersionInfo>();
}

inline std::vector<std::string> GetNewAchievements(const core::IVersionInfo& versionInfo) {
    const auto* info = versionInfo.GetComponent<NewAchievementsVersionInfo>();
    return info ? info->NewAchievements : std::vector<std::string>();
}

inline bool IsNewAchievement(const core::IVersionInfo& versionInfo, std::string_view id) {
    return std::ranges::count(GetNewAchievements(versionInfo), id) > 0;
}

class NewAchievementsVersionInfoProvider final : public core::IVersionInfoProvider {
public:
    explicit NewAchievementsVersionInfoProvider(const AchievementsConfig& config) : _config(config) {}

    void WriteVersionInfo(core::IVersionInfo& container) override {
        // An empty component would make HasNewAchievements return true.
        if (_config.NewAchievements.empty()) return;
        container.AddComponent(std::make_shared<NewAchievementsVersionInfo>()).NewAchievements =
            _config.NewAchievements;
    }

private:
    // Held by reference, so the config must outlive the provider.
    const AchievementsConfig& _config;
};

}  // namespace achievements
