#pragma once

#include "engine/base/Event.h"
#include "engine/base/StringMap.h"
#include "engine/data/json/Json.h"
#include "services/analytics/QueueAnalytics.h"

namespace data {
class IFirebaseManager;
}
namespace sdk {
class IFirebaseAnalytics;
}

namespace analytics {

// Sends records to Firebase once it has started, and remembers the user properties of this run: the remote
// settings depend on some of them.
class FirebaseAnalyticsManager final : public QueueAnalytics {
public:
    FirebaseAnalyticsManager(core::ILoggerManager& logger, data::IFirebaseManager& firebaseManager,
                             sdk::IFirebaseAnalytics& firebase)
        : QueueAnalytics(logger), _firebaseManager(firebaseManager), _firebase(firebase) {}

    AnalyticsType Type() const override { return AnalyticsType::Firebase; }

    // This is raised for each user property after it was set, with its text.
    engine::Event<const std::string&, const std::string&> PropertyReceived;
    bool HasUserProperty(std::string_view key) const { return _userProperties.contains(key); }
    // Returns the text that was set last, or null.
    const std::string* TryGetUserProperty(std::string_view key) const;

protected:
    bool IsActive() const override;
    void ReportEventCallback(const EventData& event) override;
    void ReportUserPropertyCallback(const UserPropertyData& property) override;

private:
    data::IFirebaseManager& _firebaseManager;
    sdk::IFirebaseAnalytics& _firebase;
    engine::StringMap<std::string> _userProperties;
};

}  // namespace analytics
