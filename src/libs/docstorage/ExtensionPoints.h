#pragma once

#include <memory>
#include <string>

#include "engine/base/Event.h"

// The users of the library implement these interfaces; the library itself does not.
namespace docstorage {

class IStorage;

class IFactoryStorage {
public:
    virtual ~IFactoryStorage() = default;
    virtual std::unique_ptr<IStorage> Create(const std::string& id) = 0;
};

// An object that learns its id after it was made.
class IBinderId {
public:
    virtual ~IBinderId() = default;
    virtual void BindId(const std::string& id) = 0;
};

// An object that learns its path after it was made.
class IBinderPath {
public:
    virtual ~IBinderPath() = default;
    virtual void BindPath(const std::string& path) = 0;
};

// A value that others may read and watch.
template <class T>
class IValueContainer {
public:
    virtual ~IValueContainer() = default;
    virtual T Value() const = 0;

    engine::Event<const T&> OnChanged;
};

}  // namespace docstorage
