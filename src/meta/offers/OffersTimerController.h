#pragma once

#include <memory>
#include <string>

#include "data/storage/ValueData.h"

namespace core {
class ITimer;
class ITimerManager;
}  // namespace core
namespace data {
class IDatabase;
}

namespace meta {

// The two timers of offers: how long one stays and how long none follows. They go on while the game is
// closed.
class OffersTimerController final {
public:
    OffersTimerController(core::ITimerManager& timers, data::IDatabase& database);

    std::shared_ptr<core::ITimer> GetOfferTimer() { return _offer.GetTimer(); }
    std::shared_ptr<core::ITimer> GetCooldownTimer() { return _cooldown.GetTimer(); }

    // Starts the offer's timer. Returns null while another one is running.
    std::shared_ptr<core::ITimer> PlayOfferTimer(int hours);
    std::shared_ptr<core::ITimer> Cooldown(engine::DateTime start, int hours);

    // Shortens the timer to its full duration. More than that may be left when the clock has been set back.
    void LimitOffer(int hours) { _offer.Limit(hours); }
    void LimitCooldown(int hours) { _cooldown.Limit(hours); }

    // Ends the timer and returns when the offer ended: in the past if it ran out, or else now.
    engine::DateTime CompleteOffer() { return _offer.Complete(); }
    engine::DateTime CompleteCooldown() { return _cooldown.Complete(); }

private:
    // One timer with its stored end.
    class TimerController {
    public:
        TimerController(core::ITimerManager& timers, std::string name,
                        data::ValueData<engine::DateTime>& endTime)
            : _timers(timers), _name(std::move(name)), _endTime(endTime) {}

        std::shared_ptr<core::ITimer> GetTimer() { return _timer ? _timer : Play(_endTime.Value()); }
        std::shared_ptr<core::ITimer> Play(engine::DateTime endTime);
        std::shared_ptr<core::ITimer> Play(engine::TimeSpan duration);
        void Limit(int hours);
        engine::DateTime Complete();

    private:
        core::ITimerManager& _timers;
        std::string _name;
        data::ValueData<engine::DateTime>& _endTime;
        std::shared_ptr<core::ITimer> _timer;
    };

    TimerController _offer;
    TimerController _cooldown;
};

}  // namespace meta
