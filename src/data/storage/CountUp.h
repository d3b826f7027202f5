#pragma once

#include <algorithm>
#include <limits>

#include "data/storage/ValueData.h"

namespace data {

// Adds one to a stored count and returns the new count. A damaged count starts anew if it is negative, and
// stays as it is at the maximum of its type.
template <class T>
T CountUp(ValueData<T>& count) {
    count.SetValue(std::clamp<T>(count.Value(), 0, std::numeric_limits<T>::max() - 1) + 1);
    return count.Value();
}

}  // namespace data
