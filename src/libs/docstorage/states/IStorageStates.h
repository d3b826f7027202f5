#pragma once

#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

namespace docstorage {

// The list is absent while a storage may not be read.
using StateKeys = std::optional<std::vector<std::string>>;

class NotSupportedError : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

// Keeps whole objects of one type by key. A state is handed out as a copy: a change counts once it is set.
template <class T>
class IStorageStates {
public:
    virtual ~IStorageStates() = default;
    virtual StateKeys KeysOfStates() = 0;
    virtual void SetState(const std::string& key, const T& value) = 0;
    virtual std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) = 0;
    virtual void DeleteState(const std::string& key) = 0;
    virtual bool Has(const std::string& key) = 0;
};

template <class T>
using SharedStates = std::shared_ptr<IStorageStates<T>>;

template <class T>
class IFactoryStorageStates {
public:
    virtual ~IFactoryStorageStates() = default;
    virtual SharedStates<T> CreateStateContainer() = 0;
};

}  // namespace docstorage
