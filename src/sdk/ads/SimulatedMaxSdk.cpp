#include "sdk/ads/SimulatedMaxSdk.h"

#include "engine/base/EnumExtensions.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* Memory = "ads_consent";

Json::Object Named(MaxAdFormat format, const std::string& adUnit) {
    return {{"format", EnumExtensions<MaxAdFormat>::ToString(format)}, {"adUnit", adUnit}};
}

}  // namespace

SimulatedMaxSdk::SimulatedMaxSdk(Simulation& simulation)
    : _simulation(simulation), _consent(simulation.Recall(Memory)) {
    if (!_consent.IsObject()) _consent = Json::Object();
}

void SimulatedMaxSdk::InitializeSdk(std::vector<std::string> adUnits) {
    Start(Initialize(std::move(adUnits)));
}
Task<> SimulatedMaxSdk::Initialize(std::vector<std::string> adUnits) {
    co_await _simulation.Ask("ads.initialize",
                             Json::Object{{"adUnits", Json::Array(adUnits.begin(), adUnits.end())}});
    _isInitialized = true;
    SdkInitialized.RaiseAll();
}

void SimulatedMaxSdk::SetUserId(std::string id) {
    _simulation.Record("ads.setUserId", Json::Object{{"id", id}});
}
void SimulatedMaxSdk::SetExtraParameter(std::string key, std::string value) {
    _simulation.Record("ads.setExtraParameter", Json::Object{{"key", key}, {"value", value}});
}

void SimulatedMaxSdk::Allow(std::string_view what, bool isAllowed) {
    _consent[what] = isAllowed;
    _simulation.Record("ads.setConsent", _consent);
    _simulation.Remember(Memory, _consent);
}

void SimulatedMaxSdk::Load(MaxAdFormat format, std::string adUnit) {
    Start(RefuseLoad(format, std::move(adUnit)));
}
Task<> SimulatedMaxSdk::RefuseLoad(MaxAdFormat format, std::string adUnit) {
    const Answer answer = co_await _simulation.Ask("ads.load", Named(format, adUnit), 0.5);
    const MaxErrorInfo error = {.Code = 204, .CodeName = "NoFill", .Message = "No fill"};
    Simulation::CallBack(answer, Simulation::Thread::Worker,
                         [&] { Callbacks(format).AdLoadFailed.RaiseAll(adUnit, error); });
}

void SimulatedMaxSdk::Show(MaxAdFormat format, std::string adUnit, std::string placement, std::string) {
    Start(RefuseShow(format, std::move(adUnit), std::move(placement)));
}
Task<> SimulatedMaxSdk::RefuseShow(MaxAdFormat format, std::string adUnit, std::string placement) {
    const Answer answer = co_await _simulation.Ask("ads.show", Named(format, adUnit));
    const MaxErrorInfo error = {.Code = -24, .CodeName = "FullscreenAdNotReady", .Message = "Ad not ready"};
    const MaxAdInfo ad = {.AdUnitIdentifier = adUnit, .Placement = placement};
    Simulation::CallBack(answer, Simulation::Thread::Worker,
                         [&] { Callbacks(format).AdDisplayFailed.RaiseAll(adUnit, error, ad); });
}

void SimulatedMaxSdk::SetAdExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                          std::string value) {
    Json arguments = Named(format, adUnit);
    arguments[key] = value;
    _simulation.Record("ads.setAdExtraParameter", std::move(arguments));
}
void SimulatedMaxSdk::SetAdLocalExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                               std::string value) {
    Json arguments = Named(format, adUnit);
    arguments[key] = value;
    _simulation.Record("ads.setAdLocalExtraParameter", std::move(arguments));
}

void SimulatedMaxSdk::CreateBanner(std::string adUnit, std::string position) {
    _simulation.Record("ads.createBanner", Json::Object{{"adUnit", adUnit}, {"position", position}});
}
void SimulatedMaxSdk::ShowBanner(std::string adUnit, std::string placement, std::string) {
    _simulation.Record("ads.showBanner", Json::Object{{"adUnit", adUnit}, {"placement", placement}});
}
void SimulatedMaxSdk::HideBanner(std::string adUnit) {
    _simulation.Record("ads.hideBanner", Json::Object{{"adUnit", adUnit}});
}
void SimulatedMaxSdk::DestroyBanner(std::string adUnit) {
    _simulation.Record("ads.destroyBanner", Json::Object{{"adUnit", adUnit}});
}

}  // namespace sdk
