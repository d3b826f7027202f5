#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/base/DateTime.h"
#include "engine/base/Event.h"

namespace core {

// A clock that tells when a minute, an hour or a day has passed. A new hour is a new minute too, and a new
// day is all three.
class ITimeProvider {
public:
    virtual ~ITimeProvider() = default;
    virtual engine::DateTime Now() const = 0;  // local

    engine::Event<> MinutePassed;
    engine::Event<> HourPassed;
    engine::Event<> DayPassed;
};

// Looks at its clock just after each full second. The first look comes a frame after the start, when the
// class is complete.
class TimeProviderBase : public ITimeProvider, public engine::Owner {
protected:
    explicit TimeProviderBase(engine::CancellationToken token) { Start(Watch(std::move(token))); }

private:
    engine::Task<> Watch(engine::CancellationToken token);
    void Compare(const engine::DateTime& before, const engine::DateTime& now);
};

class DefaultTimeProvider final : public TimeProviderBase {
public:
    explicit DefaultTimeProvider(engine::CancellationToken token) : TimeProviderBase(std::move(token)) {}
    engine::DateTime Now() const override { return engine::DateTime::Now(); }
};

// The game's clock. All that depends on the date asks it, so that testers can travel in time.
class TimeProvider {
public:
    // Throws if no provider is set yet. The time itself can be asked for from the first moment.
    static ITimeProvider& Provider();
    // Pass null when the provider is destroyed.
    static void SetProvider(ITimeProvider* provider) { _provider = provider; }

    static engine::DateTime Now() { return _provider ? _provider->Now() : engine::DateTime::Now(); }
    static std::int64_t Timestamp() { return Now().Ticks(); }

private:
    static ITimeProvider* _provider;
};

}  // namespace core
