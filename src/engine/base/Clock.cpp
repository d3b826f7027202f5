#include "engine/base/Clock.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <limits>

namespace engine {

namespace {

constexpr std::int64_t TicksPerSecond = 10'000'000;
constexpr std::int64_t UnixEpochTicks = 621'355'968'000'000'000;

const auto startOfProgram = std::chrono::steady_clock::now();

std::atomic<bool> stopped = false;
std::atomic<std::int64_t> stoppedRealTicks = 0;
std::atomic<std::int64_t> stoppedUtcTicks = 0;

constexpr double Never = std::numeric_limits<double>::infinity();
std::atomic<double> awaySince = Never;
std::atomic<double> secondsAway = 0;
int reasonsToBeAway = 0;

}  // namespace

double RealTime() {
    if (stopped) return static_cast<double>(stoppedRealTicks) / TicksPerSecond;
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - startOfProgram).count();
}

std::int64_t UtcTicks() {
    if (stopped) return stoppedUtcTicks;
    const auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
    return UnixEpochTicks + std::chrono::duration_cast<std::chrono::nanoseconds>(sinceEpoch).count() / 100;
}

double TimeInFront() {
    // Read in this order, a return at this moment can make the time too early but never too late.
    const double since = awaySince;
    return std::min(RealTime(), since) - secondsAway;
}

PlayerAway::PlayerAway() {
    if (++reasonsToBeAway == 1) awaySince = RealTime();
}

PlayerAway::~PlayerAway() {
    if (--reasonsToBeAway > 0) return;
    secondsAway = secondsAway + RealTime() - awaySince;
    awaySince = Never;
}

void StopClocks(std::int64_t utcTicks) {
    // Real time restarts at zero. Otherwise the rounding of seconds, and so the frame in which a wait ends,
    // would differ from run to run.
    if (!stopped) stoppedRealTicks = 0;
    stoppedUtcTicks = utcTicks;
    stopped = true;
}

void AdvanceStoppedClocks(double seconds) {
    const std::int64_t ticks = std::llround(seconds * TicksPerSecond);
    stoppedRealTicks += ticks;
    stoppedUtcTicks += ticks;
}

void ReleaseClocks() {
    stopped = false;
}

}  // namespace engine
