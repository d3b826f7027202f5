#pragma once

#include "engine/async/Task.h"
#include "sdk/attribution/AppsFlyer.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Every install counts as organic, unless "appsFlyer.conversion" is told to answer with other {"data": …}.
// The id is known at once, unless "appsFlyer.getId" has a {"delay": …}.
class SimulatedAppsFlyer final : public IAppsFlyer, public engine::Owner {
public:
    explicit SimulatedAppsFlyer(Simulation& simulation) : _simulation(simulation) {}

    void InitSDK(std::string developerKey, std::string appId) override;
    void SetIsDebug(bool isDebug) override;
    void SetHost(std::string prefix, std::string name) override;
    void EnableTCFDataCollection(bool isEnabled) override;
    void StartSDK() override;
    void StartAdRevenueConnector() override { _simulation.Record("appsFlyer.startAdRevenueConnector"); }
    void SubscribeForDeepLink() override;
    std::string GetAppsFlyerId() const override;
    void SendEvent(std::string name, engine::OrderedMap<std::string, std::string> values) override;
    void LogAdRevenue(const AdRevenue& revenue) override;
    void Log(std::string tag, std::string text) override;
    void SetOneLinkCustomDomains(std::vector<std::string> domains) override;
    void SetAppInviteOneLinkId(std::string id) override;
    engine::Completion<std::string> GenerateUserInviteLink(
        engine::OrderedMap<std::string, std::string> parameters) override;

    // Handles an address with which the game was opened. Addresses of other domains are ignored.
    void OpenLink(std::string address);

private:
    engine::Task<> SendConversionData();
    engine::Task<std::string> AnswerInviteLink(engine::OrderedMap<std::string, std::string> parameters);
    engine::Task<> Resolve(std::string address);

    Simulation& _simulation;
    std::string _id;
    double _idTime = 0;  // when the id becomes known, by the real clock
    std::string _inviteId;
    std::vector<std::string> _domains;
    std::vector<std::string> _unresolved;  // opened before the game asked for links
    bool _isSubscribed = false;
};

}  // namespace sdk
