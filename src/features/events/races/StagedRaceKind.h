/*
 * Lets one set of services serve several races. A service is written against StagedRaceKind, while
 * OfRace gives it a distinct type for each race, so that the container can tell the two instances
 * apart. The specialization for the kind itself supplies the settings, the event type and the
 * event object.
 */
#pragma once

#include "features/events/races/StagedRaceEvent.h"
#include "features/events/races/StagedRaceSettings.h"
#include "features/events/races/StagedRaceStorage.h"

namespace races {

// Holds everything in which the climb and the dive differ. The services of a race are plain classes that take
// its kind.
class StagedRaceKind {
public:
    virtual ~StagedRaceKind() = default;

    const std::string& EventName() const { return _eventName; }
    // The storage stays writable through a const kind, which is how the runner updates it.
    StagedRaceStorage& Storage() const { return _storage; }
    virtual const StagedRaceEventSettings& Settings() const = 0;
    virtual core::EventClass EventType() const = 0;
    virtual std::shared_ptr<StagedRaceEvent> CreateEvent(engine::DateTime start,
                                                         engine::DateTime end) const = 0;

protected:
    StagedRaceKind(std::string eventName, data::IDatabase& database)
        : _eventName(std::move(eventName)), _storage(database.Get<StagedRacesStorage>().GetFor(_eventName)) {}

private:
    // Must stay declared before _storage, whose initializer reads this name. Members are
    // initialized in the order of their declaration.
    std::string _eventName;
    StagedRaceStorage& _storage;
};

// Names the service of one race in the container: `OfRace<StagedRaceTrophyProvider, ClimbRace>&`.
template <class Service, class Race>
class OfRace final : public Service {
public:
    using Service::Service;
};

template <class Race>
class OfRace<StagedRaceKind, Race> final : public StagedRaceKind {
public:
    OfRace(data::IDatabase& database, data::IConfigProvider<StagedRaceEventSettingsT<Race>>& settings)
        : StagedRaceKind(Race::EventName, database), _settings(settings) {}

    // Asks the provider on each call, so the result may change between two calls if the provider
    // replaces its settings.
    const StagedRaceEventSettings& Settings() const override { return _settings.Get(); }
    core::EventClass EventType() const override { return core::EventClass::Of<Race>(); }
    std::shared_ptr<StagedRaceEvent> CreateEvent(engine::DateTime start,
                                                 engine::DateTime end) const override {
        return std::make_shared<Race>(start, end);
    }

private:
    data::IConfigProvider<StagedRaceEventSettingsT<Race>>& _settings;
};

}  // namespace races
