#pragma once

#include <algorithm>
#include <limits>

#include "data/storage/ValueData.h"

namespace data {

// Adds one to a stored count and returns the new count. A damaged one may be negative, and starts anew, or
// at the end of its type, and stays there.
template <class T>
T CountUp(ValueData<T>& count) {
    count.SetValue(std::clamp<T>(count.Value(), 0, std::numeric_limits<T>::max() - 1) + 1);
    return count.Value();
}

}  // namespace data
