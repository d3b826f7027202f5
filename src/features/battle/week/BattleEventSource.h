#pragma once

#include "core/eventmachine/IEventSource.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"

namespace core {
class EventsAggregator;
class IEventRunnerFactory;
class IEventSerializersProvider;
class IFeaturesActivator;
class ITimeProvider;
}  // namespace core
namespace engine {
class Container;
}

namespace battle {

class BattleSettings;
class IBattleStatistics;

// Proposes the week that runs now, as soon as the one before it has ended.
class BattleEventSource final : public core::IEventSource {
public:
    BattleEventSource(core::IFeaturesActivator& features, data::IConfigProvider<BattleSettings>& settings,
                      core::ITimeProvider& time, IBattleStatistics& statistics)
        : _features(features), _settings(settings), _time(time), _statistics(statistics) {}

    core::EventList GetEvents(const core::IReadOnlyEventsContainer& events) override;

private:
    core::EventList TryGetNew(const BattleSettings& settings) const;
    // Returns the latest such weekday up to today, in days from today.
    static int GetStartDay(engine::DateTime now, engine::DayOfWeek startDay);

    core::IFeaturesActivator& _features;
    data::IConfigProvider<BattleSettings>& _settings;
    core::ITimeProvider& _time;
    IBattleStatistics& _statistics;
};

// Enters the weeks of battles into the event machine.
class BattleEventMachineInitializer final {
public:
    BattleEventMachineInitializer(BattleEventSource& source, core::EventsAggregator& aggregator,
                                  core::IEventSerializersProvider& serializers,
                                  core::IEventRunnerFactory& runners, engine::Container& container);
};

}  // namespace battle
