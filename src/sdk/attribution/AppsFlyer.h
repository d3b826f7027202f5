#pragma once

#include <string>
#include <vector>

#include "engine/async/Completion.h"
#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"

namespace sdk {

enum class DeepLinkStatus { Found, NotFound, Error };

struct DeepLinkResult {
    DeepLinkStatus status = DeepLinkStatus::Found;
    // "link", "deep_link_value" and whatever else the link carries; empty without one.
    engine::OrderedMap<std::string, std::string> deepLink;
};

struct AdRevenue {
    std::string monetizationNetwork;
    std::string mediationNetwork;
    std::string currency;
    double revenue = 0;
    engine::OrderedMap<std::string, std::string> parameters;
};

// Tells where players come from, and makes and resolves the links by which they invite others.
class IAppsFlyer {
public:
    virtual ~IAppsFlyer() = default;

    virtual void InitSDK(std::string developerKey, std::string appId) = 0;
    virtual void SetIsDebug(bool isDebug) = 0;
    virtual void SetHost(std::string prefix, std::string name) = 0;
    virtual void EnableTCFDataCollection(bool isEnabled) = 0;
    virtual void StartSDK() = 0;
    virtual void StartAdRevenueConnector() = 0;
    virtual void SubscribeForDeepLink() = 0;
    // Returns an id that stays the same for the whole life of an install. It is empty before the start.
    virtual std::string GetAppsFlyerId() const = 0;

    virtual void SendEvent(std::string name, engine::OrderedMap<std::string, std::string> values) = 0;
    virtual void LogAdRevenue(const AdRevenue& revenue) = 0;
    // Writes into the service's own log.
    virtual void Log(std::string tag, std::string text) = 0;

    virtual void SetOneLinkCustomDomains(std::vector<std::string> domains) = 0;
    virtual void SetAppInviteOneLinkId(std::string id) = 0;
    // Fails with a `ServiceError` if no link can be made.
    virtual engine::Completion<std::string> GenerateUserInviteLink(
        engine::OrderedMap<std::string, std::string> parameters) = 0;

    // These events pass JSON texts and errors. They are raised on a thread of the service's own.
    engine::Event<const std::string&> ConversionDataSucceeded;
    engine::Event<const std::string&> ConversionDataFailed;

    // These events are raised on the main thread. The first two are the service's older way to tell of a
    // link.
    engine::Event<const std::string&> AppOpenAttributed;
    engine::Event<const std::string&> AppOpenAttributionFailed;
    engine::Event<const DeepLinkResult&> DeepLinkReceived;
};

}  // namespace sdk
