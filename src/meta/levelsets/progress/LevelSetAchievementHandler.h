#pragma once

#include <map>
#include <optional>

#include "engine/container/Container.h"
#include "features/collections/achievements/AchievementsTextBuilder.h"
#include "features/collections/achievements/StagedAchievementHandler.h"

namespace achievements {
class AchievementsAnalytics;
}

namespace levelsets {

class ILevelSet;
class ILevelSetsManager;
class LevelSetsConfig;

// Moves the achievement of each set on with its wins. A new stage brings no toast: the set's screen shows it.
class LevelSetAchievementHandler final : public achievements::IAchievementsHandler, public engine::Owner {
public:
    LevelSetAchievementHandler(ILevelSetsManager& sets, const core::ITimeProvider& time,
                               const engine::Lazy<achievements::AchievementsAnalytics>& analytics,
                               const LevelSetsConfig& config)
        : _sets(sets), _time(time), _analytics(analytics), _config(config) {}

    void Init(achievements::IAchievementsManager& manager) override;
    std::vector<achievements::AchievementPtr> GetAchievements() const override;
    void Dispose() override;

private:
    void OnLevelCompleted(const std::string& id);

    ILevelSetsManager& _sets;
    const core::ITimeProvider& _time;
    engine::Lazy<achievements::AchievementsAnalytics> _analytics;
    const LevelSetsConfig& _config;
    std::map<std::string, achievements::StagedAchievementHandler> _handlers;  // by the id of the set
};

// Puts the next threshold and the name of the set into the goal.
class LevelSetAchievementTextBuilder final : public achievements::IAchievementsTextBuilderHandler {
public:
    explicit LevelSetAchievementTextBuilder(const LevelSetsConfig& config) : _config(config) {}

    std::string Handle(const achievements::Achievement& achievement,
                       const achievements::AchievementViewConfig& config,
                       const ui::ILocalization& localization) const override;

private:
    const LevelSetsConfig& _config;
};

}  // namespace levelsets
