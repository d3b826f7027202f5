#pragma once

#include <string_view>

#include "core/features/IFeatureActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data

namespace events {

class CompetitionsSettings;
class CompetitiveStorage;
class ICompetition;
class ICompetitionStatistics;
class IEventsDifficultyService;
class IRewardsDispatcher;
struct RewardsBundle;

// Opens the competitions as soon as events are open and the device is online.
class CompetitionFeatureActivator final : public core::FeatureActivator<CompetitionFeatureActivator> {
public:
    CompetitionFeatureActivator(ICompetitionStatistics& statistics, data::IInternetManager& internet,
                                core::IReadOnlyEventsContainer& events,
                                data::IConfigProvider<CompetitionsSettings>& settings,
                                data::IDatabase& database);

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    int Priority() const override { return -1; }
    bool IsSequenced() const override { return false; }
    std::vector<engine::TypeKey> Dependencies() const override;
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    ICompetitionStatistics& _statistics;
    data::IInternetManager& _internet;
    core::IReadOnlyEventsContainer& _events;
    data::IConfigProvider<CompetitionsSettings>& _settings;
    CompetitiveStorage& _storage;
};

// Makes events harder after a first place and easier after one without a cup.
class CompetitionDifficultyService final {
public:
    explicit CompetitionDifficultyService(IEventsDifficultyService& difficulty) : _difficulty(difficulty) {}

    void EndCompetition(const ICompetition& competition, std::string_view playerID);

private:
    IEventsDifficultyService& _difficulty;
};

// The prizes of the first three places. They belong to the competition; other places have none.
class IRewardsController {
public:
    virtual ~IRewardsController() = default;

    virtual const RewardsBundle* GetRewardForPlace(const ICompetition& competition, int place) const = 0;
    // Pays the prize and returns it.
    virtual const RewardsBundle* ClaimReward(const ICompetition& competition, int place) = 0;
};

class RewardsController final : public IRewardsController {
public:
    explicit RewardsController(IRewardsDispatcher& dispatcher) : _dispatcher(dispatcher) {}

    const RewardsBundle* GetRewardForPlace(const ICompetition& competition, int place) const override;
    const RewardsBundle* ClaimReward(const ICompetition& competition, int place) override;

private:
    IRewardsDispatcher& _dispatcher;
};

}  // namespace events
