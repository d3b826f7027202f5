#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/lifecycle/AppListeners.h"
#include "core/time/Timers.h"

namespace core {

// Keeps the running timers up to date.
class ITimerManager {
public:
    virtual ~ITimerManager() = default;
    virtual void PlayTimer(std::shared_ptr<ITimer> timer) = 0;
    // Starts a named timer. If one already runs under this key, it gets the new end time.
    virtual std::shared_ptr<ITimer> PlayTimer(const std::string& key, engine::DateTime endTime) = 0;
    virtual void RemoveTimer(const std::shared_ptr<ITimer>& timer) = 0;
    virtual void RemoveTimer(const std::string& key) = 0;
};

class TimerManager final : public ITimerManager, public IAppPauseListener, public engine::Owner {
public:
    TimerManager() { Start(TickForEver()); }

    void PlayTimer(std::shared_ptr<ITimer> timer) override { _timers.push_back({{}, std::move(timer)}); }
    std::shared_ptr<ITimer> PlayTimer(const std::string& key, engine::DateTime endTime) override;
    void RemoveTimer(const std::shared_ptr<ITimer>& timer) override;
    void RemoveTimer(const std::string& key) override;

    // Updates the timers on return, since time went on while the game was in the background.
    void OnAppPause(bool isPaused) override {
        if (!isPaused) Tick();
    }

private:
    struct Entry {
        std::optional<std::string> key;  // a timer with a key leaves by itself when it is over
        std::shared_ptr<ITimer> timer;
    };

    engine::Task<> TickForEver();
    void Tick();
    void Update(const Entry& entry, engine::DateTime now);
    Entry* Find(const std::string& key);

    std::vector<Entry> _timers;
};

}  // namespace core
