#pragma once

#include <deque>
#include <functional>
#include <mutex>

#include "engine/async/Task.h"
#include "services/analytics/IAnalyticsManager.h"

namespace core {
class ILoggerManager;
}

namespace analytics {

// Base of the destinations that take nothing before their own start, which waits for consent. Records queue
// up from the first frame on and go out in their order, on the main thread, while the destination is active.
class QueueAnalytics : public engine::Owner, public IAnalyticsSink {
public:
    void ReportEvent(const EventData& event) override;
    void ReportUserProperty(const UserPropertyData& property) override;

protected:
    explicit QueueAnalytics(core::ILoggerManager& logger) : Logger(logger) { Start(Run()); }

    virtual bool IsActive() const { return _isActive; }
    void SetActive(bool isActive) { _isActive = isActive; }

    virtual void ReportEventCallback(const EventData& event) = 0;
    virtual void ReportUserPropertyCallback(const UserPropertyData& property) = 0;

    // Any thread may call. The action may report again.
    void Enqueue(std::function<void()> action);

    core::ILoggerManager& Logger;

private:
    engine::Task<> Run();
    bool HasQueued();
    std::function<void()> TakeFirst();  // returns an empty function when the queue is empty

    bool _isActive = false;
    std::mutex _guard;
    std::deque<std::function<void()>> _queue;
};

}  // namespace analytics
