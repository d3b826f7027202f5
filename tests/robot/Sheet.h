#pragma once

#include <span>
#include <string>

#include "engine/render/Picture.h"

namespace robot {

struct Shot {
    std::string caption;
    engine::Picture picture;
};
// All pictures small beside each other, to judge a motion or many screens at a glance.
engine::Picture MakeSheet(std::span<const Shot> shots, int columns);

struct Comparison {
    // The picture, the mock, and one over the other: what only the picture has is cyan, what only the mock
    // has is red.
    engine::Picture sheet;
    double difference;  // share of the pixels that look different
};
// A picture of another size is scaled to the mock's.
Comparison Compare(const engine::Picture& picture, const engine::Picture& mock);

}  // namespace robot
