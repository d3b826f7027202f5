#pragma once

#include <map>
#include <string>
#include <vector>

#include "core/lifecycle/AppListeners.h"
#include "engine/async/Task.h"
#include "services/ads/mediation/IAdUnitIdProvider.h"

namespace engine {
class HttpClient;
}

namespace ads {

class AdPreferencesStorage;

// Times are in seconds.
struct AdLoadCounterSettings {
    double MinSessionTime = 10 * 60;  // a shorter run proves nothing
    double PingInterval = 2 * 60;
    int PingTimeout = 30;
    std::vector<std::string> PingUrls = {"https://portal.example/", "https://news.example/",
                                         "https://library.example/"};
};

// What one run leaves for the next.
struct AdLoadCountersState {
    static void Fields(auto& f) {
        f("LastSessionDuration", &AdLoadCountersState::LastSessionDuration);
        f("SuccessfulHeadRequestsCount", &AdLoadCountersState::SuccessfulHeadRequestsCount);
        f("Counters", &AdLoadCountersState::Counters);
    }

    float LastSessionDuration = 0;  // in seconds
    int SuccessfulHeadRequestsCount = 0;
    std::map<AdTypes, int> Counters;
};

// Counts the answered loads, and notes how long the run lasts and whether it reaches the web. With that the
// next run can tell a dead ad unit from a short run or a missing network.
class AdLoadCounterProvider final : public IAdLoadCounterProvider,
                                    public core::IAppFocusListener,
                                    public core::IAppQuitListener,
                                    public engine::Owner {
public:
    AdLoadCounterProvider(AdLoadCounterSettings settings, AdPreferencesStorage& preferences,
                          engine::HttpClient& http);

    void Reinitialize() override;
    std::optional<int> TryGetSavedCounter(AdTypes type) const override;
    std::optional<int> TryGetCounter(AdTypes type) const override;
    void AddCounter(AdTypes type) override;
    void IncrementCounter(AdTypes type) override;

    void OnAppFocus(bool) override { SetSessionDuration(); }
    void OnAppQuit() override { SetSessionDuration(); }

private:
    void SetSessionDuration();
    engine::Task<> ExecuteRequestsInfinite();
    engine::Task<> SendHeadRequest(std::string url);
    void Save();

    const AdLoadCounterSettings _settings;
    AdPreferencesStorage& _preferences;
    engine::HttpClient& _http;
    AdLoadCountersState _state;
    bool _isTracking = false;  // until then the state is that of the last run
};

}  // namespace ads
