#pragma once

#include <vector>

#include "engine/render/Picture.h"

namespace robot {

// All pictures small beside each other, each with its time, to judge a motion at a glance.
engine::Picture MakeFilmSheet(const std::vector<engine::Picture>& pictures, double interval);

struct Comparison {
    // The picture, the mock, and one over the other: what only the picture has is cyan, what only the mock
    // has is red.
    engine::Picture sheet;
    double difference;  // share of the pixels that look different
};
// A picture of another size is scaled to the mock's.
Comparison Compare(const engine::Picture& picture, const engine::Picture& mock);

}  // namespace robot
