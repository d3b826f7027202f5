#pragma once

#include <algorithm>
#include <fmt/format.h>
#include <stdexcept>
#include <string>

#include "engine/data/http/Address.h"

// Checks the bounds of values that come from outside. The first forms put a default in the place of a value
// that breaks them; those with a name refuse the whole text.
namespace data::Validation {

template <class T>
bool IsEqual(const T& value, const T& target) {
    return value == target;
}
template <class T>
bool IsGreaterOrEqual(const T& value, const T& min) {
    return value >= min;
}
template <class T>
bool IsSmallerOrEqual(const T& value, const T& max) {
    return value <= max;
}
// The bounds may come in either order. Equal bounds make an empty range.
template <class T>
bool IsInRange(const T& value, const T& min, const T& max) {
    return min != max && std::min(min, max) <= value && value <= std::max(min, max);
}

template <class T>
T ValidateLowerBound(const T& value, const T& min, const T& byDefault) {
    return IsGreaterOrEqual(value, min) ? value : byDefault;
}
template <class T>
T ValidateUpperBound(const T& value, const T& max, const T& byDefault) {
    return IsSmallerOrEqual(value, max) ? value : byDefault;
}
template <class T>
T ValidateRange(const T& value, const T& min, const T& max, const T& byDefault) {
    return IsInRange(value, min, max) ? value : byDefault;
}

template <class T>
T ValidateEqualOrThrow(const T& value, const T& target, std::string_view name) {
    if (IsEqual(value, target)) return value;
    throw std::out_of_range(fmt::format("{} is not equal to target value: {}", name, target));
}
template <class T>
T ValidateLowerBoundOrThrow(const T& value, const T& min, std::string_view name) {
    if (IsGreaterOrEqual(value, min)) return value;
    throw std::out_of_range(fmt::format("{} is smaller than min value: {}", name, min));
}
template <class T>
T ValidateUpperBoundOrThrow(const T& value, const T& max, std::string_view name) {
    if (IsSmallerOrEqual(value, max)) return value;
    throw std::out_of_range(fmt::format("{} is greater than max value: {}", name, max));
}
template <class T>
T ValidateRangeOrThrow(const T& value, const T& min, const T& max, std::string_view name) {
    if (IsInRange(value, min, max)) return value;
    throw std::out_of_range(fmt::format("{} is out of valid range: [{}, {}]", name, min, max));
}

inline std::string ValidateURL(const std::string& text) {
    const auto address = engine::Address::Parse(text);
    if (address && address->IsWeb()) return text;
    throw std::invalid_argument("Invalid url " + text);
}

}  // namespace data::Validation
