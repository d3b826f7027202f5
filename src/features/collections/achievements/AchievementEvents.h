#pragma once

#include <string>
#include <vector>

#include "features/collections/achievements/Achievement.h"
#include "services/analytics/EventWithLevels.h"

namespace achievements {

// Returns the Id with the number of the stages earned, "collector_3", and "none" for no achievement.
std::string GetAnalyticId(const Achievement* achievement);

// Reports that the player has earned a stage.
class AchievementsCollectEvent final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;
    void Send(const Achievement& achievement) const;
};

// Reports how many stages the player has earned in all.
class AchievementsEarnedUserProperty final : public analytics::AnalyticEvent {
public:
    explicit AchievementsEarnedUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(int completedCount) const;
};

// Reports what the player shows on his profile; an empty slot is a null pointer.
class AchievementsShowcaseUserProperty final : public analytics::AnalyticEvent {
public:
    explicit AchievementsShowcaseUserProperty(analytics::IAnalyticsManager& manager)
        : AnalyticEvent(manager) {}
    void Send(const std::vector<AchievementPtr>& showcase) const;
};

// Reports that the player has filled or emptied a slot of his showcase.
class ChooseAchievementEvent final : public analytics::AnalyticEvent {
public:
    explicit ChooseAchievementEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(const Achievement* achievement) const;
};

// Reports that the player was told that there are new achievements.
class NewAchievementsEvent final : public analytics::AnalyticEvent {
public:
    explicit NewAchievementsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send() const;
};

// Reports how the player left the explanation of the showcase.
class TutorialAchievementsEvent final : public analytics::AnalyticEvent {
public:
    static constexpr const char* Name = "tutorial_achievements";

    explicit TutorialAchievementsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Skip() const { Send("skip"); }
    void ClickAchievement() const { Send("click_achievement"); }

private:
    void Send(const char* action) const;
};

}  // namespace achievements
