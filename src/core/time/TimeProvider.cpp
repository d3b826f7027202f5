/*
 * Keeps the game's current clock and runs the loop that watches a clock for passing minutes, hours
 * and days.
 */
#include "core/time/TimeProvider.h"

#include <stdexcept>

#include "engine/async/Waits.h"

namespace core {

using namespace engine;

ITimeProvider* TimeProvider::_provider = nullptr;

ITimeProvider& TimeProvider::Provider() {
    if (!_provider) throw std::logic_error("the game's clock is not set yet");
    return *_provider;
}

Task<> TimeProviderBase::Watch(CancellationToken token) {
    if (token.IsCancelled()) co_return;
    co_await NextFrame();
    DateTime now = Now();
    do {
        // Aims one millisecond past the next full second: at 250 ms it waits 0.751 s. The wait is
        // at least 2 ms.
        co_await Delay((1001 - now.Millisecond()) / 1000.0, {.token = token});
        const DateTime before = now;
        now = Now();
        Compare(before, now);
    } while (!token.IsCancelled());
}

void TimeProviderBase::Compare(const DateTime& before, const DateTime& now) {
    const bool isNewDay = now.Date() != before.Date();
    // A larger change carries down to the smaller ones, so a jump of exactly one day, with hour
    // and minute unchanged, still raises all three events.
    const bool isNewHour = isNewDay || now.Hour() != before.Hour();
    const bool isNewMinute = isNewHour || now.Minute() != before.Minute();
    if (isNewMinute) MinutePassed.RaiseAll();
    if (isNewHour) HourPassed.RaiseAll();
    if (isNewDay) DayPassed.RaiseAll();
}

}  // namespace core
