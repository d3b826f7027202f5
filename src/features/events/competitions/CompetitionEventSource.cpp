/*
 * Picks the competition, if there is one, that a player is offered next. While competitions are
 * available and no competition event is held yet, at most one event is proposed: until the stored
 * tutorial flag is set it begins today, and after that it comes from the weekly schedule. The same
 * search of the schedule tells the tutorial when the next window starts. Nothing is written here;
 * settings, history and flag are read afresh on each call.
 */
#include "features/events/competitions/CompetitionEventSource.h"

#include <algorithm>
#include <cstdlib>

#include "core/time/TimeProvider.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetitive.h"
#include "features/events/competitions/record/CompetitionsHistory.h"

namespace events {

CompetitionEventSource::CompetitionEventSource(ICompetitive& competitive, CompetitionsHistory& history,
                                               data::IConfigProvider<CompetitionsSettings>& settings,
                                               data::IDatabase& database, core::ITimeProvider& timeProvider)
    : _competitive(competitive),
      _history(history),
      _settings(settings),
      _eventsStorage(database.Get<EventsStorage>()),
      _timeProvider(timeProvider) {}

core::EventList CompetitionEventSource::GetEvents(const core::IReadOnlyEventsContainer& events) {
    if (!_competitive.IsAvailable() || events.HasEvent<CompetitionEvent>()) return {};
    const std::optional<EventData> data = _eventsStorage.TutorialEventStarted ? TryGetNew() : GetNew();
    if (!data) return {};
    return {std::make_shared<CompetitionEvent>(data->Type, data->Window.Start, data->Window.End)};
}

std::optional<TutorialEventData> CompetitionEventSource::GetTutorialEventData() {
    const std::optional<EventData> next = TryGetNextEventData();
    if (!next) return std::nullopt;
    return TutorialEventData{core::EventClass::Of<CompetitionEvent>(), next->Window.Start};
}

std::optional<CompetitionEventSource::EventData> CompetitionEventSource::GetNew() const {
    const CompetitionsSettings& settings = _settings.Get();
    const engine::DateTime now = _timeProvider.Now();
    // Up to Thursday the space race goes first if it is enabled. On later days, or while it is
    // off, the paper race is taken.
    const bool isEarlyInWeek = DayOfWeekToInt(now.DayOfWeek()) <= DayOfWeekToInt(engine::DayOfWeek::Thursday);
    const CompetitionSettings& race =
        isEarlyInWeek && settings.SpaceRace().Enabled ? settings.SpaceRace() : settings.PaperRace();
    // The window counts from midnight and not from now: with 48 hours, a player who comes at 18:00
    // has 30 left. With a duration of 10 hours it is already over at noon, and nothing is offered
    // that day.
    const std::optional<EventWindow> window = EventWindow::FromMidnight(now, 0, settings.Duration);
    if (!race.Enabled || !window || now >= window->End) return std::nullopt;
    return EventData{*window, race.Id};
}

std::optional<CompetitionEventSource::EventData> CompetitionEventSource::TryGetNew() const {
    const std::optional<EventData> next = TryGetNextEventData();
    // A window that has already begun gives a negative number of hours, so it counts as near and
    // is still offered.
    const bool isNear =
        next && (next->Window.Start - _timeProvider.Now()).TotalHours() <= ICompetitive::TeaserHours;
    return isNear && next->Window.Start != engine::DateTime() ? next : std::nullopt;
}

std::optional<CompetitionEventSource::EventData> CompetitionEventSource::TryGetNextEventData() const {
    const CompetitionsSettings& settings = _settings.Get();
    if (!settings.Enabled) return std::nullopt;
    const engine::DateTime now = _timeProvider.Now();
    const std::vector<CompetitionSave> played = _history.GetSaves();

    std::optional<EventData> best;
    for (const auto& [type, race] : settings.CompetitionsMap) {
        const std::optional<EventWindow> window =
            EventWindow::InWeekOf(now, race.StartDay, settings.Duration);
        // A type whose window of this week is over is skipped, not moved to the next week, so the
        // result can be empty late in the week.
        if (!race.Enabled || !window || now >= window->End) continue;
        const std::int64_t startDay = engine::ToGlobalDay(window->Start);
        // The first competition ran outside the schedule. One of its own type keeps a day away from it.
        if (!played.empty() && played.front().EndDay() + (played.front().Type() == type ? 1 : 0) > startDay)
            continue;
        // A window opens again when the player flies west, or when the setting makes competitions longer. If
        // it was announced before the flight, it has begun on the day before.
        const auto isThisOne = [&](const CompetitionSave& save) {
            return save.Type() == type && std::abs(save.StartDay() - startDay) <= 1;
        };
        if (std::ranges::any_of(played, isThisOne)) continue;
        // The earliest start wins. On a tie the type that comes later in the map replaces the
        // earlier one.
        if (!best || window->Start <= best->Window.Start) best = EventData{*window, type};
    }
    return best;
}

}  // namespace events
