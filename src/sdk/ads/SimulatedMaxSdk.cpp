/*
 * Plays the part of the ad mediation with answers from the simulation. Load, after a wait, puts a
 * sample ad into its Unit, and Show takes it out again, plays the film and reports each step. Both
 * work as tasks, so their results come by the callbacks of the format and not by a return value.
 * The units carry the state between the calls: the loaded ad, the lowest price and a count of
 * Destroy calls. Consent is kept apart from this and remembered across runs, while banners and
 * debuggers are mainly recorded.
 */
#include "sdk/ads/SimulatedMaxSdk.h"

#include "engine/async/Waits.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* Memory = "ads_consent";
// SetAdExtraParameter looks for this key to set the lowest price of a unit.
constexpr const char* FloorParameter = "bid_floor";

// This is for one impression, so it makes 20 dollars for a thousand, the measure in which floors
// are given.
constexpr double UsualRevenue = 0.02;  // in dollars
// These times are in seconds.
constexpr double LoadTime = 0.5;
constexpr double FilmLength = 5;
// So long does the reward wait when the answer is "never_hidden".
constexpr double StuckRewardDelay = 10;

constexpr int NoFill = 204;
constexpr int NoNetwork = -1009;
constexpr int NotReady = -24;

Json::Object Named(MaxAdFormat format, const std::string& adUnit) {
    return {{"format", EnumExtensions<MaxAdFormat>::ToString(format)}, {"adUnit", adUnit}};
}

MaxWaterfallInfo Waterfall() {
    return {.Name = "Default", .TestName = "Control", .LatencyMillis = 500};
}

// A code without a name becomes "Unspecified", and without a prepared message the name serves as
// the message too.
MaxErrorInfo ErrorOf(int code, const Answer& answer) {
    static const std::map<int, std::string> names = {
        {NoFill, "NoFill"},         {NoNetwork, "NoNetwork"}, {NotReady, "FullscreenAdNotReady"},
        {-4205, "AdDisplayFailed"}, {-5001, "AdLoadFailed"},  {-5603, "InvalidAdUnitId"}};
    const std::string name = names.contains(code) ? names.at(code) : "Unspecified";
    return {
        .Code = code, .CodeName = name, .Message = answer.Get("message", name), .WaterfallInfo = Waterfall()};
}

// The placement stays empty here, since it is known only when the ad is shown.
MaxAdInfo SampleAd(MaxAdFormat format, const std::string& adUnit, double revenue, int number) {
    return {.AdUnitIdentifier = adUnit,
            .AdFormat = ToUpper(EnumExtensions<MaxAdFormat>::ToString(format)),
            .NetworkName = "Sample Network",
            .NetworkPlacement = "sample_placement",
            .CreativeIdentifier = "Sample-" + std::to_string(number),
            .Revenue = revenue,
            .RevenuePrecision = "exact",
            .WaterfallInfo = Waterfall()};
}

// Like the real service, this one calls back on a thread of its own.
template <class Callback, class... Args>
void Tell(const Answer& answer, const Callback& callback, const Args&... args) {
    // The lambda holds references to locals and temporaries of the caller, so it must have run by
    // the time CallBack returns.
    Simulation::CallBack(answer, Simulation::Thread::Worker, [&] { callback.RaiseAll(args...); });
}

}  // namespace

SimulatedMaxSdk::SimulatedMaxSdk(Simulation& simulation, IAdScreen& screen, IServicePanels& panels)
    : _simulation(simulation), _screen(screen), _panels(panels), _consent(simulation.Recall(Memory)) {
    // With nothing usable remembered, an empty object makes the consent count as not set.
    if (!_consent.IsObject()) _consent = Json::Object();
}

void SimulatedMaxSdk::InitializeSdk(std::vector<std::string> adUnits) {
    Start(Initialize(std::move(adUnits)));
}
Task<> SimulatedMaxSdk::Initialize(std::vector<std::string> adUnits) {
    co_await _simulation.Ask("ads.initialize",
                             Json::Object{{"adUnits", Json::Array(adUnits.begin(), adUnits.end())}});
    // The flag is set before the event, so that a listener who asks IsInitialized gets true. The
    // answer itself is not looked at.
    _isInitialized = true;
    SdkInitialized.RaiseAll();
}

