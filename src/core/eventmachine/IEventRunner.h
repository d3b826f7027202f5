#pragma once

#include "core/eventmachine/IEvent.h"
#include "engine/base/Owner.h"

namespace core {

// The behaviour of one event. Its lifetime ends when it leaves the machine, which a cloud save causes too, so
// others keep it in a `Ref`.
class IEventRunner : public engine::Owner {
public:
    virtual IEvent& Event() const = 0;
    // A finished runner leaves the machine with the next pass.
    virtual bool IsFinished() const = 0;
    // This is called once, for a new event as for a loaded one.
    virtual void Initialize() = 0;
    // This is called in each frame. A runner that throws here is dropped together with its event.
    virtual void Update() = 0;
    virtual void Dispose() = 0;
};

template <class T>
class IEventRunnerT : public IEventRunner {
public:
    T& Event() const override = 0;
};

}  // namespace core
