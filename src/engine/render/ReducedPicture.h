#pragma once

#include <optional>
#include <string_view>

#include "engine/render/Picture.h"

namespace engine {

// A picture that may have fewer pixels than its file.
struct ReducedPicture {
    Picture picture;
    int fullWidth = 0;
    int fullHeight = 0;
};

// Like `DecodePicture`, but halves the sides of a JPEG while they stay at least as long as the given ones.
std::optional<ReducedPicture> DecodeReduced(std::string_view bytes, int leastWidth, int leastHeight);

}  // namespace engine
