/*
 * Takes a race from its preparation to its end and runs its stages one at a time. UpdateEvent
 * passes the time to the runner of the current stage; when points change, OnPointsChanged checks
 * the result and CompleteStage closes the stage. The race then waits without a stage runner until
 * a StageFinishContext from TryFinishStage is confirmed. Confirm starts the next stage after a
 * win, repeats the same one after a loss, or ends the race.
 */
#include "features/events/races/StagedRaceEventRunner.h"

#include "core/time/TimerManager.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/async/FrameLoop.h"
#include "features/events/races/StagedRaceEventListener.h"

namespace races {

using core::EventState;
using engine::DateTime;

// Compares the stage by identity. When the race goes on, Confirm puts a new stage object into it,
// so an older context no longer matches and a second confirmation has no effect.
bool StageFinishContext::IsPending() const {
    return _runner && !_runner->IsFinished() && _runner->Event().CurrentStage == _stage;
}

void StageFinishContext::Confirm() const {
    if (IsPending()) _runner->Confirm(*this);
}

// With three stages, index 0 gives Bronze, 1 gives Silver and 2 gives Gold. A race of a single
// stage still gives Bronze, since index 0 is checked first.
RaceTrophyType StagedRaceEventRunner::GetTrophy(int stageIndex, int stagesCount) {
    if (stageIndex < 0) return RaceTrophyType::None;
    if (stageIndex == 0) return RaceTrophyType::Bronze;
    return stageIndex >= stagesCount - 1 ? RaceTrophyType::Gold : RaceTrophyType::Silver;
}

void StagedRaceEventRunner::Initialize() {
    StagedRaceEvent& race = Event();
    if (race.State() == EventState::Preparation) PlayTimer(race.StartTimer, race.StartTime());
    if (race.State() == EventState::Active) PlayTimer(race.Timer, race.EndTime());
    if (race.State() == EventState::Completed) CompleteStage();
}

void StagedRaceEventRunner::Update() {
    TimedEventRunner::Update(_timeProvider.Now());
}

void StagedRaceEventRunner::Prepare(DateTime now) {
    PlayTimer(Event().StartTimer, Event().StartTime());
    TimedEventRunner::Prepare(now);
    _listener.Prepared(Event());
}

void StagedRaceEventRunner::Start(DateTime now) {
    StagedRaceEvent& race = Event();
    // StagedRaceEventSource compares later windows with this date, to refuse the one that this
    // race takes up.
    _kind.Storage().LastEventTime.SetValue(race.EndTime());
    _kind.Storage().IsOpened.SetValue(false);
    PlayTimer(race.Timer, race.EndTime());
    // StartStage does nothing for an index at or beyond StagesCount, so the count must be set
    // before the first stage starts.
    race.StagesCount = _kind.Settings().TotalStages();
    TimedEventRunner::Start(now);
    StartStage(race.CurrentStageIndex + 1);
    _listener.Started(race);
}

void StagedRaceEventRunner::UpdateEvent(DateTime now) {
    const StagedRaceEvent& race = Event();
    // Without a runner, a stage may also be finished and waiting for its confirmation.
    // CurrentStage is still set then, so no new stage starts here.
    if (!_stageRunner) {
        if (race.CurrentStageIndex >= race.StagesCount) return Complete(now);
        if (!race.CurrentStage) StartStage(race.CurrentStageIndex + 1);
    }
    UpdateStage(now);
}

void StagedRaceEventRunner::Complete(DateTime now) {
    // While the player was away, his rivals went on until the end of the race.
    UpdateStage(std::min(now, Event().EndTime()));
    CompleteStage();
    // The date may have jumped since the last tick, and the views that show the time would keep the old one.
    if (Event().Timer) Event().Timer->UpdateTimer(now);
    StopTimers();
    TimedEventRunner::Complete(now);
}

// A race without a stage has no result to show, and would keep all later ones out.
void StagedRaceEventRunner::UpdateCompleted(DateTime) {
    if (!Event().CurrentStage) End();
}

void StagedRaceEventRunner::End() {
    _kind.Storage().RosterCache.DeleteValue();
    TimedEventRunner::End();
    _listener.Ended(Event());
}

void StagedRaceEventRunner::Dispose() {
    StopTimers();
    DropStageRunner();
    TimedEventRunner::Dispose();
}

void StagedRaceEventRunner::StartStage(int stageIndex) {
    if (stageIndex >= Event().StagesCount) return;
    const PointsRaceStageSettings& settings = _kind.Settings().GetStage(stageIndex);
    const std::shared_ptr<IPointsRace> stage = _raceFactory.Create(settings);

    const auto favorite = _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty();
    // Twelve target levels at 30 points each give 360. The product is formed in 64 bits, so that
    // it does not overflow an int.
    const std::int64_t target =
        std::int64_t{settings.TargetLevels} * _difficultySettings.Get().GetPointsPerDifficulty(favorite);
    // BotPointsSource looks this rule up to stop the bots at the target.
    stage->Rules().AddRule(MaxPointsRule{target});
    Event().StartStage(stage, stageIndex, target);

    _kind.Storage().IsStageStartedShown.SetValue(false);
    _kind.Storage().RosterCache.DeleteValue();
    CreateStageRunner();
}

// A stage that was loaded has no runner yet.
void StagedRaceEventRunner::UpdateStage(DateTime now) {
    if (!_stageRunner && Event().CurrentStage && !Event().IsStageCompleted()) CreateStageRunner();
    if (_stageRunner) _stageRunner->Update(now);
}

void StagedRaceEventRunner::OnPointsChanged() {
    Event().SetDirty();
    if (IsStageOver()) CompleteStage();
}

// A stage is over when the player is at the target, or when no place with a prize is left.
bool StagedRaceEventRunner::IsStageOver() const {
    const StagedRaceEvent& race = Event();
    if (!race.CurrentStage) return false;
    const auto hasArrived = [&](const auto& racer) { return racer->EarnedPoints() >= race.TargetPoints; };
    IPointsRace& stage = *race.CurrentStage;
    // The player's own arrival is enough. Otherwise, with three rewarded places, the third racer
    // at the target ends the stage.
    return hasArrived(&stage.Player()) ||
           std::ranges::count_if(stage.Racers(), hasArrived) >= stage.Rules().Rewards().RewardedPlaces();
}

void StagedRaceEventRunner::CompleteStage() {
    StagedRaceEvent& race = Event();
    if (!race.CurrentStage || race.IsStageCompleted()) return DropStageRunner();

    // Closing the stage comes first: Complete, called at the end, reaches this method again, and
    // the check above then keeps the points from being counted twice.
    race.CompleteStage();
    const std::int64_t earned = race.CurrentStage->Player().TotalEarnedPoints();
    race.TotalEarnedPoints += earned;
    const int place = race.GetPlayerFinishPlace();
    const bool isWon = race.CurrentStage->Rules().Rewards().IsRewarded(place);
    isWon ? _listener.StageCompleted(race, race.CurrentStageIndex, place, earned)
          : _listener.StageFailed(race, race.CurrentStageIndex);
    DropStageRunner();
    if (isWon && race.IsLastStage()) Complete(_timeProvider.Now());
}

std::optional<StageFinishContext> StagedRaceEventRunner::TryFinishStage() {
    const StagedRaceEvent& race = Event();
    if (!race.IsStageCompleted()) return std::nullopt;

    StageFinishContext context;
    context.Place = race.GetCurrentPlayerPlace();
    const auto* reward = race.CurrentStage->Rules().Rewards().GetRewards(race.GetPlayerFinishPlace());
    if (reward) context.Reward = *reward;
    // A lost stage earns the trophy of the one before it: losing index 2 of three stages gives
    // Silver, and losing index 0 gives None.
    context.Trophy = GetTrophy(race.CurrentStageIndex - (reward ? 0 : 1), race.StagesCount);
    context.EventCompleted = race.State() == EventState::Completed || (reward && race.IsLastStage());
    context._runner = this;
    context._stage = race.CurrentStage;
    return context;
}

void StagedRaceEventRunner::Confirm(const StageFinishContext& context) {
    const StagedRaceEvent& race = Event();
    if (context.Reward) _listener.RewardClaimed(race, context.Place);
    // The state is checked again because the race may have run out of time since the context was
    // made. No further stage starts then.
    if (!context.EventCompleted && race.State() != EventState::Completed) {
        return StartStage(race.CurrentStageIndex + (context.Reward ? 1 : 0));
    }
    _listener.Completed(race, race.CurrentStageIndex, context.Place, race.TotalEarnedPoints, context.Trophy);
    End();
}

void StagedRaceEventRunner::CreateStageRunner() {
    _stageRunner = _raceFactory.CreateRunner(Event().CurrentStage);
    Event().CurrentStage->PointsChanged.Subscribe(this, &StagedRaceEventRunner::OnPointsChanged);
    _stageRunner->Init();
}

// A stage mostly ends inside a call of its own runner, whose memory therefore stays until the frame is over.
void StagedRaceEventRunner::DropStageRunner() {
    if (!_stageRunner) return;
    // The member is emptied first, so that a nested call during Dispose returns at once.
    const std::shared_ptr<IPointsRaceRunner> dropped = std::move(_stageRunner);
    dropped->Dispose();
    dropped->EndLifetime();
    engine::FrameLoop::Current().DeleteAtEndOfFrame(dropped);
}

void StagedRaceEventRunner::PlayTimer(std::shared_ptr<core::ITimer>& timer, DateTime endTime) {
    // This must precede the assignment, because timer refers to one of the two fields that
    // StopTimers sets to null. It also leaves at most one timer running.
    StopTimers();
    timer = std::make_shared<core::ManualTimer>(endTime);
    _timers.PlayTimer(timer);
}

void StagedRaceEventRunner::StopTimers() {
    _timers.RemoveTimer(std::exchange(Event().StartTimer, nullptr));
    _timers.RemoveTimer(std::exchange(Event().Timer, nullptr));
}

}  // namespace races
