#pragma once

#include <array>

#include "engine/async/Task.h"
#include "sdk/ads/MaxSdk.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Has no ads to show yet: every load ends with "no fill". It starts, and keeps what the player allowed.
class SimulatedMaxSdk final : public IMaxSdk, public engine::Owner {
public:
    explicit SimulatedMaxSdk(Simulation& simulation);

    void InitializeSdk(std::vector<std::string> adUnits) override;
    bool IsInitialized() const override { return _isInitialized; }
    void SetUserId(std::string id) override;
    void SetExtraParameter(std::string key, std::string value) override;
    bool IsUserConsentSet() const override { return _consent.Has("hasConsent"); }
    bool HasUserConsent() const override { return _consent.Get("hasConsent", false); }
    void SetHasUserConsent(bool hasConsent) override { Allow("hasConsent", hasConsent); }
    void SetDoNotSell(bool doNotSell) override { Allow("doNotSell", doNotSell); }

    MaxCallbacks& Callbacks(MaxAdFormat format) override { return _callbacks[static_cast<int>(format)]; }
    void Load(MaxAdFormat format, std::string adUnit) override;
    bool IsReady(MaxAdFormat, const std::string&) const override { return false; }
    void Show(MaxAdFormat format, std::string adUnit, std::string placement, std::string customData) override;
    void SetAdExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                             std::string value) override;
    void SetAdLocalExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                  std::string value) override;

    void CreateBanner(std::string adUnit, std::string position) override;
    void ShowBanner(std::string adUnit, std::string placement, std::string customData) override;
    void HideBanner(std::string adUnit) override;
    void DestroyBanner(std::string adUnit) override;
    void ShowMediationDebugger() override { _simulation.Record("ads.showMediationDebugger"); }
    void ShowCreativeDebugger() override { _simulation.Record("ads.showCreativeDebugger"); }

private:
    void Allow(std::string_view what, bool isAllowed);
    engine::Task<> Initialize(std::vector<std::string> adUnits);
    engine::Task<> RefuseLoad(MaxAdFormat format, std::string adUnit);
    engine::Task<> RefuseShow(MaxAdFormat format, std::string adUnit, std::string placement);

    Simulation& _simulation;
    engine::Json _consent;
    std::array<MaxCallbacks, 4> _callbacks;
    bool _isInitialized = false;
};

}  // namespace sdk
