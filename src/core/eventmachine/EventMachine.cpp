#include "core/eventmachine/EventMachine.h"

#include <algorithm>
#include <exception>

#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventSerializersProvider.h"
#include "core/loading/ExceptionHandlers.h"
#include "engine/async/FrameLoop.h"

namespace core {

template <class Step>
bool EventMachine::Try(const Step& step) const {
    try {
        step();
        return true;
    } catch (const std::exception& error) {
        _exceptionHandler.Handle(error);
        return false;
    }
}

void EventMachine::Init() {
    for (const SerializedEvent& stored : _storage.Load().Events) Try([&] { Load(stored); });
    _isLoaded = true;
}

void EventMachine::Load(const SerializedEvent& stored) try {
    IEventSerializer* serializer = _serializers.Get(stored.Name);
    if (!serializer) throw std::invalid_argument("no feature has events of this name");
    const std::shared_ptr<IEvent> event = serializer->Deserialize(stored.Data);
    // An event in an unknown state would never finish, and its source would never propose another one.
    if (event && (event->State() < EventState::None || event->State() > EventState::Ended)) {
        throw std::out_of_range("its state is unknown");
    }
    AddOne(event, stored.Data);
} catch (const std::exception&) {
    std::throw_with_nested(std::runtime_error("the stored event \"" + stored.Name + "\" is dropped"));
}

void EventMachine::AddOne(const std::shared_ptr<IEvent>& event, std::optional<std::string> storedData) {
    auto runner = event ? _runnerFactory.CreateFor(event) : nullptr;
    if (!runner) return;
    const auto entry = std::make_shared<Entry>(Entry{std::move(runner), std::move(storedData)});
    try {
        entry->runner->Initialize();
    } catch (...) {
        Remove(entry);  // The runner may have started timers by now.
        throw;
    }
    _entries.push_back(entry);
}

// The runner may be the very caller, so its memory stays until the end of the frame.
void EventMachine::Remove(std::shared_ptr<Entry> entry) {
    std::erase(_entries, entry);
    if (entry->runner->HasEnded()) return;
    Try([&] { entry->runner->Dispose(); });
    entry->runner->EndLifetime();
    engine::FrameLoop::Current().DeleteAtEndOfFrame(std::move(entry));
}

void EventMachine::Update() {
    // The pass walks a copy, since a runner that ends its event asks for the next one at once.
    Entries pass = std::exchange(_spareList, {});
    pass.assign(_entries.begin(), _entries.end());
    bool hasChanged = false;
    for (const auto& entry : pass) {
        IEventRunner& runner = *entry->runner;
        if (runner.HasEnded()) continue;
        if (Try([&] { runner.Update(); }) && !runner.IsFinished()) continue;
        Remove(entry);
        hasChanged = true;
    }
    pass.clear();
    _spareList = std::move(pass);

    if (hasChanged) EventsChanged.RaiseAll();
    hasChanged ? Save() : SaveChanges();
}

void EventMachine::SaveChanges() {
    const auto isDirty = [](const auto& entry) { return entry->runner->Event().IsDirty(); };
    if (std::ranges::any_of(_entries, isDirty)) Save();
}

void EventMachine::Save() {
    if (!_isLoaded) return;
    EventMachineState state;
    for (const auto& entry : _entries) {
        Serialize(*entry);
        if (entry->storedData) state.Events.push_back({entry->runner->Event().Name(), *entry->storedData});
    }
    _storage.Save(state);
}

// An event that cannot be written stays dirty and is tried again in each frame, but only reported once.
void EventMachine::Serialize(Entry& entry) {
    IEvent& event = entry.runner->Event();
    const bool wasDirty = event.IsDirty();
    event.SetDirty(false);  // The flag itself is among the stored members.
    IEventSerializer* serializer = _serializers.Get(event.Name());
    if (!serializer) return;
    try {
        entry.storedData = serializer->Serialize(event);
        entry.isFailingToSave = false;
    } catch (const std::exception& error) {
        event.SetDirty(wasDirty);
        // The older text of a finished event would offer its reward again.
        if (entry.runner->IsFinished()) entry.storedData.reset();
        if (!std::exchange(entry.isFailingToSave, true)) _exceptionHandler.Handle(error);
    }
}

void EventMachine::Dispose() {
    _isLoaded = false;
    while (!_entries.empty()) Remove(_entries.front());
}

void EventMachine::AddEvent(const std::shared_ptr<IEvent>& event) {
    AddOne(event);
    Save();
    EventsChanged.RaiseAll();
}

void EventMachine::AddEvents(const EventList& events) {
    for (const auto& event : events) Try([&] { AddOne(event); });
    Save();
    EventsChanged.RaiseAll();
}

void EventMachine::RemoveEvents(const EventList& events) {
    for (const auto& event : events) {
        const auto found = std::ranges::find(_entries, event.get(),
                                             [](const auto& entry) { return &entry->runner->Event(); });
        if (found != _entries.end()) Remove(*found);
    }
    Save();
    EventsChanged.RaiseAll();
}

std::vector<IEvent*> EventMachine::GetAllEvents() const {
    std::vector<IEvent*> events;
    for (const auto& entry : _entries) events.push_back(&entry->runner->Event());
    return events;
}

std::vector<IEventRunner*> EventMachine::GetAllRunners() const {
    std::vector<IEventRunner*> runners;
    for (const auto& entry : _entries) runners.push_back(entry->runner.get());
    return runners;
}

IEventRunner* EventMachine::FindRunner(const std::function<bool(const IEventRunner&)>& test) const {
    for (const auto& entry : _entries) {
        if (!entry->runner->IsFinished() && test(*entry->runner)) return entry->runner.get();
    }
    return nullptr;
}

}  // namespace core
