#pragma once

#include <utility>

#include "engine/base/DateTime.h"
#include "engine/base/Random.h"

namespace core::Sort {

// Puts a list into a random order; with `guaranteed` into another one than before. The same seed gives the
// same order.
template <class List>
void SortRandom(List& list, bool guaranteed, std::uint64_t seed) {
    const int count = static_cast<int>(list.size());
    if (count <= 1) return;
    engine::Random random(seed);
    bool hasMoved = false;
    for (int i = 0; i < count - 1; ++i) {
        const int j = random.Range(i, count);
        if (j == i) continue;
        std::swap(list[i], list[j]);
        hasMoved = true;
    }
    if (guaranteed && !hasMoved) std::swap(list[0], list[random.Range(1, count)]);
}
template <class List>
void SortRandom(List& list, bool guaranteed = false) {
    SortRandom(list, guaranteed, static_cast<std::uint64_t>(engine::DateTime::Now().Millisecond()));
}

}  // namespace core::Sort
