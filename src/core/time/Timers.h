#pragma once

#include <functional>
#include <string>

#include "core/time/TimeProvider.h"

namespace core {

// Counts down to a moment. Shows 0 around the end and -1 from half a second after it on.
class ITimer {
public:
    virtual ~ITimer() = default;
    // While the timer is not active, its seconds stay as they are.
    virtual bool Active() const = 0;
    virtual void SetActive(bool isActive) = 0;
    virtual engine::DateTime EndTime() const = 0;
    virtual void SetEndTime(engine::DateTime endTime) = 0;
    virtual std::int64_t Seconds() const = 0;
    bool IsCompleted() const { return Seconds() == -1; }

    // The listener hears the seconds at once and then at each update. It ends with its owner.
    virtual void AddCallbacks(engine::Owner* owner, std::function<void(std::int64_t)> callback) = 0;
    virtual void RemoveCallbacks(engine::Owner* owner) = 0;
    virtual void UpdateTimer(engine::DateTime now) = 0;
    // Drops all listeners.
    virtual void Dispose() = 0;
};

class TimerBase : public ITimer {
public:
    explicit TimerBase(engine::DateTime endTime) : _endTime(endTime) {}

    bool Active() const override { return _isActive; }
    void SetActive(bool isActive) override { _isActive = isActive; }
    engine::DateTime EndTime() const override { return _endTime; }
    void SetEndTime(engine::DateTime endTime) override { _endTime = endTime; }
    std::int64_t Seconds() const override { return _seconds; }

    void AddCallbacks(engine::Owner* owner, std::function<void(std::int64_t)> callback) override;
    void RemoveCallbacks(engine::Owner* owner) override { _callbacks.Unsubscribe(owner); }
    void UpdateTimer(engine::DateTime now) override;
    void Dispose() override { _callbacks.Clear(); }

private:
    engine::Event<std::int64_t> _callbacks;
    engine::DateTime _endTime;
    std::int64_t _seconds = 0;
    bool _isActive = true;
};

// A timer that its creator keeps and updates.
class ManualTimer final : public TimerBase {
public:
    using TimerBase::TimerBase;
};

// A timer that always reads its own clock and ignores the time passed to its update.
class TimeProvidedTimer final : public TimerBase {
public:
    TimeProvidedTimer(engine::DateTime endTime, ITimeProvider& provider)
        : TimerBase(endTime), _provider(provider) {}
    void UpdateTimer(engine::DateTime) override { TimerBase::UpdateTimer(_provider.Now()); }

private:
    ITimeProvider& _provider;
};

}  // namespace core
