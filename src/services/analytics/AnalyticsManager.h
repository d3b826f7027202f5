/*
 * Declares the manager that stands between the event classes and the sinks, with one overload for
 * events and one for user properties.
 */
#pragma once

#include "engine/container/Container.h"
#include "services/analytics/IAnalyticsManager.h"

namespace core {
class ILoggerManager;
}

namespace analytics {

class AnalyticsManager final : public IAnalyticsManager {
public:
    AnalyticsManager(core::ILoggerManager& loggerManager, const engine::All<IAnalyticsSink>& sinks)
        : _loggerManager(loggerManager), _sinks(sinks) {}

    void Report(const EventData& event) override;
    void Report(const UserPropertyData& property) override;

private:
    // Held by reference, so the logger manager must outlive this object.
    core::ILoggerManager& _loggerManager;
    engine::All<IAnalyticsSink> _sinks;
};

}  // namespace analytics
