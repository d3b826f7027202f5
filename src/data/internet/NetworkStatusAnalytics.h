#pragma once

#include "engine/container/Container.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {

class IInternetManager;

// Reports whether the player is online, at the start and at each change.
class NetworkStatusAnalytics final : public engine::Owner, public engine::IInitializable {
public:
    NetworkStatusAnalytics(analytics::AnalyticEvents& analytics, IInternetManager& internetManager)
        : _analytics(analytics), _internetManager(internetManager) {}
    void Initialize() override;

private:
    void UpdateStatus();

    analytics::AnalyticEvents& _analytics;
    IInternetManager& _internetManager;
};

}  // namespace data
