#pragma once

#include <stdexcept>
#include <string>
#include <typeinfo>

namespace data {

// A feature's stored values: a class with a `ValueData` for each of them.
class ISaveSource {
public:
    virtual ~ISaveSource() = default;
};

// Hands out the storages of all features by class: `database.Get<GenericStorage>().Hints`.
class IDatabase {
public:
    virtual ~IDatabase() = default;

    // These return the first storage that is a T. If there is none, `Get` throws and `TryGet` returns null.
    template <class T>
    T& Get() {
        if (T* source = TryGet<T>()) return *source;
        throw std::logic_error(std::string("no storage of this type: ") + typeid(T).name());
    }
    template <class T>
    T* TryGet() {
        return static_cast<T*>(
            Find(typeid(T), [](ISaveSource* source) -> void* { return dynamic_cast<T*>(source); }));
    }

    virtual void AddSource(ISaveSource& source) = 0;
    virtual void RemoveSource(ISaveSource& source) = 0;

protected:
    using Cast = void* (*)(ISaveSource* source);
    virtual void* Find(const std::type_info& type, Cast cast) = 0;
};

}  // namespace data