void SimulatedMaxSdk::SetUserId(std::string id) {
    _simulation.Record("ads.setUserId", Json::Object{{"id", id}});
}
void SimulatedMaxSdk::SetExtraParameter(std::string key, std::string value) {
    _simulation.Record("ads.setExtraParameter", Json::Object{{"key", key}, {"value", value}});
}

// Both choices lie in one object, which is recorded and remembered whole. Setting one leaves the
// other as it was.
void SimulatedMaxSdk::Allow(std::string_view what, bool isAllowed) {
    _consent[what] = isAllowed;
    _simulation.Record("ads.setConsent", _consent);
    _simulation.Remember(Memory, _consent);
}

void SimulatedMaxSdk::Load(MaxAdFormat format, std::string adUnit) {
    Start(AnswerLoad(format, std::move(adUnit)));
}
Task<> SimulatedMaxSdk::AnswerLoad(MaxAdFormat format, std::string adUnit) {
    const Answer answer = co_await _simulation.Ask("ads.load", Named(format, adUnit), LoadTime);
    Unit& unit = _units[{format, adUnit}];
    const double revenue = answer.Get("revenue", UsualRevenue);
    // The floor is for a thousand impressions: a revenue of 0.02 makes 20, so a floor of 25 gives
    // no ad and one of 15 does. An ad that is already loaded is not measured again.
    const bool isTooCheap = !unit.ad && unit.floor > revenue * 1000;
    // Being offline goes first, then a prepared error, then the price. A prepared error of 0
    // therefore lets even a cheap ad through.
    const int error = _simulation.IsOffline() ? NoNetwork : answer.Get("error", isTooCheap ? NoFill : 0);
    if (error != 0) co_return Tell(answer, Callbacks(format).AdLoadFailed, adUnit, ErrorOf(error, answer));
    // Loading a unit that still has its ad keeps that ad and reports it once more.
    if (!unit.ad) unit.ad = SampleAd(format, adUnit, revenue, ++_adsMade);
    // The copy keeps the argument alive if a listener destroys the unit during the callback.
    Tell(answer, Callbacks(format).AdLoaded, adUnit, MaxAdInfo(*unit.ad));
}

bool SimulatedMaxSdk::IsReady(MaxAdFormat format, const std::string& adUnit) const {
    const auto found = _units.find({format, adUnit});
    return found != _units.end() && found->second.ad;
}

void SimulatedMaxSdk::Show(MaxAdFormat format, std::string adUnit, std::string placement, std::string) {
    Start(AnswerShow(format, std::move(adUnit), std::move(placement)));
}
void SimulatedMaxSdk::Destroy(MaxAdFormat format, std::string adUnit) {
    _simulation.Record("ads.destroy", Named(format, adUnit));
    Unit& unit = _units[{format, adUnit}];
    unit.ad.reset();
    // The count rises even without a loaded ad, because a show that waits for its answer has
    // already taken the ad out and notices the Destroy by this alone.
    ++unit.destroyed;
}

Task<> SimulatedMaxSdk::AnswerShow(MaxAdFormat format, std::string adUnit, std::string placement) {
    // The reference holds across the wait, since a map does not move its elements and units are
    // not erased.
    Unit& unit = _units[{format, adUnit}];
    // The ad is taken before the wait, so a second Show for it finds nothing and fails with
    // NotReady.
    const std::optional<MaxAdInfo> loaded = std::exchange(unit.ad, std::nullopt);
    const int destroyed = unit.destroyed;
    MaxAdInfo ad = loaded.value_or(MaxAdInfo{.AdUnitIdentifier = adUnit});
    ad.Placement = placement;
    Json arguments = Named(format, adUnit);
    arguments["placement"] = placement;

    const Answer answer = co_await _simulation.Ask("ads.show", std::move(arguments));
    // The unit was destroyed while the question was open, so the show ends without any callback.
    if (unit.destroyed != destroyed) co_return;
    // Without a loaded ad the prepared answer does not count, though the question is asked all the
    // same.
    const int error = loaded ? answer.Error() : NotReady;
    if (error != 0)
        co_return Tell(answer, Callbacks(format).AdDisplayFailed, adUnit, ErrorOf(error, answer), ad);
    co_await Display(format, ad, answer);
}

