/*
 * Declares a user property for the number of trophies and the controller that sends it. The
 * controller works through its subscriptions alone, so it just has to be kept alive.
 */
#pragma once

#include <vector>

#include "engine/container/Container.h"
#include "services/analytics/AnalyticEvent.h"

namespace trophies {
class ITrophyProvider;
}

namespace meta {

class TrophiesEarnedUserProperty final : public analytics::AnalyticEvent {
public:
    explicit TrophiesEarnedUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(int count) const;
};

// Reports how many trophies the player has in all, whenever he wins one.
class TrophiesAnalyticsController final : public engine::Owner {
public:
    TrophiesAnalyticsController(const engine::All<trophies::ITrophyProvider>& providers,
                                analytics::AnalyticEvents& analytics);

private:
    void OnTrophyGranted();

    // Pointers without ownership: the providers must outlive the controller.
    std::vector<trophies::ITrophyProvider*> _providers;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace meta
