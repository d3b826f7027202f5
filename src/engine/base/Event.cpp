#include "engine/base/Event.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace engine {

void EventBase::Entry::Remove() {
    Leave();
    removed = true;
}

void EventBase::Entries::Sweep() {
    std::erase_if(list, [](const auto& entry) { return entry->removed; });
}

EventBase::~EventBase() {
    Clear();
}

void EventBase::Clear() {
    if (!_entries) return;
    for (const auto& entry : _entries->list) entry->Remove();
    if (_entries->raising == 0) _entries->Sweep();
}

void EventBase::Insert(Owner* subscriber, HandlerId id, std::unique_ptr<Entry> entry) {
    if (!_entries) _entries = std::make_shared<Entries>();
    if (_entries->raising == 0) _entries->Sweep();
    entry->subscriber = subscriber;
    entry->id = id;
    entry->Add(*subscriber);
    if (!entry->removed) _entries->list.push_back(std::move(entry));
}

void EventBase::Unsubscribe(const Owner* subscriber) {
    if (!_entries) return;
    for (const auto& entry : _entries->list) {
        if (entry->subscriber == subscriber) entry->Remove();
    }
    if (_entries->raising == 0) _entries->Sweep();
}

void EventBase::Remove(const Owner* subscriber, const HandlerId& id) {
    if (!_entries) return;
    const auto found = std::ranges::find_if(_entries->list, [&](const auto& entry) {
        return entry->subscriber == subscriber && entry->id == id && !entry->removed;
    });
    if (found == _entries->list.end()) return;
    (*found)->Remove();
    if (_entries->raising == 0) _entries->Sweep();
}

bool EventBase::HasSubscribers() const {
    return _entries && std::ranges::any_of(_entries->list, [](const auto& entry) { return !entry->removed; });
}

void EventBase::LogFailure() {
    LogException(std::current_exception(), "an event's handler failed");
}

}  // namespace engine
