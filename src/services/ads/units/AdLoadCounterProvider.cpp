/*
 * Gathers the evidence on whether ads load: answered loads by format, successful pings and the
 * length of the run. The constructor reads what the last run left, and this stays readable until
 * Reinitialize wipes it and starts the endless ping loop. From then on each change is saved at
 * once.
 */
#include "services/ads/units/AdLoadCounterProvider.h"

#include "engine/base/Clock.h"
#include "engine/data/http/HttpClient.h"
#include "services/ads/mediation/AdPreferencesStorage.h"

namespace ads {

using namespace engine;

namespace {

constexpr const char* CountersKey = "ad_load_counters_state";

}  // namespace

AdLoadCounterProvider::AdLoadCounterProvider(AdLoadCounterSettings settings,
                                             AdPreferencesStorage& preferences, HttpClient& http)
    : _settings(std::move(settings)),
      _preferences(preferences),
      _http(http),
      _state(preferences.GetObject<AdLoadCountersState>(CountersKey)) {}

void AdLoadCounterProvider::Reinitialize() {
    // Only the first call starts the loop, but a repeated call still clears the state.
    if (!std::exchange(_isTracking, true)) Start(ExecuteRequestsInfinite());
    _state = {};
    Save();
}

// An empty result means no verdict, unlike 0. With the default settings, 700 s, one good ping and
// a counter of 0 give 0; 500 s give nothing.
std::optional<int> AdLoadCounterProvider::TryGetSavedCounter(AdTypes type) const {
    const bool provesNothing =
        _state.SuccessfulHeadRequestsCount < 1 || _state.LastSessionDuration < _settings.MinSessionTime;
    return provesNothing ? std::nullopt : TryGetCounter(type);
}

std::optional<int> AdLoadCounterProvider::TryGetCounter(AdTypes type) const {
    const auto found = _state.Counters.find(type);
    return found == _state.Counters.end() ? std::nullopt : std::optional(found->second);
}

void AdLoadCounterProvider::AddCounter(AdTypes type) {
    if (_state.Counters.try_emplace(type, 0).second) Save();
}

void AdLoadCounterProvider::IncrementCounter(AdTypes type) {
    // Throws if the format has no counter. Reinitialize removes them all, so AddCounter must
    // follow it.
    ++_state.Counters.at(type);
    Save();
}

void AdLoadCounterProvider::SetSessionDuration() {
    // Before Reinitialize this would overwrite the last run's length, which TryGetSavedCounter
    // still needs.
    if (!_isTracking) return;
    _state.LastSessionDuration = static_cast<float>(RealTime());
    Save();
}

Task<> AdLoadCounterProvider::ExecuteRequestsInfinite() {
    double wait = 0;
    for (std::size_t index = 0;; index = (index + 1) % _settings.PingUrls.size()) {
        const std::string& url = _settings.PingUrls.at(index);
        // The first ping goes out at once; each later one waits a full interval after the previous
        // request has ended.
        co_await Delay(std::exchange(wait, _settings.PingInterval));
        co_await SendHeadRequest(url);
    }
}

// The request ends by itself when its time is over.
Task<> AdLoadCounterProvider::SendHeadRequest(std::string url) {
    const Completion<HttpResponse> response = _http.Request(
        {.address = std::move(url), .method = HttpRequest::Method::Head, .timeout = _settings.PingTimeout});
    co_await response.End();
    if (response.HasFailed() || response.Get().result != HttpResult::Success) co_return;
    ++_state.SuccessfulHeadRequestsCount;
    Save();
}

void AdLoadCounterProvider::Save() {
    _preferences.SetObject(CountersKey, _state);
}

}  // namespace ads
