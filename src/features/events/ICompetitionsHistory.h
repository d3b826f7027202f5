#pragma once

#include "engine/base/Event.h"

namespace events {

// The places that the player took in past competitions.
class ICompetitionsHistory {
public:
    virtual ~ICompetitionsHistory() = default;
    engine::Event<> Changed;
};

}  // namespace events
