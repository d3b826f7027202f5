#pragma once

#include "core/eventmachine/TimedEventRunner.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "features/events/competitions/CompetitionEvent.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}
namespace social {
class IProfile;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class BotCompetitionFactory;
class CompetitionAnalytics;
class CompetitionDifficultyService;
class CompetitionsHistory;
class CompetitionsSettings;
class ICompetitionStatistics;
class ICompetitive;
struct RewardsBundle;

// Makes the competition at the start of its event, gives it the player's points, and records his place at
// the end. The event then waits until he takes the result.
class CompetitionEventRunner final : public core::TimedEventRunner<CompetitionEvent> {
public:
    CompetitionEventRunner(std::shared_ptr<CompetitionEvent> event, ICompetitive& competitive,
                           ICompetitionEventListener& listener, BotCompetitionFactory& factory,
                           CompetitionDifficultyService& difficulty, CompetitionsHistory& history,
                           CompetitionAnalytics& analytics, statistics::IStatisticsManager& statistics,
                           social::IProfile& profile, data::IConfigProvider<CompetitionsSettings>& settings,
                           data::IDatabase& database, core::ITimeProvider& timeProvider);

    void Initialize() override;
    void Update() override;
    void Dispose() override;
    void End() override;
    void Cancel() override;

    // Pays the prize for the player's place and ends the event. Returns null for a place without a prize.
    const RewardsBundle* ClaimReward();

private:
    void Prepare(engine::DateTime now) override;
    void Start(engine::DateTime now) override;
    void Complete(engine::DateTime now) override;
    std::shared_ptr<ICompetition> TryCreateCompetition() const;
    void RecordPlace(const ICompetition& competition);
    void OnPointsChanged(std::int64_t previous, std::int64_t current);
    ICompetitionStatistics& Statistics() const;

    ICompetitive& _competitive;
    ICompetitionEventListener& _listener;
    BotCompetitionFactory& _factory;
    CompetitionDifficultyService& _difficulty;
    CompetitionsHistory& _history;
    CompetitionAnalytics& _analytics;
    statistics::IStatisticsManager& _statistics;
    social::IProfile& _profile;
    data::IConfigProvider<CompetitionsSettings>& _settings;
    data::IDatabase& _database;
    core::ITimeProvider& _timeProvider;
};

}  // namespace events
