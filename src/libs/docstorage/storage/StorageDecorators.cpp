/*
 * Implements a storage that remembers values by key and type, and one that spreads its work over
 * several storages. Both rely on `Holds` to tell a stored value from a returned default.
 */
#include "libs/docstorage/storage/StorageDecorators.h"

#include <algorithm>

namespace docstorage {

void StorageCached::Write(Key key, const StoredValue& value) {
    const ValueKind kind = KindOf(value);
    if (const StoredValue* cached = Find(key, kind); cached && AreSame(*cached, value)) return;
    // The new value also replaces what the key held as another type.
    _cache.erase(key);
    _storage.Write(key, value);
    // The new value is itself the default of this read, so a missing key would seem to match;
    // `Holds` rules that out first. A write that the storage dropped is thus not remembered.
    const bool wasTaken = _storage.Holds(key, kind) && AreSame(_storage.Read(key, value), value);
    if (wasTaken) _cache[key][kind] = value;
}

StoredValue StorageCached::Read(Key key, const StoredValue& defaultValue) {
    const ValueKind kind = KindOf(defaultValue);
    if (const StoredValue* cached = Find(key, kind)) return *cached;
    StoredValue value = _storage.Read(key, defaultValue);
    if (_storage.Holds(key, kind)) _cache[key][kind] = value;
    return value;
}

const StoredValue* StorageCached::Find(Key key, ValueKind kind) const {
    const auto values = _cache.find(key);
    if (values == _cache.end()) return nullptr;
    const auto value = values->second.find(kind);
    return value == values->second.end() ? nullptr : &value->second;
}

void StorageComposite::Write(Key key, const StoredValue& value) {
    for (IStorage& storage : _storages) storage.Write(key, value);
}

StoredValue StorageComposite::Read(Key key, const StoredValue& defaultValue) {
    for (IStorage& storage : _storages) {
        // The caller's default is used only if no storage holds the key: with a default of 5, the
        // storage found here is asked with 0.
        if (storage.Holds(key, KindOf(defaultValue))) return storage.Read(key, ZeroLike(defaultValue));
    }
    return defaultValue;
}

bool StorageComposite::Has(Key key) {
    return std::ranges::any_of(_storages, [&](IStorage& storage) { return storage.Has(key); });
}

bool StorageComposite::Holds(Key key, ValueKind kind) {
    return std::ranges::any_of(_storages, [&](IStorage& storage) { return storage.Holds(key, kind); });
}

}  // namespace docstorage
