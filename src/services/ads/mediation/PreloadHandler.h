#pragma once

#include <functional>
#include <memory>

#include "engine/async/Task.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

class IPreloadDelayHandler {
public:
    virtual ~IPreloadDelayHandler() = default;
    // Returns the seconds to wait before this attempt, counted from 1.
    virtual float PreloadDelay(int attempt) const = 0;
};

// Waits ever longer: with base 2, for 2, 4, 8 … seconds, up to the highest power.
class DefaultPreloadDelayHandler final : public IPreloadDelayHandler {
public:
    DefaultPreloadDelayHandler(int baseTime, int maxPow)
        : _baseAttemptTime(baseTime), _maxAttemptPow(maxPow) {}
    float PreloadDelay(int attempt) const override;

private:
    int _baseAttemptTime;
    int _maxAttemptPow;
};

// Schedules the loads of a provider and counts the attempts since it last had an ad.
class PreloadHandler final : public engine::Owner {
public:
    PreloadHandler(std::function<void(float delay)> readyFunc, std::function<void()> preloadFunc,
                   std::shared_ptr<const IPreloadDelayHandler> delayHandler)
        : _readyFunc(std::move(readyFunc)),
          _preloadFunc(std::move(preloadFunc)),
          _delayHandler(std::move(delayHandler)) {}

    // `Ready` ends the attempts. Any other state becomes `Loading` and schedules one more, also when an
    // earlier one still waits.
    void Call(AdStates& state);

private:
    engine::Task<> PreloadAfter(float seconds);

    std::function<void(float)> _readyFunc;
    std::function<void()> _preloadFunc;
    std::shared_ptr<const IPreloadDelayHandler> _delayHandler;
    int _retryAttemptTime = 0;
};

}  // namespace ads
