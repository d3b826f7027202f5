/*
 * Listens to the trophy providers and, on a grant from one of them, reports the sum over them all
 * as a user property.
 */
#include "meta/profile/TrophiesAnalyticsController.h"

#include "engine/base/Numbers.h"
#include "features/collections/trophies/ITrophyProvider.h"

namespace meta {

void TrophiesEarnedUserProperty::Send(int count) const {
    Report(analytics::UserPropertyData("trophies_earned", count, false, analytics::AnalyticsType::AppMetric));
}

TrophiesAnalyticsController::TrophiesAnalyticsController(
    const engine::All<trophies::ITrophyProvider>& providers, analytics::AnalyticEvents& analytics)
    : _providers(providers), _analytics(analytics) {
    for (trophies::ITrophyProvider* provider : _providers)
        provider->OnTrophyGranted.Subscribe(this, &TrophiesAnalyticsController::OnTrophyGranted);
}

void TrophiesAnalyticsController::OnTrophyGranted() {
    std::int64_t count = 0;
    // Counted afresh rather than raised by one, so a provider must have updated its count before
    // it raises the event.
    for (const trophies::ITrophyProvider* provider : _providers) count += provider->GetTrophiesCount();
    _analytics.GetEvent<TrophiesEarnedUserProperty>().Send(engine::ToInt(count));
}

}  // namespace meta
