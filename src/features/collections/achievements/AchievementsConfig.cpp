/*
 * Looks up the view settings of achievements by Id and completes them after loading. Validate
 * rejects inconsistent entries and derives the locked and unlocked icons, which are not among the
 * fields that are read, so it must run before those icons are used.
 */
#include "features/collections/achievements/AchievementsConfig.h"

#include <algorithm>
#include <stdexcept>

namespace achievements {

std::vector<std::string> AchievementsConfig::GetIDs() const {
    std::vector<std::string> ids;
    for (const AchievementViewConfig& config : _achievementConfigs) ids.push_back(config.ID);
    return ids;
}

bool AchievementsConfig::Has(std::string_view id) const {
    return std::ranges::count(_achievementConfigs, id, &AchievementViewConfig::ID) > 0;
}

const AchievementViewConfig& AchievementsConfig::Get(std::string_view id) const {
    const auto found = std::ranges::find(_achievementConfigs, id, &AchievementViewConfig::ID);
    if (found == _achievementConfigs.end()) {
        throw std::out_of_range("AchievementsConfig has no entry for " + std::string(id));
    }
    return *found;
}

void AchievementsConfig::Validate() {
    for (AchievementViewConfig& config : _achievementConfigs) {
        // Get returns the first entry with this ID, so a later duplicate is recognised by its
        // different address.
        if (&Get(config.ID) != &config) throw std::invalid_argument(config.ID + " is there twice");
        const auto frames = _frames.find(config.Frames);
        if (frames == _frames.end() || frames->second.empty()) {
            throw std::invalid_argument(config.ID + " has no frames");
        }
        config.LockedIcon.HasLockedFrame = true;
        config.LockedIcon.Picture = config.LockedPicture;
        // The row is copied before the picture goes in, so several achievements can name the same
        // frames. The check above ensures at least one unlocked icon.
        config.UnlockedIcons = frames->second;
        for (AchievementIcon& icon : config.UnlockedIcons) icon.Picture = config.Picture;
    }
}

}  // namespace achievements
