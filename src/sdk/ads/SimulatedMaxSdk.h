/*
 * Declares the simulated mediation and the state that its tasks share. Calls that need an answer
 * start a task, and the others act at once. A full-screen ad goes through Load, IsReady and Show,
 * with its Unit as the memory between them, and the listeners are found by format. The screen
 * plays the film, the panels show messages, and the simulation gives answers and keeps the
 * consent.
 */
#pragma once

#include <array>
#include <map>
#include <optional>

#include "engine/async/Task.h"
#include "sdk/ads/AdScreen.h"
#include "sdk/ads/MaxSdk.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Has a sample film for every request while it is online, and keeps what the player allowed. The answers that
// can be prepared for "ads.load" and "ads.show" are told in assets/services/README.md.
class SimulatedMaxSdk final : public IMaxSdk, public engine::Owner {
public:
    // All three are borrowed and have to outlive this object and its tasks. The remembered consent
    // is read here.
    SimulatedMaxSdk(Simulation& simulation, IAdScreen& screen, IServicePanels& panels);

    void InitializeSdk(std::vector<std::string> adUnits) override;
    bool IsInitialized() const override { return _isInitialized; }
    void SetUserId(std::string id) override;
    void SetExtraParameter(std::string key, std::string value) override;
    bool IsUserConsentSet() const override { return _consent.Has("hasConsent"); }
    // This is false both for a refusal and for no choice yet, and IsUserConsentSet tells these
    // apart.
    bool HasUserConsent() const override { return _consent.Get("hasConsent", false); }
    void SetHasUserConsent(bool hasConsent) override { Allow("hasConsent", hasConsent); }
    void SetDoNotSell(bool doNotSell) override { Allow("doNotSell", doNotSell); }

    // The format is the index, so a new format needs a longer _callbacks as well.
    MaxCallbacks& Callbacks(MaxAdFormat format) override { return _callbacks[static_cast<int>(format)]; }
    void Load(MaxAdFormat format, std::string adUnit) override;
    bool IsReady(MaxAdFormat format, const std::string& adUnit) const override;
    void Show(MaxAdFormat format, std::string adUnit, std::string placement, std::string customData) override;
    void Destroy(MaxAdFormat format, std::string adUnit) override;
    void SetAdExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                             std::string value) override;
    void SetAdLocalExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                  std::string value) override;

    void CreateBanner(std::string adUnit, std::string position) override;
    void SetBannerData(std::string adUnit, std::string placement, std::string customData) override;
    void ShowBanner(std::string adUnit) override;
    void HideBanner(std::string adUnit) override;
    void DestroyBanner(std::string adUnit) override;
    void ShowMediationDebugger() override;
    void ShowCreativeDebugger() override;

private:
    // A unit is made when it is first needed and then stays, so a task may keep a reference to it
    // across a wait.
    struct Unit {
        std::optional<MaxAdInfo> ad;  // loaded and not yet shown
        double floor = 0;             // in dollars for a thousand impressions
        int destroyed = 0;            // so many ads were given up
    };

    void Allow(std::string_view what, bool isAllowed);
    engine::Task<> Initialize(std::vector<std::string> adUnits);
    engine::Task<> AnswerLoad(MaxAdFormat format, std::string adUnit);
    engine::Task<> AnswerShow(MaxAdFormat format, std::string adUnit, std::string placement);
    engine::Task<> Display(MaxAdFormat format, MaxAdInfo ad, Answer answer);

    Simulation& _simulation;
    IAdScreen& _screen;
    IServicePanels& _panels;
    // This is an object from the constructor on, with a key for each choice made.
    engine::Json _consent;
    std::array<MaxCallbacks, 4> _callbacks;
    // The format belongs to the key, so one name under two formats makes two units.
    std::map<std::pair<MaxAdFormat, std::string>, Unit> _units;
    // Numbers the creatives, from "Sample-1" on.
    int _adsMade = 0;
    bool _isInitialized = false;
};

}  // namespace sdk
