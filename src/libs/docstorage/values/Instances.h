#pragma once

#include <functional>
#include <memory>

#include "libs/docstorage/serialization/Serializers.h"

namespace docstorage {

template <class T>
using InstanceFactory = std::function<std::shared_ptr<T>()>;

// Returns the factory's object, or a plain new one if there is no factory or it returns null.
template <class T>
std::shared_ptr<T> BuildInstance(const InstanceFactory<T>& factory) {
    std::shared_ptr<T> instance = factory ? factory() : nullptr;
    return instance ? instance : std::make_shared<T>();
}

// Returns null if the text holds no object.
template <class T>
std::shared_ptr<T> ReadInstance(const ISerializer& serializer, const std::string& text) {
    std::optional<T> value = serializer.Deserialize<T>(text);
    return value ? std::make_shared<T>(std::move(*value)) : nullptr;
}

}  // namespace docstorage
