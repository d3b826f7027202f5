#pragma once

#include <functional>
#include <stdexcept>
#include <string>
#include <type_traits>

#include "engine/base/Event.h"

namespace data {

// The type in which a value is passed to the listeners of its change.
template <class T>
using Heard = std::conditional_t<std::is_trivially_copyable_v<T>, T, const T&>;

// A value that others can read, set and watch, wherever it is kept.
template <class T>
class IValueContainer {
public:
    virtual ~IValueContainer() = default;
    virtual T Value() const = 0;
    virtual void SetValue(const T& value) = 0;
    operator T() const { return Value(); }

    // This is raised with the old value and the new one on every set, also when they are equal.
    engine::Event<Heard<T>, Heard<T>> Changed;
};

// A value that may be missing and then has a default.
template <class T>
class INullableValueContainer : public IValueContainer<T> {
public:
    virtual bool HasValue() const = 0;
    virtual void DeleteValue() = 0;  // raises no event
};

// A family of values, each with a key of its own. `Changed` tells the key first.
template <class Key, class T>
class IKeyedValueContainer {
public:
    virtual ~IKeyedValueContainer() = default;
    virtual T Get(const Key& key) const = 0;
    virtual void Set(const Key& key, const T& value) = 0;

    engine::Event<Heard<Key>, Heard<T>, Heard<T>> Changed;
};

template <class Key, class T>
class IKeyedNullableValueContainer : public IKeyedValueContainer<Key, T> {
public:
    virtual bool HasValue(const Key& key) const = 0;
    virtual void DeleteValue(const Key& key) = 0;
};

// A value that is kept in memory only.
template <class T>
class ValueContainer final : public IValueContainer<T> {
public:
    explicit ValueContainer(T value = {}) : _value(std::move(value)) {}

    T Value() const override { return _value; }
    void SetValue(const T& value) override {
        const T newValue = value;
        const T old = std::exchange(_value, newValue);
        this->Changed.Raise(old, newValue);
    }

private:
    T _value;
};

// A value that is computed by a function at every read. `Changed` is raised only by sets that come through
// here.
template <class T>
class FuncValueContainer final : public IValueContainer<T> {
public:
    // The name, "GenericStorage.LastVersion", is for the error of a set without a setter.
    FuncValueContainer(std::string name, std::function<T()> getter,
                       std::function<void(const T&)> setter = nullptr)
        : _name(std::move(name)), _getter(std::move(getter)), _setter(std::move(setter)) {}

    T Value() const override { return _getter(); }
    void SetValue(const T& value) override {
        if (!_setter) throw std::logic_error("FuncValueContainer for " + _name + " has no setter");
        const T old = Value();
        _setter(value);
        this->Changed.Raise(old, value);
    }

private:
    std::string _name;
    std::function<T()> _getter;
    std::function<void(const T&)> _setter;
};

}  // namespace data
