#pragma once

#include <string>

#include "engine/base/StringMap.h"
#include "engine/data/json/Json.h"

namespace bi {

class IBiAnalytics;

// Sends the events whose names and fields are the same in all our games. Additional information is an
// object, or null for none.
class BiEvents {
public:
    explicit BiEvents(IBiAnalytics& analytics) : _analytics(analytics) {}

    void SendAdAvailable(const std::string& adType, const std::string& placement, const std::string& status);
    void SendAdLoadedEvent(const std::string& adType, const std::string& status, float revenue,
                           const engine::Json& additionalInfo);
    void SendAdStartedEvent(const std::string& adType, const std::string& placement,
                            const std::string& status, const engine::Json& additionalInfo);
    // Tells how the start went and, if it went well, the end.
    void SendAdFinishedEvent(const std::string& adType, const std::string& placement, bool success,
                             float revenue, const engine::Json& adInfo, const engine::Json& errorInfo = {});
    // Carries the information of the ad of this type that was loaded or finished last.
    void SendAdFreezedEvent(const std::string& adType, const std::string& placement, bool isRewardReceived);
    void SendScreenChanged(bool isManual, const std::string& screenFrom, const std::string& screenTo);
    // `BiEventsEnums` has the usual texts.
    void SendCurrencyIncome(const std::string& sourceType, const std::string& sourceName,
                            const std::string& currency, const std::string& monetizationType, int amount,
                            int valueInCoins);
    void SendCurrencyOutcome(const std::string& sourceType, const std::string& sourceName,
                             const std::string& currency, int amount, int valueInCoins);
    void SendEvent(std::string name, engine::Json::Object data);

private:
    IBiAnalytics& _analytics;
    engine::StringMap<engine::Json> _lastAdditionalInfo;  // by the type of ad
};

}  // namespace bi
