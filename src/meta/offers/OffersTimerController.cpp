/*
 * Keeps the offer and cooldown timers, each backed by a stored end time. Playing a timer stores
 * its end, and GetTimer rebuilds it from there after a restart, so time passes while the game is
 * closed. Completing it clears both the timer and the stored end.
 */
#include "meta/offers/OffersTimerController.h"

#include "core/time/TimerManager.h"
#include "meta/offers/OffersStorage.h"

namespace meta {

using namespace engine;
using core::TimeProvider;

namespace {

// A result beyond the end of the calendar is clamped to that end.
DateTime After(DateTime start, TimeSpan duration) {
    // The room left is worked out before adding, so the sum itself can't overflow.
    return start + std::min(duration, DateTime(DateTime::MaxTicks) - start);
}

}  // namespace

OffersTimerController::OffersTimerController(core::ITimerManager& timers, data::IDatabase& database)
    : _offer(timers, "offer_timer", database.Get<OffersStorage>().OfferEndTime),
      _cooldown(timers, "offer_cooldown_timer", database.Get<OffersStorage>().CooldownEndTime) {}

std::shared_ptr<core::ITimer> OffersTimerController::PlayOfferTimer(int hours) {
    return _offer.Play(TimeSpan::FromHours(hours));
}

std::shared_ptr<core::ITimer> OffersTimerController::Cooldown(DateTime start, int hours) {
    return _cooldown.Play(After(start, TimeSpan::FromHours(hours)));
}

std::shared_ptr<core::ITimer> OffersTimerController::TimerController::Play(DateTime endTime) {
    // The default moment means that nothing is stored, so GetTimer gives null.
    if (endTime == DateTime()) {
        _timer = nullptr;
        return nullptr;
    }
    _endTime.SetValue(endTime);
    _timer = _timers.PlayTimer(_name, endTime);
    return _timer;
}

std::shared_ptr<core::ITimer> OffersTimerController::TimerController::Play(TimeSpan duration) {
    if (_timer) return nullptr;
    // Ends one second early: 24 hours from 12:00:00 end at 11:59:59. Limit, which compares with
    // the full 24 hours, thus leaves a fresh timer alone.
    return Play(After(TimeProvider::Now(), duration) - TimeSpan::FromSeconds(1));
}

void OffersTimerController::TimerController::Limit(int hours) {
    // Also applies to a lowered setting: with 20 hours left and a new limit of 12, the timer is
    // replaced by one of 12 hours less a second.
    const DateTime latest = After(TimeProvider::Now(), TimeSpan::FromHours(hours));
    if (const auto timer = GetTimer(); timer && timer->EndTime() > latest)
        Play(latest - TimeSpan::FromSeconds(1));
}

DateTime OffersTimerController::TimerController::Complete() {
    // Fetched before the stored end is cleared, as it may have to be rebuilt from it.
    const auto timer = GetTimer();
    _timer = nullptr;
    _endTime.SetValue({});
    return timer && timer->IsCompleted() ? timer->EndTime() : TimeProvider::Now();
}

}  // namespace meta
