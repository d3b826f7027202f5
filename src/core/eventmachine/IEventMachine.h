#pragma once

#include <concepts>
#include <functional>
#include <string_view>
#include <vector>

#include "core/eventmachine/IEvent.h"
#include "core/eventmachine/IEventRunner.h"
#include "engine/base/Event.h"

namespace core {

using EventList = std::vector<std::shared_ptr<IEvent>>;

// Tells which events there are. Only `GetAllEvents` still counts those whose runner has finished.
class IReadOnlyEventsContainer {
public:
    virtual ~IReadOnlyEventsContainer() = default;
    engine::Event<> EventsChanged;  // an event was added or removed

    virtual std::vector<IEvent*> GetAllEvents() const = 0;

    template <class T>
    bool HasEvent() const {
        return FindEvent(IsOfClass<T>) != nullptr;
    }
    bool HasEvent(std::string_view name) const { return FindEvent(IsNamed{name}) != nullptr; }
    template <class T>
    std::shared_ptr<T> TryGetEvent() const {
        return std::dynamic_pointer_cast<T>(Share(FindEvent(IsOfClass<T>)));
    }
    std::shared_ptr<IEvent> TryGetEvent(std::string_view name) const {
        return Share(FindEvent(IsNamed{name}));
    }

protected:
    using EventTest = std::function<bool(const IEvent&)>;
    template <class T>
    static bool IsOfClass(const IEvent& event) {
        return EventClass::Of<T>().Includes(event);
    }
    struct IsNamed {
        std::string_view name;
        bool operator()(const IEvent& event) const { return event.Name() == name; }
    };

    // Returns the first unfinished event that passes the test, or null.
    virtual IEvent* FindEvent(const EventTest& test) const = 0;

private:
    static std::shared_ptr<IEvent> Share(IEvent* event) {
        return event ? event->shared_from_this() : nullptr;
    }
};

// Each of these calls saves once and raises `EventsChanged` once.
class IEventsContainer : public IReadOnlyEventsContainer {
public:
    // Throws when the event cannot get a runner.
    virtual void AddEvent(const std::shared_ptr<IEvent>& event) = 0;
    // Logs an event that cannot get a runner, and adds the others.
    virtual void AddEvents(const EventList& events) = 0;
    void RemoveEvent(const std::shared_ptr<IEvent>& event) { RemoveEvents({event}); }
    virtual void RemoveEvents(const EventList& events) = 0;
};

// Holds all events with their runners, and stores them. `EventMachineRunner` decides when it works.
class IEventMachine : public IEventsContainer {
public:
    // Loads the stored events.
    virtual void Init() = 0;
    virtual void Update() = 0;
    // Does nothing before `Init` and after `Dispose`, when an empty machine would replace the stored one.
    virtual void Save() = 0;
    // Saves if an event is dirty.
    virtual void SaveChanges() = 0;
    // Drops all runners and leaves what is stored as it is.
    virtual void Dispose() = 0;

    virtual std::vector<IEventRunner*> GetAllRunners() const = 0;

    // These return the first unfinished runner that fits, or null. T is the class of the runner or of its
    // event; in the second case `std::bad_cast` is thrown when that runner is typed for another class.
    template <class T>
        requires(!std::derived_from<T, IEvent>)
    T* TryGetRunner() const {
        return dynamic_cast<T*>(FindRunner(
            [](const IEventRunner& runner) { return dynamic_cast<const T*>(&runner) != nullptr; }));
    }
    template <std::derived_from<IEvent> T>
    IEventRunnerT<T>* TryGetRunner() const {
        IEventRunner* runner = FindRunnerOf(IsOfClass<T>);
        return runner ? &dynamic_cast<IEventRunnerT<T>&>(*runner) : nullptr;
    }
    IEventRunner* TryGetRunner(std::string_view name) const { return FindRunnerOf(IsNamed{name}); }

protected:
    virtual IEventRunner* FindRunner(const std::function<bool(const IEventRunner&)>& test) const = 0;

private:
    IEventRunner* FindRunnerOf(const EventTest& test) const {
        return FindRunner([&](const IEventRunner& runner) { return test(runner.Event()); });
    }
    IEvent* FindEvent(const EventTest& test) const final {
        const IEventRunner* runner = FindRunnerOf(test);
        return runner ? &runner->Event() : nullptr;
    }
};

}  // namespace core
