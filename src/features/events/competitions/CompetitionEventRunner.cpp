/*
 * Takes one competition event through preparation, start, completion and end, and tells the
 * listener of each step. On top of the course that TimedEventRunner gives, it creates the
 * competition at the start, passes the player's new points to it while the event is active, and
 * records the final place at completion. Claiming the reward ends the event. If no competition can
 * be made, or passing on the points fails, the event is cancelled instead.
 */
#include "features/events/competitions/CompetitionEventRunner.h"

#include "core/time/TimeProvider.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Log.h"
#include "features/events/competitions/CompetitionServices.h"
#include "features/events/competitions/ICompetitive.h"
#include "features/events/competitions/race/BotCompetitionFactory.h"
#include "features/events/competitions/race/PlayerCompetitor.h"
#include "features/events/competitions/record/CompetitionAnalytics.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "social/profile/IProfile.h"

namespace events {

CompetitionEventRunner::CompetitionEventRunner(
    std::shared_ptr<CompetitionEvent> event, ICompetitive& competitive, ICompetitionEventListener& listener,
    BotCompetitionFactory& factory, CompetitionDifficultyService& difficulty, CompetitionsHistory& history,
    CompetitionAnalytics& analytics, statistics::IStatisticsManager& statistics, social::IProfile& profile,
    data::IConfigProvider<CompetitionsSettings>& settings, data::IDatabase& database,
    core::ITimeProvider& timeProvider)
    : TimedEventRunner(std::move(event)),
      _competitive(competitive),
      _listener(listener),
      _factory(factory),
      _difficulty(difficulty),
      _history(history),
      _analytics(analytics),
      _statistics(statistics),
      _profile(profile),
      _settings(settings),
      _database(database),
      _timeProvider(timeProvider) {}

void CompetitionEventRunner::Initialize() {
    // An event is stored once more in the frame of its end. It is in the history by then.
    if (Event().State() == core::EventState::Ended) return;
    _listener.Initialized(SharedEvent());
    _database.Get<statistics::StatisticsStorage>().Points.Changed.Subscribe(
        this, &CompetitionEventRunner::OnPointsChanged);
}

void CompetitionEventRunner::Update() {
    TimedEventRunner::Update(_timeProvider.Now());
}

void CompetitionEventRunner::Dispose() {
    TimedEventRunner::Dispose();
    _listener.Disposed(SharedEvent());
}

ICompetitionStatistics& CompetitionEventRunner::Statistics() const {
    return *_statistics.Get<ICompetitionStatistics>();
}

void CompetitionEventRunner::Prepare(engine::DateTime now) {
    TimedEventRunner::Prepare(now);
    _listener.Prepared(SharedEvent());
    // The manager hands out the totals over all kinds of events, so this reports the unlock only
    // while the player has not started an event of any kind.
    if (_statistics.Get<IEventStatistics>()->StartedCount() == 0) _analytics.Unlocked(Event().Type());
}

void CompetitionEventRunner::Start(engine::DateTime now) {
    // A window that has passed unseen is never started.
    const auto competition = now < Event().EndTime() ? TryCreateCompetition() : nullptr;
    // Null stands for a window that has passed, for competitions that are not available, or for a
    // factory that returned none.
    if (!competition) return Cancel();
    // Set before the listener is called, which can then read it from the event.
    Event().SetCompetition(competition);
    _listener.Started(SharedEvent());
    if (!_settings.Get().StartWhenOpened) _competitive.StartCompetition();
    TimedEventRunner::Start(now);
}

std::shared_ptr<ICompetition> CompetitionEventRunner::TryCreateCompetition() const {
    if (!_competitive.IsAvailable()) return nullptr;
    return _factory.CreateCompetition(Event().StartTime(), Event().EndTime(),
                                      _settings.Get().CompetitionsMap.at(Event().Type()));
}

void CompetitionEventRunner::OnPointsChanged(std::int64_t previous, std::int64_t current) try {
    const ICompetition* competition = Event().Competition().get();
    if (Event().State() != core::EventState::Active || !competition) return;
    // A missing competitor and one of another type both give null; the exception then lands in the
    // catch below and cancels the event.
    auto* player = dynamic_cast<PlayerCompetitor*>(competition->GetCompetitorByID(_profile.ID()));
    if (!player) throw std::logic_error("the player is none of the competitors");
    player->OnPointsChanged(previous, current);
    _analytics.UpdateState(competition);
    Event().SetDirty();
} catch (const std::exception& error) {
    engine::LogException(error, "the competition is cancelled");
    Cancel();
}

void CompetitionEventRunner::Complete(engine::DateTime now) {
    TimedEventRunner::Complete(now);
    // A copy of the shared pointer, which keeps the competition alive even if the listener changes
    // the event.
    const auto competition = Event().Competition();
    if (!competition) return Cancel();
    competition->End();
    _listener.Completed(SharedEvent());
    // If the listener claimed the reward during the call above, ClaimReward has already recorded
    // the place, and a second record would report the result twice.
    if (Event().CompletionPlace() != CompetitionEvent::NoPlace) return;
    // With StartWhenOpened set, Start leaves the competition unstarted, and it may still be so
    // here; it then gets no place.
    competition->IsStarted() ? RecordPlace(*competition) : Cancel();
}

void CompetitionEventRunner::RecordPlace(const ICompetition& competition) {
    const std::string id = _profile.ID();
    // Comes first, as the statistics below take the place from the event.
    Event().SetCompletionPlace(competition.GetPlaceFor(id));
    Statistics().FinishCompetition(competition, competition.GetEarnedPointsFor(id),
                                   Event().CompletionPlace());
    _difficulty.EndCompetition(competition, id);
}

const RewardsBundle* CompetitionEventRunner::ClaimReward() {
    const ICompetition* competition = Event().Competition().get();
    // Catches NoPlace, which is -1, when the reward is claimed before a place was recorded.
    if (competition && Event().CompletionPlace() < 1) RecordPlace(*competition);
    const RewardsBundle* reward =
        competition ? _competitive.Rewards().ClaimReward(*competition, Event().CompletionPlace()) : nullptr;
    // Runs even when the reward is null, so a claim without a competition ends the event too.
    End();
    return reward;
}

void CompetitionEventRunner::End() {
    if (const auto& competition = Event().Competition()) {
        Statistics().EndCompetition(*competition, Event().CompletionPlace());
        _history.SaveCompetition(*competition, Event().CompletionPlace());
    }
    // Statistics and history are written before this, so they are up to date when the listener
    // hears of the end.
    TimedEventRunner::End();
    _listener.Ended(SharedEvent());
}

void CompetitionEventRunner::Cancel() {
    TimedEventRunner::Cancel();
    _listener.Canceled(SharedEvent());
}

}  // namespace events
