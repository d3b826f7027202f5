/*
 * Hands each event or user property to the sinks whose type it allows, then logs it. The log entry
 * is written even if no sink took the report.
 */
#include "services/analytics/AnalyticsManager.h"

#include "core/logging/ILoggerManager.h"
#include "services/analytics/EventData.h"

namespace analytics {

void AnalyticsManager::Report(const EventData& event) {
    for (IAnalyticsSink* sink : _sinks) {
        if (event.IsAvailableSendType(sink->Type())) sink->ReportEvent(event);
    }
    // Without a log object the JSON text for it is never built.
    if (const auto log = _loggerManager.CreateLog()) {
        log->WithTag("Event").Append("Name ").Append(event.Key).Append(": ").Append(event.ToJson()).Log();
    }
}

void AnalyticsManager::Report(const UserPropertyData& property) {
    for (IAnalyticsSink* sink : _sinks) {
        if (property.IsAvailableSendType(sink->Type())) sink->ReportUserProperty(property);
    }
    if (const auto log = _loggerManager.CreateLog()) {
        // The tag text tells a change to be added from a plain value.
        log->WithTag("UserProperty").Append(property.IsDelta ? "(Delta) Name " : "Name ");
        log->Append(property.Key).Append(": ").Append(property.ToJson()).Log();
    }
}

}  // namespace analytics
