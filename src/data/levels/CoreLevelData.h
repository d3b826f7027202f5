#pragma once

#include <string>

#include "model/ComplexityType.h"

namespace data {

// The place of a classic level in the sets of its difficulty.
struct CoreLevelKey {
    model::ComplexityType difficulty;
    int index;
    friend auto operator<=>(const CoreLevelKey&, const CoreLevelKey&) = default;
};

// The text of a level and the set it came from. Without a text it stands for no level.
struct CoreLevelData {
    std::string level = {};
    model::ComplexityType difficulty = model::ComplexityType::Easy;
    std::string version = {};
    int index = 0;

    bool IsValid() const { return !level.empty(); }
};

}  // namespace data
