#pragma once

#include <functional>

#include "services/analytics/AnalyticEvent.h"

namespace sdk {
class FirestoreError;
}

namespace social {

// Reports that progress from the cloud has replaced that on the device, or could not.
class FirestoreSyncEvent final : public analytics::AnalyticEvent {
public:
    explicit FirestoreSyncEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Successful() const { Send("success", Undefined); }
    void Fail(const std::exception& error) const;

private:
    void Send(const char* outcome, const std::string& text) const;
};

class FirestoreExceptionEvent final : public analytics::AnalyticEvent {
public:
    explicit FirestoreExceptionEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const sdk::FirestoreError& error) const;
};

// Visits the error itself or, if it is an aggregate, each of those inside it.
void ForEachError(const std::exception& error, const std::function<void(const std::exception&)>& visit);

}  // namespace social
