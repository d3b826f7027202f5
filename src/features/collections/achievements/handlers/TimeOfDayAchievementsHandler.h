#pragma once

#include "features/collections/achievements/StagedAchievementHandler.h"

namespace statistics {
class IStatisticsManager;
}

namespace achievements {

// Counts the wins in the morning and those late in the evening. No statistics know these counts, so the
// achievements keep them in their own progress.
class TimeOfDayAchievementsHandler final : public IAchievementsHandler, public engine::Owner {
public:
    static constexpr const char* LarkId = "sudoku_lark";
    static constexpr const char* OwlId = "sudoku_owl";

    TimeOfDayAchievementsHandler(statistics::IStatisticsManager& statistics,
                                 const core::ITimeProvider& timeProvider)
        : _statistics(statistics), _timeProvider(timeProvider) {}

    void Init(IAchievementsManager& manager) override;
    std::vector<AchievementPtr> GetAchievements() const override;
    void Dispose() override;

private:
    struct Hours {
        int first;
        int last;
        StagedAchievementHandler staged;
    };

    StagedAchievementHandler CreateStaged(IAchievementsManager& manager, const char* id) const;
    bool AreAllCompleted() const;
    void OnLevelCompleted();

    statistics::IStatisticsManager& _statistics;
    const core::ITimeProvider& _timeProvider;
    std::vector<Hours> _hours;
};

}  // namespace achievements
