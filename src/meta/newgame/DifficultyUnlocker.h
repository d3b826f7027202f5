#pragma once

#include "model/ComplexityType.h"

namespace meta {

// Says which difficulties the player may choose. All of them are open from the first day.
class DifficultyUnlocker final {
public:
    bool IsUnlocked(model::ComplexityType) const { return true; }
};

}  // namespace meta
