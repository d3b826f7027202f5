#pragma once

#include <string>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "model/ComplexityType.h"

namespace model {

// "expert", as settings and stored keys name a difficulty.
inline std::string LowerName(ComplexityType difficulty) {
    return engine::ToLowerAscii(engine::EnumExtensions<ComplexityType>::ToString(difficulty));
}

}  // namespace model
