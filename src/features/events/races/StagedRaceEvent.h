#pragma once

#include "core/eventmachine/TimedEvent.h"
#include "features/events/races/points/PointsRace.h"

namespace core {
class ITimer;
}

namespace races {

// The numbers are stored.
enum class RaceTrophyType { None, Bronze, Silver, Gold };

// A row of races against bots, the stages. A stage that is won pays a prize and leads to the next; one that
// is lost begins again. The further the player has come in the end, the better the trophy.
class StagedRaceEvent : public core::TimedEvent, public core::ITutorialEvent {
public:
    static void Fields(auto& f) {
        f("StagesCount", &StagedRaceEvent::StagesCount);
        f("CurrentStageIndex", &StagedRaceEvent::CurrentStageIndex);
        f("TotalEarnedPoints", &StagedRaceEvent::TotalEarnedPoints);
        f("TargetPoints", &StagedRaceEvent::TargetPoints);
        f("CurrentStage", &StagedRaceEvent::CurrentStage);
        TimedEvent::Fields(f);
    }

    using TimedEvent::TimedEvent;

    void StartStage(std::shared_ptr<IPointsRace> stage, int stageIndex, std::int64_t targetPoints);
    void CompleteStage();

    bool IsStageCompleted() const { return CurrentStage && CurrentStage->IsCompleted(); }
    bool IsLastStage() const { return CurrentStageIndex >= StagesCount - 1; }
    // Returns true if the stage is over and the player has reached its target.
    bool IsPlayerFinished() const;
    // Places count from 1. These return -1 when there is none.
    int GetPlayerFinishPlace() const { return IsPlayerFinished() ? GetCurrentPlayerPlace() : -1; }
    int GetCurrentPlayerPlace() const;

    int StagesCount = 0;
    int CurrentStageIndex = -1;
    std::int64_t TotalEarnedPoints = 0;  // of all finished stages, also beyond their targets
    std::int64_t TargetPoints = 0;
    // A finished stage stays until the player has seen how it went.
    std::shared_ptr<IPointsRace> CurrentStage;

    engine::Event<> Completed;  // raised when the time is up or the last stage is won

    // The countdowns to the start and to the end, while they run. They are not stored.
    std::shared_ptr<core::ITimer> StartTimer;
    std::shared_ptr<core::ITimer> Timer;

private:
    void OnCompleted() override;
};

class ClimbRace final : public StagedRaceEvent {
public:
    static constexpr const char* EventName = "climb_race";
    ClimbRace(engine::DateTime start, engine::DateTime end) : StagedRaceEvent(EventName, start, end) {}
};

class DiveRace final : public StagedRaceEvent {
public:
    static constexpr const char* EventName = "dive_race";
    DiveRace(engine::DateTime start, engine::DateTime end) : StagedRaceEvent(EventName, start, end) {}
};

}  // namespace races
