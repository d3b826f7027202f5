/*
 * Declares the manager that views ask for offers. It chooses among the injected offers, leaves all
 * timing to OffersTimerController and keeps the name of the running offer in the database, so that
 * an offer survives a restart.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "data/storage/ValueData.h"
#include "engine/container/Container.h"
#include "meta/offers/IOffersManager.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}

namespace meta {

class OffersSettings;
class OffersTimerController;

// An offer begins only when a view asks for one. It ends when it is accepted or when its time is over.
class OffersManager final : public engine::Owner, public IOffersManager, public core::IAppLoadedListener {
public:
    OffersManager(const engine::All<IOffer>& offers, OffersTimerController& timers,
                  data::IConfigProvider<OffersSettings>& settings, analytics::AnalyticEvents& analytics,
                  data::IDatabase& database);

    // Just looks: unlike GetOrCreateOffer, it never starts an offer.
    IOffer* Offer() const override { return _offer; }
    IOffer* GetOrCreateOffer() override;
    std::shared_ptr<core::ITimer> OfferTimer() override;
    std::shared_ptr<core::ITimer> CooldownTimer() override;

    void OnAppLoaded() override;

private:
    IOffer* Find(const std::string& name) const;
    IOffer* ChooseOffer() const;
    void TryStartOffer();
    // Shared by new and resumed offers; the timer must already have been made.
    void StartOffer(IOffer& offer, core::ITimer& timer);
    void OnOfferTimerUpdate(std::int64_t seconds);
    void EndOffer();

    engine::All<IOffer> _offers;
    OffersTimerController& _timers;
    data::IConfigProvider<OffersSettings>& _settings;
    analytics::AnalyticEvents& _analytics;
    // Written and deleted together with _offer, except that after a restart it is set while _offer
    // is still null, until OnAppLoaded has run.
    data::ValueData<std::string>& _activeOffer;
    // Points to one of _offers and is not owned. Null means that no offer runs.
    IOffer* _offer = nullptr;
};

}  // namespace meta
