#pragma once

#include <cstdint>
#include <variant>

#include "engine/base/DateTime.h"
#include "libs/docstorage/Text.h"

namespace docstorage {

// A value of one of the six types that a storage knows. `ValueKind` names them in the same order.
using StoredValue = std::variant<int, float, Text, bool, engine::DateTime, std::int64_t>;
enum class ValueKind { Int, Float, String, Bool, DateTime, Long };

inline ValueKind KindOf(const StoredValue& value) {
    return static_cast<ValueKind>(value.index());
}
// Returns the zero of the value's type: 0, no text, false or the first moment.
StoredValue ZeroLike(const StoredValue& value);

// Like `==`, except that two floats that are both not a number are the same.
template <class T>
bool AreSame(const T& a, const T& b) {
    return a == b || (a != a && b != b);
}

// The text is the same in every language: "-42", "1.5", "True", and the ticks of a date.
Text ToStoredText(const StoredValue& value);
// Reads such a text. A long or a date that does not parse throws; the other types give their zero.
StoredValue FromStoredText(const std::string& text, ValueKind kind);

}  // namespace docstorage
