#pragma once

#include "engine/async/Task.h"
#include "sdk/firebase/FirebaseRemoteConfig.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// The settings "remote" stand in for the server: key to text, or to JSON that is handed out as its text. They
// are read anew with each fetch. Active texts survive restarts.
class SimulatedRemoteConfig final : public IFirebaseRemoteConfig, public engine::Owner {
public:
    explicit SimulatedRemoteConfig(Simulation& simulation);

    engine::Completion<> SetDefaultsAsync(std::map<std::string, std::string> defaults) override;
    engine::Completion<> FetchAsync(double cacheExpirationSeconds) override;
    LastFetchStatus GetLastFetchStatus() const override { return _status; }
    engine::Completion<bool> ActivateAsync() override;
    std::string GetValue(std::string_view key) const override;

private:
    engine::Task<> SetDefaults(std::map<std::string, std::string> defaults);
    engine::Task<> Fetch(double cacheExpirationSeconds);
    engine::Task<bool> Activate();

    Simulation& _simulation;
    std::map<std::string, std::string> _defaults;
    engine::Json _fetched;
    engine::Json _active;
    LastFetchStatus _status = LastFetchStatus::Pending;
};

}  // namespace sdk
