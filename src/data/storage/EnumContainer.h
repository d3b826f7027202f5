#pragma once

#include "data/storage/ValueData.h"

namespace data {

// Shows a stored number as the member of an enumeration that it stands for.
template <class E>
FuncValueContainer<E> EnumContainer(std::string name, ValueData<int>& number) {
    return {std::move(name), [&number] { return static_cast<E>(number.Value()); },
            [&number](const E& value) { number.SetValue(static_cast<int>(value)); }};
}

}  // namespace data
