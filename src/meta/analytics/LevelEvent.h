#pragma once

#include "game/play/ILevelEvent.h"
#include "services/analytics/AnalyticEvent.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class DifficultySettings;
template <class T>
class IConfigProvider;
}  // namespace data
namespace levelsets {
class ILevelSetsManager;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

// Each moment is reported twice: in nested groups for the analysis of the app, and as a flat record of our
// own. Tutorial levels have only the latter.
class LevelEvent final : public analytics::AnalyticEvent, public game::ILevelEvent {
public:
    LevelEvent(analytics::IAnalyticsManager& analyticsManager, core::IReadOnlyEventsContainer& eventMachine,
               data::IConfigProvider<data::DifficultySettings>& difficultySettings,
               levelsets::ILevelSetsManager& levelSetsManager,
               statistics::IStatisticsManager& statisticsManager)
        : AnalyticEvent(analyticsManager),
          _eventMachine(eventMachine),
          _difficultySettings(difficultySettings),
          _levelSetsManager(levelSetsManager),
          _statisticsManager(statisticsManager) {}

    void Start(const model::LevelInfo& level, const game::Booster* booster) override;
    void Reopen(const model::LevelInfo& level, const game::Booster* booster) override;
    void Restart(const model::LevelInfo& level, const game::Booster* booster) override;
    void StartBI(const model::LevelInfo& level, const game::Booster* booster) override;
    void NewGame(const model::LevelInfo& level, const game::Booster* booster) override;
    void Win(const model::LevelInfo& level, const game::Booster* booster) override;
    void Lose(const model::LevelInfo& level) override;
    void PartCompleted(const model::LevelInfo& level, int part) override;
    // Reports any action of the level, in nested groups only.
    void Send(const model::LevelInfo& level, const char* action) { Report(CreateData(level, action)); }

private:
    void Open(const model::LevelInfo& level, const game::Booster* booster, const char* action);
    // Returns the event's data, with the group that holds the action's parameters still open.
    analytics::EventData CreateData(const model::LevelInfo& level, const char* action) const;
    analytics::EventData CreateBIData(const char* name, const model::LevelInfo& level,
                                      int rewardPoints) const;
    void ReportCompleted(const model::LevelInfo& level, int rewardPoints, const char* result) const;
    std::int64_t LevelNumber(const model::LevelInfo& level) const;
    int RewardPoints(const model::LevelInfo& level, const game::Booster* booster) const;
    std::string ActiveEvent() const;

    core::IReadOnlyEventsContainer& _eventMachine;
    data::IConfigProvider<data::DifficultySettings>& _difficultySettings;
    levelsets::ILevelSetsManager& _levelSetsManager;
    statistics::IStatisticsManager& _statisticsManager;
};

}  // namespace meta
