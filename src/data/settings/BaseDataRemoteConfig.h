#pragma once

#include <string_view>

namespace data {

// Base of the settings that can be changed from outside, a JSON text each. A damaged member falls back to its
// default; only a text that is of no use at all throws, and then the settings stay as they were.
class BaseDataRemoteConfig {
public:
    virtual ~BaseDataRemoteConfig() = default;
    virtual void Parse(std::string_view json) = 0;
};

// Hands out the settings that apply now. A caller that keeps the object does not see later changes.
template <class T>
class IConfigProvider {
public:
    virtual ~IConfigProvider() = default;
    virtual const T& Get() = 0;
};

}  // namespace data
