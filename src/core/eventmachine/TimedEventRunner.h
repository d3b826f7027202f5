#pragma once

#include "core/eventmachine/IEventRunner.h"
#include "core/eventmachine/ITimedEvent.h"

namespace core {

// Moves a timed event through its states. A feature's runner overrides the steps it needs and calls the ones
// here. It also passes the game's clock, which testers can move:
//
//     void Update() override { TimedEventRunner::Update(_time.Now()); }
template <std::derived_from<ITimedEvent> T>
class TimedEventRunner : public IEventRunnerT<T> {
public:
    explicit TimedEventRunner(std::shared_ptr<T> event) : _event(std::move(event)) {}

    T& Event() const final { return *_event; }
    // Returns the event as a shared pointer, for views that show it after its end.
    const std::shared_ptr<T>& SharedEvent() const { return _event; }
    bool IsFinished() const final { return _isFinished; }

    void Initialize() override {}
    void Update() override { Update(engine::DateTime::Now()); }
    // One call may carry the event through several states.
    void Update(engine::DateTime now) {
        if (_event->State() == EventState::None) UpdateEmptyState(now);
        if (_event->State() == EventState::Preparation) UpdatePreparation(now);
        if (_event->State() == EventState::Active) UpdateActive(now);
        if (_event->State() == EventState::Completed) UpdateCompleted(now);
        if (_event->State() == EventState::Ended) _isFinished = true;
    }

    virtual void End() {
        _event->End();
        _isFinished = true;
    }
    virtual void Cancel() {
        _event->Cancel();
        _isFinished = true;
    }
    void Dispose() override { _event->Dispose(); }

protected:
    virtual void UpdateEmptyState(engine::DateTime now) { Prepare(now); }
    virtual void UpdatePreparation(engine::DateTime now) {
        if (now >= _event->StartTime()) Start(now);
    }
    virtual void UpdateActive(engine::DateTime now) {
        now >= _event->EndTime() ? Complete(now) : UpdateEvent(now);
    }
    // A completed event stays until its feature ends it, mostly when the player has seen the result.
    virtual void UpdateCompleted(engine::DateTime) {}

    virtual void Prepare(engine::DateTime) { _event->Prepare(); }
    virtual void Start(engine::DateTime) { _event->Start(); }
    virtual void Complete(engine::DateTime) { _event->Complete(); }
    virtual void UpdateEvent(engine::DateTime) { _event->Update(); }

private:
    std::shared_ptr<T> _event;
    bool _isFinished = false;
};

}  // namespace core
