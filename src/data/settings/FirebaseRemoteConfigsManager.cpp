/*
 * Takes a load through its stages: consent, the Firebase start, defaults, the attribution id, the
 * fetch, activation and then the update of the shells that the getters read. LoadWrapper limits
 * how long callers wait, while LoadAsync does the work and is shared through _work, so that a load
 * joins work that is still running. Loads are started through _load, which OnAppPause runs anew,
 * and by RequestUpdateValues, which the analytics properties trigger. Subscribers are called once
 * the shells hold the new values.
 */
#include "data/settings/FirebaseRemoteConfigsManager.h"

#include <fmt/format.h>

#include "core/logging/ILoggerManager.h"
#include "data/firebase/IFirebaseManager.h"
#include "data/settings/ShellRemoteConfigs.h"
#include "engine/async/Combine.h"
#include "engine/async/Waits.h"
#include "engine/async/Within.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "sdk/firebase/FirebaseRemoteConfig.h"
#include "services/analytics/FirebaseAnalyticsManager.h"
#include "services/consent/IConsentLoader.h"

namespace data {

using namespace engine;

namespace {

constexpr double TimeLimit = 15;  // in seconds

}  // namespace

FirebaseRemoteConfigsManager::FirebaseRemoteConfigsManager(
    consent::IConsentLoader& consentLoader, IFirebaseManager& firebaseManager,
    analytics::FirebaseAnalyticsManager& firebaseAnalytics, sdk::IFirebaseRemoteConfig& service,
    ShellRemoteConfigs& shells, core::ILoggerManager& logger)
    : _consentLoader(consentLoader),
      _firebaseManager(firebaseManager),
      _firebaseAnalytics(firebaseAnalytics),
      _service(service),
      _shells(shells),
      _logger(logger) {
    // A load that still runs waits for the id in Fetch, so the id needs a new request only if it
    // comes after that load has ended. The media source asks for one in either case.
    _firebaseAnalytics.PropertyReceived.Subscribe(this, [this](const std::string& key, const std::string&) {
        const bool isLateId = key == "appsflyer_id" && _load.IsCompleted();
        if (isLateId || key == "media_source") Start(RequestUpdateValues());
    });
}

void FirebaseRemoteConfigsManager::SubscribeToValuesChangedEvent(Owner* subscriber,
                                                                 std::function<void()> action,
                                                                 bool useCurrentValues) {
    // The action is called before the move, which may leave it empty. Before the first
    // synchronisation the shells hold no fetched values, so the call is left out even if it was
    // asked for.
    if (_synchronized && useCurrentValues) action();
    _valuesChanged.Subscribe(subscriber, std::move(action));
}

Task<> FirebaseRemoteConfigsManager::LoadWrapper() {
    co_await _consentLoader.Load();
    // The clock starts after consent, so the time a player takes to answer does not count. The
    // start of Firebase uses up part of the limit but is not cut short by it.
    const CancellationToken limit = Within(TimeLimit);
    const bool isUsable = co_await _firebaseManager.Load() == core::LoadingResult::Succeeded;
    // What has been fetched in time is applied whenever it is ready, but nobody waits for that any longer.
    if (!_work || _work->IsDone()) _work = Share(*this, LoadAsync(isUsable, limit));
    try {
        co_await _work->Wait({.token = limit});
    } catch (const CancelledError&) {
        LogWarning(fmt::format("[Loading] {} took more than {}s. Aborting loading",
                               "FirebaseRemoteConfigsManager.LoadAsync", TimeLimit));
    }
}

Task<> FirebaseRemoteConfigsManager::LoadAsync(bool isUsable, CancellationToken token) {
    // The shells give their defaults once, even when Firebase is not usable. If the service does
    // not take them in time, _defaults stays filled and the next load offers them again.
    if (!_defaultsApplied) {
        _defaultsApplied = true;
        _defaults = _shells.SetDefaults();
    }
    if (!isUsable) co_return;
    // Without them, each setting that the server does not name would come as an empty text.
    if (!_defaults.empty()) co_await _service.SetDefaultsAsync(_defaults).Wait({.token = token});
    _defaults.clear();
    if (!co_await Fetch(token)) co_return;
    // Activation gets a limit of its own: a fetch that ends after 14 of the 15 seconds would
    // otherwise leave it one second.
    const bool isNew = co_await _service.ActivateAsync().Wait({.token = Within(TimeLimit)});
    // False means that nothing new was activated. The first load of a run goes on all the same,
    // because the shells have not yet read what the service holds.
    if (!isNew && _synchronized) co_return;
    co_await _shells.UpdateState([this](const std::string& key) { return _service.GetValue(key); });
    _valuesChanged.RaiseAll();
    _synchronized = true;
}

Task<bool> FirebaseRemoteConfigsManager::Fetch(CancellationToken token) {
    co_await Until([this] { return _firebaseAnalytics.HasUserProperty("appsflyer_id"); }, {.token = token});
    // Zero is the accepted age of cached values, so the server is asked each time.
    co_await _service.FetchAsync(0).Wait({.token = token});
    // A fetch that ends after the limit is dropped here, before it can be activated.
    token.ThrowIfCancelled();
    const sdk::LastFetchStatus status = _service.GetLastFetchStatus();
    if (const auto log = _logger.CreateLog()) {
        log->WithTag("Firebase").Append("FirebaseRemoteConfig.FetchAsync: LastFetchStatus ");
        log->Append(EnumExtensions<sdk::LastFetchStatus>::ToString(status)).Log();
    }
    co_return status == sdk::LastFetchStatus::Success;
}

void FirebaseRemoteConfigsManager::OnAppPause(bool isPaused) {
    // Returning to the game fetches again only between the end of app loading and the start of an
    // account deletion, and not while a load is running.
    if (isPaused || !_allowConfigsUpdate || !_load.IsCompleted()) return;
    _load.Reset();
    _load.Forget();
}

// Waits for a load that is under way, with all its documents: it may have asked the server before the
// player's source was known. The second fetch is no part of that load, or a slow server would hold up the
// first start twice.
Task<> FirebaseRemoteConfigsManager::RequestUpdateValues() {
    // Requests that arrive while one is waiting are merged: two properties during the first load
    // lead to one more fetch. Before any load has started the flag stays untouched, since that
    // load will fetch anyway.
    if (!_load.HasStarted() || std::exchange(_updateRequested, true)) co_return;
    co_await _load.AwaitStatus();
    // _load can end at the time limit while its work goes on. Without this wait, LoadWrapper would
    // join the old work instead of fetching again.
    if (_work) co_await _work->End();
    _updateRequested = false;
    co_await LoadWrapper();
}

bool FirebaseRemoteConfigsManager::AlwaysSelectCell() const {
    return _shells.AlwaysSelectCell.Value();
}
std::string FirebaseRemoteConfigsManager::Keyword() const {
    return _shells.Keyword.Value();
}
bool FirebaseRemoteConfigsManager::CheatPanel() const {
    return _shells.CheatPanel.Value();
}
int FirebaseRemoteConfigsManager::TutorialFactFrequency() const {
    return _shells.TutorialFactFrequency.Value();
}
int FirebaseRemoteConfigsManager::LevelsCacheCount() const {
    return _shells.LevelsCacheCount.Value();
}
int FirebaseRemoteConfigsManager::RejectConsentCooldownDays() const {
    return _shells.RejectConsentCooldownDays.Value();
}
std::string FirebaseRemoteConfigsManager::RewardedAdUnitId() const {
    return _shells.RewardedAdUnitId.Value();
}
bool FirebaseRemoteConfigsManager::RequireInternetConnection() const {
    return _shells.RequireInternetConnection.Value();
}
bool FirebaseRemoteConfigsManager::ShowNumbersCount() const {
    return _shells.ShowNumbersCount.Value();
}

}  // namespace data
