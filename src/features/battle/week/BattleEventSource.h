#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"
#include "features/events/IEventSource.h"

namespace core {
class ITimeProvider;
}

namespace engine {
class Container;
}

namespace events {
class EventsAggregator;
class IEventRunnerFactory;
class IEventSerializersProvider;
}  // namespace events

namespace meta {
class IFeaturesActivator;
}

namespace battle {

class BattleSettings;
class IBattleStatistics;

// Proposes the week that runs now, as soon as the one before it has ended.
class BattleEventSource final : public events::IEventSource {
public:
    BattleEventSource(meta::IFeaturesActivator& features, data::IConfigProvider<BattleSettings>& settings,
                      core::ITimeProvider& time, IBattleStatistics& statistics)
        : _features(features), _settings(settings), _time(time), _statistics(statistics) {}

    events::EventList GetEvents(const events::IReadOnlyEventsContainer& events) override;

private:
    events::EventList TryGetNew(const BattleSettings& settings) const;
    // Returns the latest such weekday up to today, in days from today.
    static int GetStartDay(engine::DateTime now, engine::DayOfWeek startDay);

    meta::IFeaturesActivator& _features;
    data::IConfigProvider<BattleSettings>& _settings;
    core::ITimeProvider& _time;
    IBattleStatistics& _statistics;
};

// Enters the weeks of battles into the event machine.
class BattleEventMachineInitializer final {
public:
    BattleEventMachineInitializer(BattleEventSource& source, events::EventsAggregator& aggregator,
                                  events::IEventSerializersProvider& serializers,
                                  events::IEventRunnerFactory& runners, engine::Container& container);
};

}  // namespace battle
