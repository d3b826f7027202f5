#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/base/StringMap.h"
#include "libs/docstorage/Loaders.h"
#include "libs/docstorage/storage/IStorage.h"
#include "libs/docstorage/storage/KeysCache.h"

namespace docstorage {

// Answers repeated reads from memory and skips writes that change nothing. It remembers only what the wrapped
// storage holds: a remembered default or refused value would make it skip a write that is needed.
class StorageCached final : public IStorage, public IHandlerClearDataCacheRemote {
public:
    explicit StorageCached(IStorage& storage) : _storage(storage) {}

    void Write(Key key, const StoredValue& value) override;
    StoredValue Read(Key key, const StoredValue& defaultValue) override;
    bool Has(Key key) override { return _cache.contains(key) || _storage.Has(key); }
    bool Holds(Key key, ValueKind kind) override { return Find(key, kind) || _storage.Holds(key, kind); }
    void ClearCacheOfData() override { _cache.clear(); }

private:
    const StoredValue* Find(Key key, ValueKind kind) const;

    IStorage& _storage;
    engine::StringMap<std::map<ValueKind, StoredValue>> _cache;
};

// Writes to all its storages in their order, and reads from the first that has the key.
class StorageComposite final : public IStorage {
public:
    using Storages = std::vector<std::reference_wrapper<IStorage>>;
    explicit StorageComposite(Storages storages) : _storages(std::move(storages)) {}

    void Write(Key key, const StoredValue& value) override;
    StoredValue Read(Key key, const StoredValue& defaultValue) override;
    bool Has(Key key) override;
    bool Holds(Key key, ValueKind kind) override;

private:
    Storages _storages;
};

// Looks empty while the guard refuses reading, and drops writes while it refuses writing.
class StorageGuarded final : public IStorage {
public:
    StorageGuarded(IStorage& storage, const IGuardOperateData& guardOperateData)
        : _storage(storage), _guard(guardOperateData) {}

    void Write(Key key, const StoredValue& value) override {
        if (_guard.CanOperateWrite()) _storage.Write(key, value);
    }
    StoredValue Read(Key key, const StoredValue& defaultValue) override {
        return _guard.CanOperateRead() ? _storage.Read(key, defaultValue) : defaultValue;
    }
    bool Has(Key key) override { return _guard.CanOperateRead() && _storage.Has(key); }
    bool Holds(Key key, ValueKind kind) override {
        return _guard.CanOperateRead() && _storage.Holds(key, kind);
    }

private:
    IStorage& _storage;
    const IGuardOperateData& _guard;
};

// Maps every key before it reaches the wrapped storage.
class StorageKeysCache final : public IStorage {
public:
    StorageKeysCache(IStorage& storage, IKeysCache& keysCache) : _storage(storage), _keys(keysCache) {}

    void Write(Key key, const StoredValue& value) override { _storage.Write(_keys.RequireKey(key), value); }
    StoredValue Read(Key key, const StoredValue& defaultValue) override {
        return _storage.Read(_keys.RequireKey(key), defaultValue);
    }
    bool Has(Key key) override { return _storage.Has(_keys.RequireKey(key)); }
    bool Holds(Key key, ValueKind kind) override { return _storage.Holds(_keys.RequireKey(key), kind); }

private:
    IStorage& _storage;
    IKeysCache& _keys;
};

}  // namespace docstorage
