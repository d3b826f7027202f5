/*
 * Runs one offer from start to cooldown. A view's request passes the checks of settings and
 * cooldown, then a random suitable offer gets a timer and is started; acceptance or the timer ends
 * it and begins the cooldown. The running offer lives in _offer, its name and end time in storage,
 * so that OnAppLoaded can take it up again.
 */
#include "meta/offers/OffersManager.h"

#include <algorithm>

#include "core/time/Timers.h"
#include "engine/base/Random.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/OfferEvents.h"
#include "meta/offers/OffersSettings.h"
#include "meta/offers/OffersStorage.h"
#include "meta/offers/OffersTimerController.h"

namespace meta {

OffersManager::OffersManager(const engine::All<IOffer>& offers, OffersTimerController& timers,
                             data::IConfigProvider<OffersSettings>& settings,
                             analytics::AnalyticEvents& analytics, data::IDatabase& database)
    : _offers(offers),
      _timers(timers),
      _settings(settings),
      _analytics(analytics),
      _activeOffer(database.Get<OffersStorage>().ActiveOffer) {}

std::shared_ptr<core::ITimer> OffersManager::OfferTimer() {
    return _timers.GetOfferTimer();
}

std::shared_ptr<core::ITimer> OffersManager::CooldownTimer() {
    return _timers.GetCooldownTimer();
}

// Goes on with the offer of the last run.
void OffersManager::OnAppLoaded() {
    // This local pointer keeps the timer alive during StartOffer, where an expired offer ends at
    // once and the controller lets go of its own.
    const auto timer = _timers.GetOfferTimer();
    if (!timer) return;
    if (IOffer* offer = Find(_activeOffer)) return StartOffer(*offer, *timer);
    // The stored offer was made by another version of the game. Its timer would block the next offer.
    _timers.CompleteOffer();
    _activeOffer.DeleteValue();
}

IOffer* OffersManager::Find(const std::string& name) const {
    const auto found = std::ranges::find(_offers, name, &IOffer::Name);
    return found == _offers.end() ? nullptr : *found;
}

IOffer* OffersManager::GetOrCreateOffer() {
    // A running offer is returned even if the settings have been switched off since; they stop new
    // ones only.
    if (!_offer) TryStartOffer();
    return _offer;
}

void OffersManager::TryStartOffer() {
    if (!_settings.Get().Enabled) return;
    // Comes before the check, so that a cooldown made too long by a changed clock or setting is
    // cut first.
    _timers.LimitCooldown(_settings.Get().DelayToRepeatShow);
    const auto cooldown = _timers.GetCooldownTimer();
    if (cooldown && !cooldown->IsCompleted()) return;
    // Forgets the finished cooldown, even if no offer is found below.
    _timers.CompleteCooldown();

    IOffer* offer = ChooseOffer();
    if (!offer) return;
    const auto timer = _timers.PlayOfferTimer(_settings.Get().Duration);
    if (!timer) return;
    StartOffer(*offer, *timer);
    // Reported here and not in StartOffer, so an offer resumed after a restart is not counted as
    // shown again.
    _analytics.GetEvent<OfferEvent>().Show(_offer);
}

// Picks a random offer among those that suit the player.
IOffer* OffersManager::ChooseOffer() const {
    // Shuffles a copy and leaves the manager's own list alone. The first match after the shuffle
    // is then a fair pick among the suitable offers.
    std::vector<IOffer*> offers = _offers;
    engine::Random::Shared().Shuffle(offers);
    const auto found = std::ranges::find_if(offers, [this](const IOffer* offer) {
        // AlwaysActive skips the test of the player, not the offer's own switch.
        return offer->Enabled() && (_settings.Get().AlwaysActive || offer->IsAvailable());
    });
    return found == offers.end() ? nullptr : *found;
}

void OffersManager::StartOffer(IOffer& offer, core::ITimer& timer) {
    // Set first, because EndOffer does nothing without it. The timer callback comes last, so that
    // listeners hear of the start before a possible immediate end.
    _offer = &offer;
    offer.Accepted.Subscribe(this, &OffersManager::EndOffer);
    offer.Enable();
    _activeOffer.SetValue(offer.Name());
    OfferStarted.Raise();
    // The callback runs at once, so an offer that expired while the game was closed ends here.
    timer.AddCallbacks(this, [this](std::int64_t seconds) { OnOfferTimerUpdate(seconds); });
}

void OffersManager::OnOfferTimerUpdate(std::int64_t seconds) {
    // Below zero means that time is up. Until then the remaining time is checked against the full
    // duration at each update.
    if (seconds >= 0) return _timers.LimitOffer(_settings.Get().Duration);
    // Has to precede EndOffer, which clears _offer.
    _analytics.GetEvent<OfferEvent>().Expired(_offer);
    EndOffer();
}

void OffersManager::EndOffer() {
    if (!_offer) return;
    // Must happen before CompleteOffer, which drops the timer.
    if (const auto timer = _timers.GetOfferTimer()) timer->RemoveCallbacks(this);
    _offer->Accepted.Unsubscribe(this);
    _offer->Disable();
    _offer = nullptr;
    _activeOffer.DeleteValue();
    // The cooldown counts from the true end. An offer that ran out at 20:00 with a delay of 12
    // hours blocks until 08:00, even if the game is opened at 07:00. It is set before OfferEnded,
    // so a listener that asks for an offer meets the cooldown.
    _timers.Cooldown(_timers.CompleteOffer(), _settings.Get().DelayToRepeatShow);
    OfferEnded.Raise();
}

}  // namespace meta
