/*
 * Offers a new battle week when the feature and the settings allow one and none is held yet.
 * GetEvents checks these conditions, and TryGetNew places the week around the current time from
 * its start day and length. The initializer registers the source, the serializer and the runner
 * with the event machine.
 */
#include "features/battle/week/BattleEventSource.h"

#include <memory>

#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventSerializer.h"
#include "core/eventmachine/EventSerializersProvider.h"
#include "core/eventmachine/EventsAggregator.h"
#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEventRunner.h"
#include "features/events/schedule/EventWindow.h"

namespace battle {

class BattleFeatureActivator;

core::EventList BattleEventSource::GetEvents(const core::IReadOnlyEventsContainer& events) {
    if (!_features.IsActive<BattleFeatureActivator>() || events.HasEvent<BattleEvent>()) return {};
    const BattleSettings& settings = _settings.Get();
    return settings.Enabled ? TryGetNew(settings) : core::EventList();
}

core::EventList BattleEventSource::TryGetNew(const BattleSettings& settings) const {
    const engine::DateTime now = _time.Now();
    const auto week = events::EventWindow::FromMidnight(now, GetStartDay(now, settings.StartDay),
                                                        settings.DurationDays * 24.0);
    // A week shorter than seven days leaves a gap: 5 days from a start 6 days ago are over, so
    // nothing is offered until the next start day.
    if (!week || now >= week->End) return {};
    // Before the first event, enough days must be left; later weeks may be joined at any point
    // before their end.
    if (_statistics.StartedEvents() == 0 && (week->End - now).TotalDays() < settings.MinDurationDays)
        return {};
    return {std::make_shared<BattleEvent>(week->Start, week->End)};
}

int BattleEventSource::GetStartDay(engine::DateTime now, engine::DayOfWeek startDay) {
    const int days = events::DayOfWeekToInt(startDay) - events::DayOfWeekToInt(now.DayOfWeek());
    // Finds the latest start day, as 0 to 6 days back. On day 3, start day 1 gives -2, while start
    // day 5 gives 2 and so becomes -5.
    return days < 1 ? days : days - 7;
}

BattleEventMachineInitializer::BattleEventMachineInitializer(BattleEventSource& source,
                                                             core::EventsAggregator& aggregator,
                                                             core::IEventSerializersProvider& serializers,
                                                             core::IEventRunnerFactory& runners,
                                                             engine::Container& container) {
    aggregator.AddSource(source);
    serializers.Add(BattleEvent::EventName, std::make_shared<core::EventSerializer<BattleEvent>>());
    runners.RegisterRunner<BattleEvent, BattleEventRunner>(container);
}

}  // namespace battle
