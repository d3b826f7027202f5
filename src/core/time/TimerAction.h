#pragma once

#include <functional>
#include <memory>

namespace core {

// Runs an action after a delay, once or again and again. Starting it anew begins the delay anew.
class ITimerAction {
public:
    virtual ~ITimerAction() = default;
    virtual void Start() = 0;
    virtual void Stop() = 0;
    virtual bool IsRunning() const = 0;
};

// The action may stop, start and even destroy the timer.
class TimerAction final : public ITimerAction {
public:
    // Without an action it throws `std::invalid_argument`.
    TimerAction(std::function<void()> executeAction, float delay, bool isLoop);
    ~TimerAction() override { Stop(); }

    void Start() override;
    void Stop() override;
    bool IsRunning() const override;

private:
    struct Run;

    std::function<void()> _executeAction;
    double _delay;
    bool _isLoop;
    std::shared_ptr<Run> _run;
};

}  // namespace core
