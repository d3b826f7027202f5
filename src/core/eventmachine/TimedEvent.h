#pragma once

#include "core/eventmachine/ITimedEvent.h"

namespace core {

// The name and state of an event. Each step sets the state, marks the event dirty and calls its hook.
class EventBase : public virtual IEvent {
public:
    static void Fields(auto& f) {
        f("Name", &EventBase::Name);
        f("State", &EventBase::_state);
        f("IsDirty", &EventBase::_isDirty);
    }

    const std::string& Name() const final { return _name; }
    EventState State() const final { return _state; }
    void SetState(EventState state) final { _state = state; }
    bool IsDirty() const final { return _isDirty; }
    void SetDirty(bool isDirty = true) final { _isDirty = isDirty; }

    void Prepare() override { Enter(EventState::Preparation, &EventBase::OnPrepared); }
    void Start() override { Enter(EventState::Active, &EventBase::OnStarted); }
    void Complete() override { Enter(EventState::Completed, &EventBase::OnCompleted); }
    void End() override { Enter(EventState::Ended, &EventBase::OnEnded); }
    void Cancel() final { Enter(EventState::Ended, &EventBase::OnCanceled); }
    void Update() override {}
    void Dispose() override {}

protected:
    explicit EventBase(std::string name) : _name(std::move(name)) {}

    virtual void OnPrepared() {}
    virtual void OnStarted() {}
    virtual void OnCompleted() {}
    virtual void OnEnded() {}
    virtual void OnCanceled() {}

private:
    void Enter(EventState state, void (EventBase::*hook)()) {
        _state = state;
        _isDirty = true;
        (this->*hook)();
    }

    std::string _name;
    EventState _state = EventState::None;
    bool _isDirty = false;
};

// The base of the events of all features. A derived class gives its name to this constructor, takes start and
// end in its own, and names in `Fields` what must survive a restart.
class TimedEvent : public EventBase, public ITimedEvent {
public:
    static void Fields(auto& f) {
        f("StartTime", &TimedEvent::StartTime);
        f("EndTime", &TimedEvent::EndTime);
        EventBase::Fields(f);
    }

    TimedEvent(std::string name, engine::DateTime startTime, engine::DateTime endTime)
        : EventBase(std::move(name)), _startTime(startTime), _endTime(endTime) {}

    engine::DateTime StartTime() const final { return _startTime; }
    engine::DateTime EndTime() const final { return _endTime; }

private:
    engine::DateTime _startTime;
    engine::DateTime _endTime;
};

}  // namespace core
