#pragma once

#include <string>

#include "engine/base/Event.h"
#include "libs/docstorage/storage/StoredValue.h"

namespace docstorage {

// Keeps typed values by key. Users call the typed operations; a storage implements the four virtual ones.
class IStorage : public engine::Owner {
public:
    using Key = const std::string&;

    // Only the two calls at the end raise these. No storage passes on the events of one that it wraps.
    engine::Event<IStorage&, IStorage&> StorageMerged;
    engine::Event<> StorageChangedExternally;

    virtual void Write(Key key, const StoredValue& value) = 0;
    // The answer has the type of the default.
    virtual StoredValue Read(Key key, const StoredValue& defaultValue) = 0;
    virtual bool Has(Key key) = 0;
    // A storage that does not tell the types apart answers for the key alone.
    virtual bool Holds(Key key, ValueKind) { return Has(key); }

    void SetInt(Key key, int value) { Write(key, value); }
    void SetFloat(Key key, float value) { Write(key, value); }
    void SetString(Key key, const Text& value) { Write(key, value); }
    void SetBool(Key key, bool value) { Write(key, value); }
    void SetDateTime(Key key, engine::DateTime value) { Write(key, value); }
    void SetLong(Key key, std::int64_t value) { Write(key, value); }

    int GetInt(Key key, int defaultValue) { return Get(key, defaultValue); }
    float GetFloat(Key key, float defaultValue) { return Get(key, defaultValue); }
    Text GetString(Key key, const Text& defaultValue) { return Get(key, defaultValue); }
    bool GetBool(Key key, bool defaultValue) { return Get(key, defaultValue); }
    engine::DateTime GetDateTime(Key key, engine::DateTime defaultValue) { return Get(key, defaultValue); }
    std::int64_t GetLong(Key key, std::int64_t defaultValue) { return Get(key, defaultValue); }
    template <class T>
    T Get(Key key, const T& defaultValue) {
        return std::get<T>(Read(key, defaultValue));
    }

    bool HasInt(Key key) { return Holds(key, ValueKind::Int); }
    bool HasFloat(Key key) { return Holds(key, ValueKind::Float); }
    bool HasString(Key key) { return Holds(key, ValueKind::String); }
    bool HasBool(Key key) { return Holds(key, ValueKind::Bool); }
    bool HasDateTime(Key key) { return Holds(key, ValueKind::DateTime); }
    bool HasLong(Key key) { return Holds(key, ValueKind::Long); }

    // Makes every merged value of this storage copy its key from the first storage to the second.
    void CallStorageMerged(IStorage& containerFrom, IStorage& containerTo) {
        StorageMerged.Raise(containerFrom, containerTo);
    }
    // Makes the values of this storage announce what they hold now.
    void CallStorageChangedExternally() { StorageChangedExternally.Raise(); }
};

}  // namespace docstorage
