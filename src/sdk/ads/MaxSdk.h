#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Event.h"

namespace sdk {

enum class MaxAdFormat { Rewarded, Interstitial, AppOpen, Banner };

// How the network was found that gave the ad, or gave none.
struct MaxWaterfallInfo {
    std::string Name;
    std::string TestName;
    std::int64_t LatencyMillis = 0;
};

struct MaxAdInfo {
    std::string AdUnitIdentifier;
    std::string AdFormat;
    std::string NetworkName;
    std::string NetworkPlacement;
    std::string Placement;
    std::string CreativeIdentifier;
    double Revenue = 0;  // in dollars, for this one impression
    std::string RevenuePrecision;
    std::string DspName;
    MaxWaterfallInfo WaterfallInfo;
};

struct MaxErrorInfo {
    int Code = 0;
    std::string CodeName;
    std::string Message;
    int MediatedNetworkErrorCode = 0;
    std::string MediatedNetworkErrorMessage;
    MaxWaterfallInfo WaterfallInfo;
};

struct MaxReward {
    std::string Label;
    int Amount = 0;
};

// What happens to the ads of one format. The first argument is the ad unit. Any of these may come on a thread
// of the service's own.
struct MaxCallbacks {
    engine::Event<const std::string&, const MaxAdInfo&> AdLoaded;
    engine::Event<const std::string&, const MaxErrorInfo&> AdLoadFailed;
    engine::Event<const std::string&, const MaxAdInfo&> AdDisplayed;
    engine::Event<const std::string&, const MaxErrorInfo&, const MaxAdInfo&> AdDisplayFailed;
    engine::Event<const std::string&, const MaxAdInfo&> AdRevenuePaid;
    engine::Event<const std::string&, const MaxReward&, const MaxAdInfo&> AdReceivedReward;
    engine::Event<const std::string&, const MaxAdInfo&> AdClicked;
    engine::Event<const std::string&, const MaxAdInfo&> AdHidden;
};

// The mediation of full-screen ads and banners, AppLovin MAX.
class IMaxSdk {
public:
    virtual ~IMaxSdk() = default;

    // This is raised on the main thread, after `InitializeSdk` has returned.
    engine::Event<> SdkInitialized;
    virtual void InitializeSdk(std::vector<std::string> adUnits) = 0;
    virtual bool IsInitialized() const = 0;
    virtual void SetUserId(std::string id) = 0;
    virtual void SetExtraParameter(std::string key, std::string value) = 0;

    // These give what the player allowed, which is kept across runs.
    virtual bool IsUserConsentSet() const = 0;
    virtual bool HasUserConsent() const = 0;
    virtual void SetHasUserConsent(bool hasConsent) = 0;
    virtual void SetDoNotSell(bool doNotSell) = 0;

    virtual MaxCallbacks& Callbacks(MaxAdFormat format) = 0;
    virtual void Load(MaxAdFormat format, std::string adUnit) = 0;
    virtual bool IsReady(MaxAdFormat format, const std::string& adUnit) const = 0;
    virtual void Show(MaxAdFormat format, std::string adUnit, std::string placement,
                      std::string customData) = 0;
    // Gives the unit's ad up, also one whose show was asked for and has not begun.
    virtual void Destroy(MaxAdFormat format, std::string adUnit) = 0;
    virtual void SetAdExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                     std::string value) = 0;
    // This is like the parameter above, but its value stays on the device.
    virtual void SetAdLocalExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                          std::string value) = 0;

    virtual void CreateBanner(std::string adUnit, std::string position) = 0;
    virtual void SetBannerData(std::string adUnit, std::string placement, std::string customData) = 0;
    virtual void ShowBanner(std::string adUnit) = 0;
    virtual void HideBanner(std::string adUnit) = 0;
    virtual void DestroyBanner(std::string adUnit) = 0;

    virtual void ShowMediationDebugger() = 0;
    virtual void ShowCreativeDebugger() = 0;
};

}  // namespace sdk
