/*
 * Runs a battle week from its start to its prize, and records it when it ends. Update passes the
 * current time to the base runner, whose Start, UpdateActive and Complete steps are extended here;
 * the named timer decides when the time is up. Wins and losses are written to the event, which is
 * then marked dirty. End hands a BattleEventResult to the completion service, which updates the
 * statistics, the history and, if one was earned, the trophy.
 */
#include "features/battle/week/BattleEventRunner.h"

#include <cstdint>
#include <utility>

#include "core/time/TimeProvider.h"
#include "core/time/TimerManager.h"
#include "core/time/Timers.h"
#include "engine/base/Numbers.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/trophies/BattleTrophyProvider.h"
#include "features/battle/week/BattleEventListener.h"

namespace battle {
namespace {

constexpr const char* TimerKey = "battle_event_timer";

}  // namespace

void BattleCompletionService::End(const BattleEventResult& result) {
    _statistics.End(result);
    _history.SaveEvent(result);
    if (result.TrophyType != BattleTrophyType::None) _trophies.GrantTrophy();
}

BattleEventRunner::BattleEventRunner(std::shared_ptr<BattleEvent> event, core::ITimeProvider& time,
                                     core::ITimerManager& timers,
                                     data::IConfigProvider<BattleSettings>& settings,
                                     data::IDatabase& database, IBattleStatistics& statistics,
                                     IBattleEventListener& listener, BattleCompletionService& completion)
    : TimedEventRunner(std::move(event)),
      _time(time),
      _timers(timers),
      _settings(settings),
      _storage(database.Get<BattleStorage>()),
      _statistics(statistics),
      _listener(listener),
      _completion(completion) {}

void BattleEventRunner::Win() {
    SetWins(engine::ToInt(std::int64_t{Event().WinsCount} + 1));
}

void BattleEventRunner::Lose() {
    SetLose(engine::ToInt(std::int64_t{Event().LoseCount} + 1));
}

void BattleEventRunner::SetWins(int count) {
    Event().WinsCount = count;
    Event().SetDirty();
}

void BattleEventRunner::SetLose(int count) {
    Event().LoseCount = count;
    Event().SetDirty();
}

void BattleEventRunner::Initialize() {
    // The timer is not among the event's Fields, so a week restored in mid-course needs a new one.
    if (Event().State() == core::EventState::Active) StartTimer();
}

void BattleEventRunner::Update() {
    TimedEventRunner::Update(_time.Now());
}

void BattleEventRunner::Start(engine::DateTime now) {
    Event().SetThresholds(_settings.Get().TrophyThresholds);
    StartTimer();
    TimedEventRunner::Start(now);
    // Comes before the listener, whose report reads StartedEvents from the same statistics.
    _statistics.Start();
    _listener.Started(Event());
    _storage.PreviousWonLevelsCount.SetValue(0);
    _storage.PreviousLostLevelsCount.SetValue(0);
    _storage.BattleStartedMessageShown.SetValue(false);
    _storage.BattleScreenOpened.SetValue(
        false);  // The bottom bar looks at all of these when this one is set.
}

// The timer decides, so the week ends just when the player sees it run out.
void BattleEventRunner::UpdateActive(engine::DateTime now) {
    if (!Event().Timer) StartTimer();
    Event().Timer->IsCompleted() ? Complete(now) : UpdateEvent(now);
}

void BattleEventRunner::Complete(engine::DateTime now) {
    StopTimer();
    TimedEventRunner::Complete(now);
    _listener.Completed(Event());
    // Without a battle there is no prize to claim, so the week closes at once; a single win or
    // loss is enough to keep it until End is called.
    if (Event().WinsCount == 0 && Event().LoseCount == 0) End();
}

void BattleEventRunner::End() {
    // The result is taken from the event before the base class ends it.
    _completion.End(BattleEventResult(Event(), _time.Now()));
    TimedEventRunner::End();
    _listener.RewardClaimed(Event());
}

void BattleEventRunner::Dispose() {
    StopTimer();
    TimedEventRunner::Dispose();
}

void BattleEventRunner::StartTimer() {
    Event().Timer = _timers.PlayTimer(TimerKey, Event().EndTime());
}

// A week without a timer must not stop the named timer, which the next week may be using by now.
void BattleEventRunner::StopTimer() {
    // The exchange clears the timer and tests the old one in a single step, so a second call, such
    // as Dispose after Complete, does nothing.
    if (std::exchange(Event().Timer, nullptr)) _timers.RemoveTimer(TimerKey);
}

}  // namespace battle
