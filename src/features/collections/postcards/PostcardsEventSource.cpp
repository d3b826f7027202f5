/*
 * Decides when a postcards event may take place. GetEvents offers at most one, and none while the
 * feature is inactive, the settings are disabled or such an event already exists. Until
 * TutorialEventStarted is set the window opens on the current day; after that it follows the
 * weekly start day and is checked against the history. GetTutorialEventData only looks ahead for
 * the next start and creates no event.
 */
#include "features/collections/postcards/PostcardsEventSource.h"

#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/events/EventsStorage.h"

namespace postcards {

using engine::DateTime;
using events::EventWindow;

// Serves only as a type argument for IsActive, so a declaration is enough.
class PostcardsFeatureActivator;

PostcardsEventSource::PostcardsEventSource(core::ITimeProvider& timeProvider,
                                           core::IFeaturesActivator& features,
                                           PostcardsEventsHistory& history,
                                           data::IConfigProvider<PostcardsSettings>& settings,
                                           data::IDatabase& database)
    : _timeProvider(timeProvider),
      _features(features),
      _history(history),
      _settings(settings),
      _eventsStorage(database.Get<events::EventsStorage>()) {}

core::EventList PostcardsEventSource::GetEvents(const core::IReadOnlyEventsContainer& events) {
    if (!_features.IsActive<PostcardsFeatureActivator>() || events.HasEvent<PostcardsEvent>()) return {};
    const PostcardsSettings& settings = _settings.Get();
    if (!settings.Enabled) return {};
    const DateTime now = _timeProvider.Now();
    const auto window = _eventsStorage.TutorialEventStarted
                            ? TryGetNew(settings, now)
                            : EventWindow::FromMidnight(now, 0, settings.Duration);
    // The window of the current day has not gone through IsStillToPlay, so its end is tested here.
    if (!window || now >= window->End) return {};
    return {std::make_shared<PostcardsEvent>(window->Start, window->End)};
}

std::optional<EventWindow> PostcardsEventSource::TryGetNew(const PostcardsSettings& settings,
                                                           DateTime now) const {
    const auto window = EventWindow::InWeekOf(now, settings.StartDay, settings.Duration);
    // A window is offered no earlier than TeaserHours before its start. If that were 24, one
    // starting in 30 hours would have to wait; for one already running the difference is negative
    // and passes.
    if (!window || !IsStillToPlay(*window, now) || (window->Start - now).TotalHours() > TeaserHours)
        return std::nullopt;
    return window;
}

// The start must lie after the end of the previous event, so a picture filled early does not
// return in the same window. If that event ended on Thursday, a window from Monday of that week is
// refused and the next Monday's is accepted.
bool PostcardsEventSource::IsStillToPlay(const EventWindow& window, DateTime now) const {
    return now < window.End && window.Start > _history.PreviousEventEndTime();
}

std::optional<events::TutorialEventData> PostcardsEventSource::GetTutorialEventData() {
    const PostcardsSettings& settings = _settings.Get();
    // Unlike GetEvents, this asks neither for the feature nor for an existing event.
    const auto start = settings.Enabled ? GetNextEventStartTime(settings, _timeProvider.Now()) : std::nullopt;
    if (!start) return std::nullopt;
    return events::TutorialEventData{core::EventClass::Of<PostcardsEvent>(), *start};
}

std::optional<DateTime> PostcardsEventSource::GetNextEventStartTime(const PostcardsSettings& settings,
                                                                    DateTime now) const {
    constexpr int Weeks = 10;
    auto window = EventWindow::InWeekOf(now, settings.StartDay, settings.Duration);
    // Tries this week and up to nine after it, and gives up early if no window can be made.
    for (int week = 0; window && week < Weeks; ++week) {
        if (IsStillToPlay(*window, now)) return window->Start;
        window = EventWindow::FromMidnight(window->Start, 7, settings.Duration);
        // Moving `now` to the new start keeps the end test from refusing later weeks, so only the
        // history can.
        if (window) now = window->Start;
    }
    return std::nullopt;
}

}  // namespace postcards
