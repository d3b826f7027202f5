/*
 * Turns the states of a provider into delayed loads, with a wait that depends on the number of
 * attempts.
 */
#include "services/ads/mediation/PreloadHandler.h"

#include <algorithm>
#include <cmath>

#include "engine/async/Waits.h"

namespace ads {

float DefaultPreloadDelayHandler::PreloadDelay(int attempt) const {
    // With base 2 and highest power 6, attempt 3 waits 8 seconds and attempt 9 waits 64.
    return std::pow(static_cast<float>(_baseAttemptTime),
                    static_cast<float>(std::min(attempt, _maxAttemptPow)));
}

void PreloadHandler::Call(AdStates& state) {
    if (state == AdStates::Ready) {
        // Must precede the reset, which would lose the attempt's number.
        if (_readyFunc) _readyFunc(_delayHandler->PreloadDelay(_retryAttemptTime));
        _retryAttemptTime = 0;
        return;
    }
    state = AdStates::Loading;
    Start(PreloadAfter(_delayHandler->PreloadDelay(++_retryAttemptTime)));
}

engine::Task<> PreloadHandler::PreloadAfter(float seconds) {
    co_await engine::Delay(seconds);
    _preloadFunc();
}

}  // namespace ads
