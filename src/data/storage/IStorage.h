#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/base/DateTime.h"

namespace data {

// The stored values of one type.
template <class T>
class IData {
public:
    virtual ~IData() = default;
    virtual bool HasKey(std::string_view key) const = 0;
    virtual void SetData(std::string_view key, const T& value) = 0;
    virtual T GetData(std::string_view key, const T& defaultValue) = 0;
    virtual void DeleteKey(std::string_view key) = 0;
};

// All values that the game keeps, by key. A key is always used with the same type, so the type is named:
// `storage.GetData<int>("hints_db")`.
class IStorage : public IData<std::string>,
                 public IData<int>,
                 public IData<std::int64_t>,
                 public IData<double>,
                 public IData<bool>,
                 public IData<float>,
                 public IData<engine::DateTime> {
public:
    bool HasKey(std::string_view key) const override = 0;
    void DeleteKey(std::string_view key) override = 0;
    virtual void DeleteAll() = 0;

    template <class T>
    T GetData(std::string_view key, const std::type_identity_t<T>& defaultValue = {}) {
        return static_cast<IData<T>&>(*this).GetData(key, defaultValue);
    }
    template <class T>
    void SetData(std::string_view key, const std::type_identity_t<T>& value) {
        static_cast<IData<T>&>(*this).SetData(key, value);
    }
};

}  // namespace data
