#include "features/events/races/StagedRaceEvent.h"

#include "features/events/races/points/PointsRaceRoster.h"

namespace races {

// The prize of the stage before is paid in this frame, so the new stage must reach the disk with it.
void StagedRaceEvent::StartStage(std::shared_ptr<IPointsRace> stage, int stageIndex,
                                 std::int64_t targetPoints) {
    CurrentStage = std::move(stage);
    CurrentStageIndex = stageIndex;
    TargetPoints = targetPoints;
    SetDirty();
}

void StagedRaceEvent::CompleteStage() {
    if (!CurrentStage) return;
    CurrentStage->Complete();
    SetDirty();
}

void StagedRaceEvent::OnCompleted() {
    CompleteStage();
    Completed.RaiseAll();
}

bool StagedRaceEvent::IsPlayerFinished() const {
    return IsStageCompleted() && CurrentStage->Player().EarnedPoints() >= TargetPoints;
}

int StagedRaceEvent::GetCurrentPlayerPlace() const {
    if (!CurrentStage) return -1;
    return PointsRaceRoster(CurrentStage->Racers(), CurrentStage->Player()).Roster.at(0).Place;
}

}  // namespace races
