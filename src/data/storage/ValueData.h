#pragma once

#include <map>
#include <string>

#include "data/storage/IStorage.h"
#include "data/storage/ValueContainers.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Format.h"

namespace data {

// One value that survives a restart, under its key in the store.
template <class T>
class ValueData : public INullableValueContainer<T> {
public:
    ValueData(IData<T>& data, std::string key, T defaultValue = {})
        : DefaultValue(std::move(defaultValue)), _data(data), _key(std::move(key)) {}

    T Value() const override { return _data.GetData(_key, DefaultValue); }
    void SetValue(const T& value) override {
        const T old = Value();
        _data.SetData(_key, value);
        this->Changed.Raise(old, value);
    }
    bool HasValue() const override { return _data.HasKey(_key); }
    void DeleteValue() override { _data.DeleteKey(_key); }

    T DefaultValue;  // what a missing value reads as

private:
    IData<T>& _data;
    std::string _key;
};

// A family of stored values: main key "x" and sub key 3 are kept under "x.3".
template <class T, class Key>
class MultiKeyValue : public IKeyedNullableValueContainer<Key, T> {
public:
    MultiKeyValue(IData<T>& data, std::string mainKey, T defaultValue = {})
        : _data(data), _mainKey(std::move(mainKey)), _defaultValue(std::move(defaultValue)) {}

    T Get(const Key& key) const override { return _data.GetData(KeyOf(key), _defaultValue); }
    void Set(const Key& key, const T& value) override {
        const T old = Get(key);
        _data.SetData(KeyOf(key), value);
        this->Changed.Raise(key, old, value);
    }
    bool HasValue(const Key& key) const override { return _data.HasKey(KeyOf(key)); }
    void DeleteValue(const Key& key) override { _data.DeleteKey(KeyOf(key)); }

protected:
    virtual std::string GetKey(const std::string& mainKey, const Key& subKey) const {
        return mainKey + "." + SubKeyToString(subKey);
    }
    // An enumeration is written by the name of its member.
    virtual std::string SubKeyToString(const Key& subKey) const {
        if constexpr (std::is_enum_v<Key>) {
            return engine::EnumExtensions<Key>::ToString(subKey);
        } else {
            return engine::FormatValue(subKey).ToText();
        }
    }

private:
    const std::string& KeyOf(const Key& subKey) const {
        const auto known = _keys.find(subKey);
        if (known != _keys.end()) return known->second;
        return _keys.emplace(subKey, GetKey(_mainKey, subKey)).first->second;
    }

    IData<T>& _data;
    std::string _mainKey;
    T _defaultValue;
    mutable std::map<Key, std::string> _keys;
};

template <class T>
using StringMultiKeyValue = MultiKeyValue<T, std::string>;

// A family of values whose main key is a pattern: "x_{0}_db" and sub key 42 are kept under "x_42_db".
template <class T, class Key>
class FormattedMultiKeyValue final : public MultiKeyValue<T, Key> {
public:
    using MultiKeyValue<T, Key>::MultiKeyValue;

protected:
    std::string GetKey(const std::string& mainKey, const Key& subKey) const override {
        return engine::FormatText(mainKey, {this->SubKeyToString(subKey)});
    }
};

}  // namespace data
