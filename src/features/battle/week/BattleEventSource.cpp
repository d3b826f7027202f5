#include "features/battle/week/BattleEventSource.h"

#include <memory>

#include "core/time/TimeProvider.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEventRunner.h"
#include "features/events/machine/EventRunnerFactory.h"
#include "features/events/machine/EventSerializer.h"
#include "features/events/machine/EventSerializersProvider.h"
#include "features/events/machine/EventsAggregator.h"
#include "features/events/schedule/EventWindow.h"
#include "meta/features/IFeaturesActivator.h"

namespace battle {

class BattleFeatureActivator;

events::EventList BattleEventSource::GetEvents(const events::IReadOnlyEventsContainer& events) {
    if (!_features.IsActive<BattleFeatureActivator>() || events.HasEvent<BattleEvent>()) return {};
    const BattleSettings& settings = _settings.Get();
    return settings.Enabled ? TryGetNew(settings) : events::EventList();
}

events::EventList BattleEventSource::TryGetNew(const BattleSettings& settings) const {
    const engine::DateTime now = _time.Now();
    const auto week = events::EventWindow::FromMidnight(now, GetStartDay(now, settings.StartDay),
                                                        settings.DurationDays * 24.0);
    if (!week || now >= week->End) return {};
    if (_statistics.StartedEvents() == 0 && (week->End - now).TotalDays() < settings.MinDurationDays)
        return {};
    return {std::make_shared<BattleEvent>(week->Start, week->End)};
}

int BattleEventSource::GetStartDay(engine::DateTime now, engine::DayOfWeek startDay) {
    const int days = events::DayOfWeekToInt(startDay) - events::DayOfWeekToInt(now.DayOfWeek());
    return days < 1 ? days : days - 7;
}

BattleEventMachineInitializer::BattleEventMachineInitializer(BattleEventSource& source,
                                                             events::EventsAggregator& aggregator,
                                                             events::IEventSerializersProvider& serializers,
                                                             events::IEventRunnerFactory& runners,
                                                             engine::Container& container) {
    aggregator.AddSource(source);
    serializers.Add(BattleEvent::EventName, std::make_shared<events::EventSerializer<BattleEvent>>());
    runners.RegisterRunner<BattleEvent, BattleEventRunner>(container);
}

}  // namespace battle
