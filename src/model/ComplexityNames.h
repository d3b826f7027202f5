#pragma once

#include <string>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "model/ComplexityType.h"

namespace model {

// Returns a name such as "expert", as settings and stored keys name a difficulty.
inline std::string LowerName(ComplexityType difficulty) {
    return engine::ToLowerAscii(engine::EnumExtensions<ComplexityType>::ToString(difficulty));
}

}  // namespace model
