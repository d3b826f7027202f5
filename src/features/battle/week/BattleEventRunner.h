#pragma once

#include <memory>

#include "core/eventmachine/TimedEventRunner.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "features/battle/week/BattleEvent.h"

namespace core {
class ITimeProvider;
class ITimerManager;
}  // namespace core

namespace data {
class IDatabase;
}

namespace battle {

class BattleEventsHistory;
class BattleSettings;
class BattleStorage;
class BattleTrophyProvider;
class IBattleEventListener;
class IBattleStatistics;

// Writes a week that has ended into the statistics, the history and the trophies.
class BattleCompletionService final {
public:
    BattleCompletionService(IBattleStatistics& statistics, BattleEventsHistory& history,
                            BattleTrophyProvider& trophies)
        : _statistics(statistics), _history(history), _trophies(trophies) {}

    void End(const BattleEventResult& result);

private:
    IBattleStatistics& _statistics;
    BattleEventsHistory& _history;
    BattleTrophyProvider& _trophies;
};

// Runs a week of battles. One in which the player has fought stays after its time, until the battle screen
// ends it and pays its prize.
class BattleEventRunner final : public core::TimedEventRunner<BattleEvent> {
public:
    BattleEventRunner(std::shared_ptr<BattleEvent> event, core::ITimeProvider& time,
                      core::ITimerManager& timers, data::IConfigProvider<BattleSettings>& settings,
                      data::IDatabase& database, IBattleStatistics& statistics,
                      IBattleEventListener& listener, BattleCompletionService& completion);

    void Win();
    void Lose();
    void SetWins(int count);
    void SetLose(int count);

    void Initialize() override;
    void Update() override;
    void End() override;
    void Dispose() override;

private:
    void Start(engine::DateTime now) override;
    void UpdateActive(engine::DateTime now) override;
    void Complete(engine::DateTime now) override;
    void StartTimer();
    void StopTimer();

    core::ITimeProvider& _time;
    core::ITimerManager& _timers;
    data::IConfigProvider<BattleSettings>& _settings;
    BattleStorage& _storage;
    IBattleStatistics& _statistics;
    IBattleEventListener& _listener;
    BattleCompletionService& _completion;
};

}  // namespace battle
