#pragma once

#include <functional>
#include <optional>

#include "core/eventmachine/TimedEventRunner.h"
#include "features/events/races/StagedRaceKind.h"
#include "features/events/races/points/PointsRaceFactory.h"

namespace core {
class ITimerManager;
}

namespace races {

class IStagedRaceEventListener;
class StagedRaceEventRunner;

// How a stage went. The screen shows it, pays the reward and confirms, and only then the race goes on.
class StageFinishContext {
public:
    bool EventCompleted = false;
    int Place = 0;
    RaceTrophyType Trophy = RaceTrophyType::None;  // if the race ends now
    std::optional<events::RewardsBundle> Reward;   // absent for a stage that is lost

    // Returns false once the stage is confirmed, or when a cloud save has replaced the race.
    bool IsPending() const;
    // Confirms the result, so that the race goes on. Does nothing unless the result is pending.
    void Confirm() const;

private:
    friend class StagedRaceEventRunner;
    engine::Ref<StagedRaceEventRunner> _runner;
    std::shared_ptr<IPointsRace> _stage;
};

// Starts the stages of a race one after the other, and decides when each of them is over.
class StagedRaceEventRunner final : public core::TimedEventRunner<StagedRaceEvent> {
public:
    StagedRaceEventRunner(std::shared_ptr<StagedRaceEvent> event, const StagedRaceKind& kind,
                          IStagedRaceEventListener& listener, statistics::IStatisticsManager& statistics,
                          core::ITimeProvider& timeProvider, core::ITimerManager& timers,
                          IPointsRaceFactory& raceFactory,
                          data::IConfigProvider<data::DifficultySettings>& difficultySettings)
        : TimedEventRunner(std::move(event)),
          _kind(kind),
          _listener(listener),
          _statistics(statistics),
          _timeProvider(timeProvider),
          _timers(timers),
          _raceFactory(raceFactory),
          _difficultySettings(difficultySettings) {}

    // Returns the trophy for having won the stage of this index.
    static RaceTrophyType GetTrophy(int stageIndex, int stagesCount);

    const StagedRaceKind& Kind() const { return _kind; }
    // Returns nothing while the stage still runs.
    std::optional<StageFinishContext> TryFinishStage();

    void Initialize() override;
    void Update() override;
    void End() override;
    void Dispose() override;

private:
    friend class StageFinishContext;

    void Prepare(engine::DateTime now) override;
    void Start(engine::DateTime now) override;
    void UpdateEvent(engine::DateTime now) override;
    void Complete(engine::DateTime now) override;
    void UpdateCompleted(engine::DateTime now) override;

    void StartStage(int stageIndex);
    void UpdateStage(engine::DateTime now);
    void OnPointsChanged();
    bool IsStageOver() const;
    void CompleteStage();
    void Confirm(const StageFinishContext& context);

    void CreateStageRunner();
    void DropStageRunner();
    void PlayTimer(std::shared_ptr<core::ITimer>& timer, engine::DateTime endTime);
    void StopTimers();

    const StagedRaceKind& _kind;
    IStagedRaceEventListener& _listener;
    statistics::IStatisticsManager& _statistics;
    core::ITimeProvider& _timeProvider;
    core::ITimerManager& _timers;
    IPointsRaceFactory& _raceFactory;
    data::IConfigProvider<data::DifficultySettings>& _difficultySettings;
    engine::Owned<IPointsRaceRunner> _stageRunner;  // while a stage runs
};

}  // namespace races
