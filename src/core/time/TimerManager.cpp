/*
 * Updates a list of timers four times a second, and at once when a named timer is played or the
 * app returns. Each round reads the game's clock once, so its timers are given the same moment.
 * Named timers are removed when they complete, the others only on request.
 */
#include "core/time/TimerManager.h"

#include <algorithm>

#include "engine/async/Waits.h"

namespace core {

using namespace engine;

namespace {

constexpr double SecondsBetweenTicks = 0.25;

}  // namespace

std::shared_ptr<ITimer> TimerManager::PlayTimer(const std::string& key, DateTime endTime) {
    if (Entry* running = Find(key)) {
        running->timer->SetEndTime(endTime);
    } else {
        _timers.push_back({key, std::make_shared<ManualTimer>(endTime)});
    }
    // A copy, because `Update` may erase the entry when the end time has already passed. The
    // caller then gets a completed timer that is no longer in the list.
    const Entry entry = *Find(key);
    Update(entry, TimeProvider::Now());
    return entry.timer;
}

void TimerManager::RemoveTimer(const std::shared_ptr<ITimer>& timer) {
    if (!timer) return;
    const auto found = std::ranges::find(_timers, timer, &Entry::timer);
    if (found != _timers.end()) _timers.erase(found);
    // Also drops the listeners of a timer that is not in the list.
    timer->Dispose();
}

void TimerManager::RemoveTimer(const std::string& key) {
    if (key.empty()) return;
    // The temporary pointer keeps the timer alive, since erasing the entry destroys the one stored
    // in it.
    if (const Entry* entry = Find(key)) RemoveTimer(std::shared_ptr(entry->timer));
}

Task<> TimerManager::TickForEver() {
    const CancellationToken exit = FrameLoop::Current().Exit().Token();
    while (!exit.IsCancelled()) {
        co_await Delay(SecondsBetweenTicks, {.token = exit});
        Tick();
    }
}

void TimerManager::Tick() {
    if (_timers.empty()) return;
    const DateTime now = TimeProvider::Now();
    // Goes through a copy, because listeners may add or remove timers during the update.
    for (const Entry& entry : std::vector(_timers)) Update(entry, now);
}

void TimerManager::Update(const Entry& entry, DateTime now) {
    entry.timer->UpdateTimer(now);
    if (entry.key && entry.timer->IsCompleted()) RemoveTimer(entry.timer);
}

TimerManager::Entry* TimerManager::Find(const std::string& key) {
    const auto found = std::ranges::find_if(_timers, [&](const Entry& entry) { return entry.key == key; });
    return found == _timers.end() ? nullptr : &*found;
}

}  // namespace core
