#include "data/internet/InternetManager.h"

#include <algorithm>
#include <array>
#include <fmt/format.h>

#include "data/storage/GenericStorage.h"
#include "engine/async/Combine.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/data/http/HttpClient.h"
#include "sdk/device/Device.h"

namespace data {

using namespace engine;

namespace {

// These times are in seconds.
constexpr float Jitter = 1;
constexpr float SyncInterval = 5;
constexpr float MaxSyncInterval = 30;
constexpr int ResponseTimeout = 5;

struct EchoServer {
    const char* Url;
    std::int64_t ExpectedResponseCode;
};
constexpr std::array EchoServers = {EchoServer{"https://search.example/generate_204", 204},
                                    EchoServer{"https://delivery.example/generate_204", 204},
                                    EchoServer{"https://linux.example/check_network_status", 204},
                                    EchoServer{"https://browser.example/success.txt", 200},
                                    EchoServer{"https://system.example/connecttest.txt", 200}};

Task<bool> PollServer(HttpClient& http, EchoServer server) {
    LogInfo(fmt::format("[Internet] Polling {} with timeout {}. Expected response code: {}", server.Url,
                        ResponseTimeout, server.ExpectedResponseCode));
    const HttpResponse response = co_await http
                                      .Request({.address = server.Url,
                                                .headers = {{"Cache-Control", "no-cache, no-store"}},
                                                .timeout = ResponseTimeout})
                                      .Wait();
    // Losing the network during the request is no error, and is logged separately.
    if (response.result != HttpResult::Success && !http.IsOffline()) LogError("[Internet] " + response.error);
    LogInfo(fmt::format("[Internet] Poll result for {}: {} ({})", server.Url,
                        EnumExtensions<HttpResult>::ToString(response.result), response.status));
    const bool isAnswered = response.result != HttpResult::ConnectionError;
    co_return (isAnswered && response.status == server.ExpectedResponseCode);
}

}  // namespace

InternetManager::InternetManager(IDatabase& database, const sdk::IDevice& device, HttpClient& http)
    : _storage(database.Get<GenericStorage>()), _device(device), _http(http) {
    SetIsActive(IsInternetReachable());
    Start(RefreshLoop());
}

bool InternetManager::IsInternetReachable() const {
    return _device.IsNetworkReachable();
}

void InternetManager::SetIsActive(bool isActive) {
    if (_isActive == isActive) return;
    _isActive = isActive;
    LogInfo("[Internet] IsInternetReachable: " + ToText(isActive));
    OnReachabilityChanged.RaiseAll();
}

Task<> InternetManager::RefreshLoop() {
    int failures = 0;
    while (true) {
        if (!IsInternetReachable()) {
            SetIsActive(false);
            co_await Until([this] { return IsInternetReachable(); });
            failures = 0;
        }
        const bool isActive = co_await Refresh();
        SetIsActive(isActive);
        failures = isActive ? 0 : failures + 1;
        const float delay = Random::Shared().Range(-Jitter, Jitter) +
                            static_cast<float>(std::max(failures, 1)) * SyncInterval;
        co_await Wait(std::clamp(delay, 1.0f, MaxSyncInterval));
    }
}

// The wait ends early if the network is lost.
Task<> InternetManager::Wait(double seconds) {
    const double end = FrameLoop::Current().Now(Clock::Real) + seconds;
    co_await Until(
        [this, end] { return !IsInternetReachable() || FrameLoop::Current().Now(Clock::Real) >= end; });
}

Task<bool> InternetManager::Refresh() {
    if (!IsInternetReachable()) co_return false;
    if (!_poll || _poll->IsDone()) _poll = Share(*this, Poll());
    co_return co_await _poll->Wait();
}

Task<bool> InternetManager::Poll() {
    auto& index = _storage.CurrentEchoServerIndex;
    const int last = static_cast<int>(EchoServers.size()) - 1;
    const int current = std::clamp(index.Value(), 0, last);
    const bool isReached = co_await PollServer(_http, EchoServers[static_cast<std::size_t>(current)]);
    if (!isReached) index.SetValue(current == last ? 0 : current + 1);
    co_return isReached;
}

}  // namespace data
