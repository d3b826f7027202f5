/*
 * Declares the simulated partners, which keep little state and leave their answers to the shared
 * Simulation. As Owners they hold the tasks that wait for those answers.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/ads/AdPartners.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Is ready a frame after its start, and bids for every request while it is online.
class SimulatedAmazonAds final : public IAmazonAds, public engine::Owner {
public:
    explicit SimulatedAmazonAds(Simulation& simulation) : _simulation(simulation) {}
    void Initialize(std::string appId) override { Start(InitializeAsync(std::move(appId))); }
    bool IsInitialized() const override { return _isInitialized; }
    void SetMediationNetwork(std::string name) override;
    // A bid does not look at IsInitialized, so it is answered even before the start has finished.
    engine::Completion<AmazonAnswer> RequestVideo(int width, int height, std::string slot) override;

private:
    engine::Task<> InitializeAsync(std::string appId);
    engine::Task<AmazonAnswer> Bid(int width, int height, std::string slot);

    // This is borrowed and has to outlive the object and its tasks.
    Simulation& _simulation;
    bool _isInitialized = false;
};

// Succeeds unless the answer to its one question carries an error.
class SimulatedAdQuality final : public IAdQuality, public engine::Owner {
public:
    explicit SimulatedAdQuality(Simulation& simulation) : _simulation(simulation) {}
    engine::Completion<std::optional<AdQualityError>> Initialize(std::string appKey,
                                                                 std::string userId) override;

private:
    engine::Task<std::optional<AdQualityError>> InitializeAsync(std::string userId);

    Simulation& _simulation;
};

}  // namespace sdk
