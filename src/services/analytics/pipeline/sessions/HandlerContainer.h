#pragma once

#include <array>
#include <memory>

#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/sessions/BiInternalEvents.h"

namespace bi {

// Decides when one of the pipeline's own events is due, and keeps that decision over restarts.
class IHandler {
public:
    virtual ~IHandler() = default;
    virtual bool Can() const = 0;
    virtual void Fire() = 0;
};

// Sends what is due of first launch, end of session and new session, in this order. A session ends with a
// long time without focus, or with the next start.
class HandlerContainer {
public:
    HandlerContainer(const Surroundings& around, BiInternalEvents& internalEvents);

    void FireEvents(bool hasFocus);
    // From now on the container sends what is due at each return of the focus, after the handlers have heard
    // of it.
    void SubscribeFocus();

private:
    const Surroundings& _around;
    std::array<std::unique_ptr<IHandler>, 3> _handlers;
};

}  // namespace bi
