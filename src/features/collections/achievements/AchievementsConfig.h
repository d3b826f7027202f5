#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Owner.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Classes.h"
#include "ui/localization/LocalizedString.h"

namespace achievements {

// How few players have come as far as a stage.
enum class AchievementStatisticViewType { None, Less10Percentage, Less5Percentage, Less1Percentage };

// The layers of an achievement's picture, which lie on each other at one size. Any of them may be missing.
struct AchievementIcon {
    static void Fields(auto& f) {
        f("Frame", &AchievementIcon::Frame);
        f("Picture", &AchievementIcon::Picture);
        f("Laurel", &AchievementIcon::Laurel);
        f("Crown", &AchievementIcon::Crown);
    }

    bool HasLockedFrame = false;  // its sprite depends on the theme
    std::shared_ptr<const engine::Sprite> Frame;
    std::shared_ptr<const engine::Sprite> Picture;
    std::shared_ptr<const engine::Sprite> Laurel;
    std::shared_ptr<const engine::Sprite> Crown;

    bool operator==(const AchievementIcon&) const = default;
};

// The look and the texts of one achievement.
struct AchievementViewConfig {
    static void Fields(auto& f) {
        f("ID", &AchievementViewConfig::ID);
        f("Picture", &AchievementViewConfig::Picture);
        f("LockedPicture", &AchievementViewConfig::LockedPicture);
        f("Frames", &AchievementViewConfig::Frames);
        f("AnimationMask", &AchievementViewConfig::AnimationMask);
        f("TitleKey", &AchievementViewConfig::TitleKey);
        f("GoalTextKey", &AchievementViewConfig::GoalTextKey);
        f("CongratulationsTextKey", &AchievementViewConfig::CongratulationsTextKey);
        f("AdditionalLocalizationKeys", &AchievementViewConfig::AdditionalLocalizationKeys);
        f("StatisticViewConfig", &AchievementViewConfig::StatisticViewConfig);
    }

    std::string ID;
    std::shared_ptr<const engine::Sprite> Picture;
    std::shared_ptr<const engine::Sprite> LockedPicture;
    std::string Frames;                                   // the name of a row of frames
    std::shared_ptr<const engine::Sprite> AnimationMask;  // with one, it shines when it is completed
    ui::LocalizedString TitleKey;
    ui::LocalizedString GoalTextKey;
    ui::LocalizedString CongratulationsTextKey;
    std::vector<ui::LocalizedString> AdditionalLocalizationKeys;    // what is put into the goal
    std::vector<AchievementStatisticViewType> StatisticViewConfig;  // for each stage

    // These follow from the pictures and the frames.
    AchievementIcon LockedIcon;
    std::vector<AchievementIcon> UnlockedIcons;  // for each stage
};

// The look of an empty slot.
struct NoneAchievementViewConfig {
    static void Fields(auto& f) {
        f("Icon", &NoneAchievementViewConfig::Icon);
        f("TitleKey", &NoneAchievementViewConfig::TitleKey);
    }

    AchievementIcon Icon;
    ui::LocalizedString TitleKey;
};

// How all achievements look and read: assets/settings/AchievementsConfig.xml.
class AchievementsConfig final : public engine::Owner, public engine::IValidated {
public:
    static void Fields(auto& f) {
        f("NewAchievements", &AchievementsConfig::NewAchievements);
        f("NoneAchievement", &AchievementsConfig::NoneAchievement);
        f("_frames", &AchievementsConfig::_frames);
        f("_achievementConfigs", &AchievementsConfig::_achievementConfigs);
    }

    std::vector<std::string> NewAchievements;  // the Ids that this version brings
    NoneAchievementViewConfig NoneAchievement;

    std::vector<std::string> GetIDs() const;
    bool Has(std::string_view id) const;
    // Throws for an Id without an entry.
    const AchievementViewConfig& Get(std::string_view id) const;

    void Validate() override;

private:
    std::map<std::string, std::vector<AchievementIcon>> _frames;
    std::vector<AchievementViewConfig> _achievementConfigs;
};

}  // namespace achievements