// Ad and answer are taken by value, so they live in the task for as long as the film and the late
// callbacks need them.
Task<> SimulatedMaxSdk::Display(MaxAdFormat format, MaxAdInfo ad, Answer answer) {
    const MaxCallbacks& callbacks = Callbacks(format);
    const std::string& adUnit = ad.AdUnitIdentifier;
    Task<bool> film = _screen.Play(answer.Get("seconds", FilmLength));
    Tell(answer, callbacks.AdDisplayed, adUnit, ad);
    Tell(answer, callbacks.AdRevenuePaid, adUnit, ad);
    // The wait stands first, because behind a false condition it would be skipped and the other
    // formats would not wait for their film.
    const bool isEarned = co_await film && format == MaxAdFormat::Rewarded && !answer.Is("no_reward");

    // Usually the reward comes before AdHidden. With "late_reward" AdHidden goes first, and with
    // "never_hidden" the reward comes after the delay and AdHidden not at all. A film closed early
    // earns nothing in any of these cases.
    const bool isRewardLate = answer.Is("late_reward") || answer.Is("never_hidden");
    if (answer.Is("late_reward")) Tell(answer, callbacks.AdHidden, adUnit, ad);
    if (answer.Is("never_hidden")) co_await Delay(StuckRewardDelay);
    if (isEarned) Tell(answer, callbacks.AdReceivedReward, adUnit, MaxReward{"reward", 1}, ad);
    if (!isRewardLate) Tell(answer, callbacks.AdHidden, adUnit, ad);
}

void SimulatedMaxSdk::SetAdExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                          std::string value) {
    Json arguments = Named(format, adUnit);
    arguments[key] = value;
    _simulation.Record("ads.setAdExtraParameter", arguments);
    // A value that is no number sets the floor to 0, which lifts any earlier floor.
    if (key == FloorParameter) _units[{format, adUnit}].floor = ParseDouble(value).value_or(0);
}
// This is recorded but does not touch the floor, whatever the key is.
void SimulatedMaxSdk::SetAdLocalExtraParameter(MaxAdFormat format, std::string adUnit, std::string key,
                                               std::string value) {
    Json arguments = Named(format, adUnit);
    arguments[key] = value;
    _simulation.Record("ads.setAdLocalExtraParameter", arguments);
}

// The banner calls are recorded without drawing anything or raising a callback.
void SimulatedMaxSdk::CreateBanner(std::string adUnit, std::string position) {
    _simulation.Record("ads.createBanner", Json::Object{{"adUnit", adUnit}, {"position", position}});
}
void SimulatedMaxSdk::SetBannerData(std::string adUnit, std::string placement, std::string) {
    _simulation.Record("ads.setBannerData", Json::Object{{"adUnit", adUnit}, {"placement", placement}});
}
void SimulatedMaxSdk::ShowBanner(std::string adUnit) {
    _simulation.Record("ads.showBanner", Json::Object{{"adUnit", adUnit}});
}
void SimulatedMaxSdk::HideBanner(std::string adUnit) {
    _simulation.Record("ads.hideBanner", Json::Object{{"adUnit", adUnit}});
}
void SimulatedMaxSdk::DestroyBanner(std::string adUnit) {
    _simulation.Record("ads.destroyBanner", Json::Object{{"adUnit", adUnit}});
}

void SimulatedMaxSdk::ShowMediationDebugger() {
    _simulation.Record("ads.showMediationDebugger");
    // The choice is not waited for, as the panel just informs.
    _panels.Choose("On a phone this opens the mediation debugger.", {"OK"});
}
void SimulatedMaxSdk::ShowCreativeDebugger() {
    _simulation.Record("ads.showCreativeDebugger");
    _panels.Choose("On a phone this opens the creative debugger.", {"OK"});
}

}  // namespace sdk
