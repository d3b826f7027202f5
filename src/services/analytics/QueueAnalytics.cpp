/*
 * Stores each record as an action in a queue that any thread may fill, and lets the coroutine Run
 * carry the actions out. The lock is held only while the queue itself is touched.
 */
#include "services/analytics/QueueAnalytics.h"

#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "services/analytics/EventData.h"

namespace analytics {

using namespace engine;

void QueueAnalytics::ReportEvent(const EventData& event) {
    // Captures a copy, because the action runs after this call has returned and the caller's event
    // may be gone.
    Enqueue([this, event] { ReportEventCallback(event); });
}

void QueueAnalytics::ReportUserProperty(const UserPropertyData& property) {
    Enqueue([this, property] { ReportUserPropertyCallback(property); });
}

void QueueAnalytics::Enqueue(std::function<void()> action) {
    const std::lock_guard lock(_guard);
    _queue.push_back(std::move(action));
}

Task<> QueueAnalytics::Run() {
    while (true) {
        co_await Until([this] { return HasQueued() && IsActive(); });
        // TakeFirst has released the lock by the time the action runs, so an action that reports
        // again does not deadlock on the mutex.
        while (const std::function<void()> action = TakeFirst()) {
            try {
                action();
            } catch (...) {
                // Only the failing record is lost; the loop goes on with the next one.
                LogException(std::current_exception(), "a record of the analytics is lost");
            }
        }
    }
}

bool QueueAnalytics::HasQueued() {
    const std::lock_guard lock(_guard);
    return !_queue.empty();
}

std::function<void()> QueueAnalytics::TakeFirst() {
    const std::lock_guard lock(_guard);
    if (_queue.empty()) return nullptr;
    std::function<void()> action = std::move(_queue.front());
    _queue.pop_front();
    return action;
}

}  // namespace analytics
