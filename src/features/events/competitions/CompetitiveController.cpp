/*
 * Follows one competition event through its life and turns each step into stored flags,
 * statistics, trophies and signals for the screens. The listener methods keep the event in _event,
 * and the queries read the competition through it until Ended or Disposed lets it go. An announced
 * start lives apart in _next, together with its timer. A sync wraps around this: the data of the
 * current competition is dropped before it, and the counts and flags are set again after it.
 */
#include "features/events/competitions/CompetitiveController.h"

#include "core/features/IFeaturesActivator.h"
#include "core/session/ISessionInfo.h"
#include "core/time/TimerManager.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/CompetitionServices.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "features/events/competitions/record/CompetitionTrophies.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "social/profile/IProfile.h"

namespace events {

CompetitiveController::CompetitiveController(
    core::ITimerManager& timers, const engine::Lazy<social::IProfile>& profile, CompetitionsHistory& history,
    const engine::Lazy<core::IFeaturesActivator>& features, ICompetitionStatistics& statistics,
    core::ISessionInfo& session, core::IEventMachineRunner& machineRunner, data::IDatabase& database,
    CompetitionTrophyProvider& trophies, IRewardsController& rewards)
    : _timers(timers),
      _profile(profile),
      _history(history),
      _features(features),
      _statistics(statistics),
      _session(session),
      _machineRunner(machineRunner),
      _storage(database.Get<CompetitiveStorage>()),
      _eventsStorage(database.Get<EventsStorage>()),
      _trophies(trophies),
      _rewards(rewards) {}

bool CompetitiveController::IsAvailable() const {
    return _features->IsActive<CompetitionFeatureActivator>();
}

void CompetitiveController::StartCompetition() {
    const auto competition = CurrentCompetition();
    // Keeps a competition that is already started from being started and counted a second time.
    if (!competition || competition->IsStarted()) return;
    competition->Start();
    _event->SetDirty();
    _statistics.StartCompetition(*competition);
}

// Empty without a competition or while the feature is closed. Any type but SpaceRace reads as
// paper_race.
std::string CompetitiveController::GetCasualtyState() {
    const auto competition = CurrentCompetition();
    if (!competition || !IsAvailable()) return {};
    return competition->Type() == CompetitionType::SpaceRace ? "space_race" : "paper_race";
}

void CompetitiveController::Initialized(const EventPtr& event) {
    _event = event;
    // Must come before the count below, or the doubled record would be counted too.
    FixDoubleTrophy(event->Competition().get());
    // Reads and clears the flag in one step: the first event after a sync skips the count, the
    // next one counts again.
    if (!std::exchange(_isCountedBySync, false)) _statistics.UpdateAll(event->Competition().get());
    // An event loaded while still in preparation needs its start timer again.
    if (event->State() == core::EventState::Preparation) Prepared(event);
}

void CompetitiveController::Prepared(const EventPtr& event) {
    _event = event;
    _next = {_timers.PlayTimer("next_competition_start", event->StartTime()), event->Type()};
    _storage.IsUnlocked.SetValue(true);
}

void CompetitiveController::Started(const EventPtr& event) {
    // Empties _next before BecameActive is raised, so a handler that asks for the next competition
    // gets null.
    DisposeNextCompetitionTimer();
    _event = event;
    _storage.IsUnlocked.SetValue(true);
    BecameActive.RaiseAll();
}

void CompetitiveController::Completed(const EventPtr& event) {
    _event = event;
    // The method hides the event of the same name, hence the qualified name.
    ICompetitive::Completed.RaiseAll();
}

void CompetitiveController::Ended(const EventPtr& event) {
    DisposeNextCompetitionTimer();
    // Canceled runs through here too, so the place alone decides: 1 to 3 grant a trophy, 0 or 4 do
    // not.
    if (event->CompletionPlace() >= 1 && event->CompletionPlace() <= 3) _trophies.GrantTrophy(event->Type());
    // Raised while _event is still set, so handlers can still read the competition that ends.
    ICompetitive::Ended.RaiseAll();
    _event = nullptr;
    _storage.ClearCompetitionData();
    // Stays last: if a new event arrives during this call it sets _event and _next, and clearing
    // afterwards would lose it.
    _machineRunner.AggregateEvents();
}

void CompetitiveController::Disposed(const EventPtr& event) {
    // An event that was already replaced must not take the current one down with it.
    if (event != _event) return;
    DisposeNextCompetitionTimer();
    _event = nullptr;
}

void CompetitiveController::DisposeNextCompetitionTimer() {
    // Empties _next first and removes the timer only if there was one, so repeated calls do no
    // harm.
    if (const auto next = std::exchange(_next, {})) _timers.RemoveTimer(next->Timer);
}

// Version 1.7 wrote the record when the time was over. The event writes it again when the result is taken.
void CompetitiveController::FixDoubleTrophy(const ICompetition* competition) {
    if (!competition || !competition->IsCompleted() || !_session.IsUpdateFrom("1.7", 2)) return;
    std::vector<CompetitionSave> saves = _history.GetSaves();
    if (saves.empty()) return;
    const CompetitionSave& last = saves.back();
    // The last record goes only if type, start day and place all match. Second place in the event
    // against a stored third place keeps the record.
    if (last.Type() != competition->Type() ||
        last.StartDay() != engine::ToGlobalDay(competition->StartTime()) ||
        last.Place() != competition->GetPlaceFor(_profile->ID())) {
        return;
    }
    saves.pop_back();
    _history.SetSaves(std::move(saves));
}

void CompetitiveController::OnWillSyncEventMachine() {
    // Set before the sync, so that an event initialized during it leaves the counting to
    // OnEventMachineSynced.
    _isCountedBySync = true;
    DisposeNextCompetitionTimer();
    _storage.ClearCompetitionData();
}

// A player who has competed on another device needs nothing explained here.
void CompetitiveController::OnEventMachineSynced() {
    const auto competition = CurrentCompetition();
    _statistics.UpdateAll(competition.get());
    if (_statistics.StartedCount() == 0) return;

    // With no competition both flags become false, which leaves the notices of the next one still
    // to be shown.
    _storage.IsCompetitionSoonShown.SetValue(competition != nullptr);
    _storage.IsCompetitionStartedShown.SetValue(competition != nullptr);
    _storage.IsUnlocked.SetValue(true);
    _storage.IsHowToPlayShown.SetValue(true);
    _eventsStorage.Unlocked.SetValue(true);
    _eventsStorage.IsTutorialShown.SetValue(true);
    if (const auto end = GetTutorialEventEndTime()) _eventsStorage.TrySetTutorialEventEndTime(*end);
}

std::optional<engine::DateTime> CompetitiveController::GetTutorialEventEndTime() const {
    std::optional<engine::DateTime> end;
    if (const auto competition = CurrentCompetition()) end = competition->EndTime();
    // Takes the earlier end: with a current competition ending on day 20 and a first record that
    // ended on day 3, the result is day 3. With neither it stays empty, and the caller stores
    // nothing.
    if (const auto first = _history.First(); first && (!end || first->EndDate() < *end))
        end = first->EndDate();
    return end;
}

}  // namespace events
