#pragma once

namespace analytics {

class EventData;
class UserPropertyData;

// The destinations of a record; several are combined with "|".
enum class AnalyticsType { Firebase = 2, AppMetric = 4, AppsFlyer = 8, BI = 16 };

constexpr AnalyticsType operator|(AnalyticsType a, AnalyticsType b) {
    return static_cast<AnalyticsType>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr bool HasCommon(AnalyticsType a, AnalyticsType b) {
    return (static_cast<int>(a) & static_cast<int>(b)) != 0;
}

// Hands each record to its destinations. Features report through their `AnalyticEvent`s.
class IAnalyticsManager {
public:
    virtual ~IAnalyticsManager() = default;
    virtual void Report(const EventData& event) = 0;
    virtual void Report(const UserPropertyData& property) = 0;
};

// One destination of analytics records.
class IAnalyticsSink {
public:
    virtual ~IAnalyticsSink() = default;
    virtual AnalyticsType Type() const = 0;
    virtual void ReportEvent(const EventData& event) = 0;
    virtual void ReportUserProperty(const UserPropertyData& property) = 0;
};

}  // namespace analytics
