/*
 * Works in two phases that are told apart by stored values. While no first event has started,
 * ChooseTutorialEvent takes the earliest offer of the sources, keeps the proposed event that
 * matches it and removes the other candidates. Once an end time is stored, calls remove candidates
 * that start before it. Events outside the `ITutorialEvent` class pass both phases.
 */
#include "features/events/schedule/TutorialEventFilter.h"

#include <algorithm>

#include "core/eventmachine/ITimedEvent.h"
#include "engine/base/Log.h"
#include "features/events/EventsStorage.h"

namespace events {
namespace {

using core::EventList;

bool MayBeTutorial(const core::IEvent& event) {
    return core::EventClass::Of<core::ITutorialEvent>().Includes(event);
}

}  // namespace

TutorialEventFilter::TutorialEventFilter(const engine::All<ITutorialEventSource>& sources,
                                         data::IDatabase& database)
    : _sources(sources), _storage(database.Get<EventsStorage>()) {}

void TutorialEventFilter::Filter(const core::IReadOnlyEventsContainer&, EventList& events) {
    if (_storage.TutorialEventEndTime.HasValue()) {
        // A stored end time implies a started tutorial. Setting the flag here makes the sources
        // return to their weekly windows.
        _storage.TutorialEventStarted.SetValue(true);
        FilterTutorialOverlappingEvents(events);
    } else if (!events.empty() && !_storage.TutorialEventStarted) {
        ChooseTutorialEvent(events);
    }
}

void TutorialEventFilter::FilterTutorialOverlappingEvents(EventList& events) const {
    const engine::DateTime tutorialEnd = _storage.TutorialEventEndTime;
    std::erase_if(events, [&](const auto& event) {
        const auto* timed = dynamic_cast<const core::ITimedEvent*>(event.get());
        // An event that starts exactly at the end stays, and so does one that has no start time.
        return timed && MayBeTutorial(*event) && timed->StartTime() < tutorialEnd;
    });
}

void TutorialEventFilter::ChooseTutorialEvent(EventList& events) {
    const auto offer = EarliestOffer();
    if (!offer) return;
    const auto found =
        std::ranges::find_if(events, [&](const auto& event) { return offer->Type.Includes(*event); });
    // Nothing has been stored yet, so the next call can choose again.
    if (found == events.end()) return;

    // The plain pointer is taken because erasing below moves the elements and would invalidate
    // `found`. The list still owns the chosen event.
    const core::IEvent* chosen = found->get();
    _storage.TutorialEventStarted.SetValue(true);
    if (const auto* timed = dynamic_cast<const core::ITimedEvent*>(chosen)) {
        // For an event without an end only the flag is stored, and later calls then remove
        // nothing.
        _storage.TutorialEventEndTime.SetValue(timed->EndTime());
    }
    std::erase_if(events, [&](const auto& event) { return event.get() != chosen && MayBeTutorial(*event); });
}

std::optional<TutorialEventData> TutorialEventFilter::EarliestOffer() const {
    std::optional<TutorialEventData> earliest;
    for (ITutorialEventSource* source : _sources) {
        try {
            const auto offer = source->GetTutorialEventData();
            if (!offer || offer->Start == engine::DateTime()) continue;
            // Of two offers with the same start, the later source wins.
            if (!earliest || offer->Start <= earliest->Start) earliest = offer;
        } catch (...) {
            // Without a choice all the other first events would start at once.
            engine::LogException(std::current_exception(), "a source of events offers no first event");
        }
    }
    return earliest;
}

}  // namespace events
