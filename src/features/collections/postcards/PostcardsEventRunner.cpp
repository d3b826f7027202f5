/*
 * Runs one postcards event from its preparation to its claim. The start timer leads to Start,
 * which computes the tiles and subscribes to the player's points; each change is then added to the
 * event until the picture is full or the event timer runs out. Both ways meet in Complete, which
 * adjusts the difficulty and drops the timer and the subscription. ClaimReward later tells the
 * listener and ends the event. The two timers are known to the timer manager by fixed keys, so
 * they are removed by key.
 */
#include "features/collections/postcards/PostcardsEventRunner.h"

#include <numeric>

#include "core/time/TimeProvider.h"
#include "core/time/TimerManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Numbers.h"
#include "features/collections/postcards/PostcardsEventListener.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "features/events/difficulty/IEventsDifficultyService.h"

namespace postcards {

using core::EventState;
using engine::DateTime;

namespace {

// Rounds down to a whole step, with negative input raised to 0 first: 47.9 / 5 is 9.58, cut to 9,
// which gives 45.
std::int64_t RoundToPointsStep(float points) {
    constexpr int Step = PostcardsEventRunner::PointsStep;
    return engine::Truncate(std::max(points, 0.0F) / Step) * Step;
}

}  // namespace

// Rounding happens twice, for the whole and for each share, so the tiles may add up to less than
// the whole. 110 points at modifier 1 with four shares of 25 percent give 27.5 each, rounded to
// 25, so 100 in all.
TilePoints SplitIntoTiles(const PostcardsSettings& settings, float modifier) {
    const auto whole =
        static_cast<float>(RoundToPointsStep(static_cast<float>(settings.DefaultPoints) * modifier));
    TilePoints tiles;
    for (const int percent : settings.TilesPercents)
        tiles.push_back(RoundToPointsStep(whole * (static_cast<float>(percent) / 100)));
    return tiles;
}

PostcardsEventRunner::PostcardsEventRunner(std::shared_ptr<PostcardsEvent> event, PostcardsLoader& loader,
                                           IPostcardsEventListener& listener,
                                           events::IEventsDifficultyService& difficulty,
                                           core::ITimerManager& timers, core::ITimeProvider& timeProvider,
                                           data::IConfigProvider<PostcardsSettings>& settings,
                                           data::IDatabase& database)
    : TimedEventRunner(std::move(event)),
      _loader(loader),
      _listener(listener),
      _difficulty(difficulty),
      _timers(timers),
      _timeProvider(timeProvider),
      _settings(settings),
      _statistics(database.Get<statistics::StatisticsStorage>()) {}

// Picks up an event that is already in preparation or active. Its timers are not among the stored
// fields and the subscription belongs to this runner, so both are set up again, without repeating
// the listener's Prepared or Started.
void PostcardsEventRunner::Initialize() {
    if (Event().State() == EventState::Preparation) OnPrepared();
    if (Event().State() != EventState::Active) return;
    OnStarted();
    // If the restored points already fill the picture, the event completes now instead of waiting
    // for the next change of points.
    CompleteIfWon();
}

void PostcardsEventRunner::Update() {
    TimedEventRunner::Update(_timeProvider.Now());
}

void PostcardsEventRunner::Prepare(DateTime now) {
    TimedEventRunner::Prepare(now);
    OnPrepared();
    _listener.Prepared(Event());
}

void PostcardsEventRunner::OnPrepared() {
    Event().StartTimer = _timers.PlayTimer(StartTimerKey, Event().StartTime());
}

void PostcardsEventRunner::UpdatePreparation(DateTime now) {
    // The whole window may have passed during the preparation. This is tested first, since the
    // start timer could be completed as well and would start an event that is already over.
    if (now >= Event().EndTime()) return Cancel();
    if (Event().StartTimer->IsCompleted()) Start(now);
}

void PostcardsEventRunner::Start(DateTime now) {
    TimedEventRunner::Start(now);
    // The data must be set before OnStarted subscribes. With PointsToCollect still at 0, Won()
    // would be true on the first change of points.
    InitEventData();
    OnStarted();
    _listener.Started(Event());
}

void PostcardsEventRunner::InitEventData() {
    TilePoints tiles = SplitIntoTiles(_settings.Get(), _difficulty.GetModifier());
    // Summed before the tiles are moved away below. Taking the sum of the rounded tiles, not the
    // configured points, makes the event won exactly when the last tile is full.
    const std::int64_t total = std::reduce(tiles.begin(), tiles.end());
    Event().SetData(total, std::move(tiles), _loader.LoadNext());
}

void PostcardsEventRunner::OnStarted() {
    _statistics.Points.Changed.Subscribe(this, &PostcardsEventRunner::OnPointsChanged);
    _timers.RemoveTimer(StartTimerKey);
    Event().StartTimer = nullptr;
    Event().Timer = _timers.PlayTimer(EventTimerKey, Event().EndTime());
}

void PostcardsEventRunner::UpdateActive(DateTime now) {
    if (Event().Timer->IsCompleted()) Complete(now);
}

void PostcardsEventRunner::OnPointsChanged(std::int64_t previous, std::int64_t current) {
    if (Event().State() != EventState::Active) return;
    // Only the difference counts, so points earned before the start fill no tiles. A drop in the
    // player's points takes some back.
    Event().AddPoints(current - previous);
    Event().SetDirty();
    CompleteIfWon();
}

void PostcardsEventRunner::CompleteIfWon() {
    if (Event().Won()) Complete(_timeProvider.Now());
}

void PostcardsEventRunner::Complete(DateTime now) {
    ChangeEventsDifficulty();
    TimedEventRunner::Complete(now);
    // A picture may be full before its time. The views that show the timer then hear that it is over.
    if (const auto timer = std::exchange(Event().Timer, nullptr))
        timer->UpdateTimer(DateTime(DateTime::MaxTicks));
    _timers.RemoveTimer(EventTimerKey);
    _listener.Completed(Event());
    // When a change of points wins the event, this runs inside OnPointsChanged, so the handler is
    // removed while Changed is still being raised.
    _statistics.Points.Changed.Unsubscribe(this);
}

void PostcardsEventRunner::ChangeEventsDifficulty() {
    const PostcardsEvent& event = Event();
    // Without adaptive change only the outcome matters, not how close it was.
    if (!_difficulty.AdaptiveChange()) return event.Won() ? _difficulty.Increase() : _difficulty.Decrease();
    // A picture that asked for nothing says nothing about the player.
    if (event.PointsToCollect == 0) return;
    // Passes the surplus or shortfall relative to the goal: 150 of 200 points give -0.25, 210 give
    // 0.05 and none give -1.
    _difficulty.Change(static_cast<float>(event.CollectedPoints - event.PointsToCollect) /
                       static_cast<float>(event.PointsToCollect));
}

void PostcardsEventRunner::ClaimReward() {
    // The listener records the result before End changes the event's state, and then hears Ended
    // as well.
    _listener.RewardClaimed(Event());
    End();
}

void PostcardsEventRunner::End() {
    TimedEventRunner::End();
    _listener.Ended(Event());
}

// Removes both timers whatever the state is. The subscription must go too, or the statistics could
// call a runner that no longer exists.
void PostcardsEventRunner::Dispose() {
    TimedEventRunner::Dispose();
    _timers.RemoveTimer(StartTimerKey);
    _timers.RemoveTimer(EventTimerKey);
    _statistics.Points.Changed.Unsubscribe(this);
}

}  // namespace postcards
