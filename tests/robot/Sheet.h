#pragma once

#include <span>
#include <string>

#include "engine/render/Picture.h"

namespace robot {

struct Shot {
    std::string caption;
    engine::Picture picture;
};
// Returns a sheet with small copies of all pictures side by side, for judging a motion or many screens at a
// glance.
engine::Picture MakeSheet(std::span<const Shot> shots, int columns);

struct Comparison {
    // This sheet shows the picture, the design, and one laid over the other: what only the picture has is
    // cyan, what only the design has is red.
    engine::Picture sheet;
    double difference;  // share of the pixels that look different
};
// A picture of another size is scaled to the design's.
Comparison Compare(const engine::Picture& picture, const engine::Picture& design);

}  // namespace robot
