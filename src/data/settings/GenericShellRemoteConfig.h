#pragma once

#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

#include "data/settings/ShellRemoteConfig.h"

namespace data {

using ShellList = std::vector<ShellRemoteConfig*>;

// A setting that is a single value: bool, int, float or a text. It joins the list of all settings when it is
// made, so that none is forgotten there.
template <class T>
class GenericShellRemoteConfig : public ShellRemoteConfig {
public:
    GenericShellRemoteConfig(std::string nameKey, T value, analytics::AnalyticEvents& analytics,
                             ShellList& all)
        : ShellRemoteConfig(std::move(nameKey), analytics), _default(value), _value(std::move(value)) {
        all.push_back(this);
    }

    virtual T Value() const { return _value; }
    // Returns the nearest value that the setting would take.
    virtual T CheckValid(T value) const { return value; }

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
        int bias = 0;  // is added to the value after its check
    };
    IntShellRemoteConfig(std::string nameKey, int value, Bounds bounds, analytics::AnalyticEvents& analytics,
                         ShellList& all)
        : GenericShellRemoteConfig(std::move(nameKey), value, analytics, all), _bounds(bounds) {}

    int Value() const override { return GenericShellRemoteConfig::Value() + _bounds.bias; }
    int CheckValid(int value) const override { return std::clamp(value, _bounds.min, _bounds.max); }

protected:
    void Check(const int& value) const override;

private:
    Bounds _bounds;
};

// A number that is multiplied before the game uses it, for example from percent to a share.
class FloatShellRemoteConfig final : public GenericShellRemoteConfig<float> {
public:
    FloatShellRemoteConfig(std::string nameKey, float value, float multiply,
                           analytics::AnalyticEvents& analytics, ShellList& all)
        : GenericShellRemoteConfig(std::move(nameKey), value, analytics, all), _multiply(multiply) {}

    float Value() const override { return GenericShellRemoteConfig::Value() * _multiply; }

private:
    float _multiply;
};

}  // namespace data
