#pragma once

#include <limits>
#include <utility>

#include "data/settings/ShellRemoteConfig.h"

namespace data {

// A setting that is a single value: bool, int or a text.
template <class T>
class GenericShellRemoteConfig : public ShellRemoteConfig {
public:
    GenericShellRemoteConfig(std::string nameKey, T value, analytics::AnalyticEvents& analytics)
        : ShellRemoteConfig(std::move(nameKey), analytics), _default(value), _value(std::move(value)) {}

    const T& Value() const { return _value; }

protected:
    std::string DefaultText() const override;
    void Parse(const std::string& text) override;
    void UpdateStateItem() override { _value = _temporaryRemoteValue; }

    // Throws to refuse a value.
    virtual void Check(const T&) const {}

private:
    T _default;
    T _value;
    T _temporaryRemoteValue = {};
};

// A whole number within bounds.
class IntShellRemoteConfig final : public GenericShellRemoteConfig<int> {
public:
    struct Bounds {
        int min = std::numeric_limits<int>::min();
        int max = std::numeric_limits<int>::max();
    };
    IntShellRemoteConfig(std::string nameKey, int value, Bounds bounds, analytics::AnalyticEvents& analytics)
        : GenericShellRemoteConfig(std::move(nameKey), value, analytics), _bounds(bounds) {}

protected:
    void Check(const int& value) const override;

private:
    Bounds _bounds;
};

}  // namespace data
