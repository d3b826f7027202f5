/*
 * Wraps a state storage in others with the same interface, so that a cache, a guard and a key
 * mapping can be stacked. Each call enters at the outermost wrapper and is answered there or
 * passed on to the storage inside. The wrappers keep plain references and pointers to what they
 * are given, so the wrapped storage, the guard and the key cache must outlive them.
 */
#pragma once

#include "engine/base/StringMap.h"
#include "libs/docstorage/Loaders.h"
#include "libs/docstorage/states/IStorageStates.h"
#include "libs/docstorage/storage/KeysCache.h"

namespace docstorage {

// A missing guard allows everything.
inline bool AllowsReading(const IGuardOperateData* guard) {
    // The null test comes first, so an absent guard is never dereferenced.
    return !guard || guard->CanOperateRead();
}
inline bool AllowsWriting(const IGuardOperateData* guard) {
    return !guard || guard->CanOperateWrite();
}

// Answers repeated reads from memory, even where the first answer was the default. Every write goes through.
template <class T>
class StorageStatesCached final : public IStorageStates<T>, public IHandlerClearDataCacheRemote {
public:
    explicit StorageStatesCached(IStorageStates<T>& storageStates) : _states(storageStates) {}

    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    void SetState(const std::string& key, const T& value) override {
        _cache[key] = value;
        _states.SetState(key, value);
    }
    // The default of the first read sticks: if a missing key is read with default 1 and then with
    // default 2, both reads give 1 until the key is set, deleted or the cache is cleared.
    std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) override {
        if (const auto found = _cache.find(key); found != _cache.end()) return found->second;
        // The right side is evaluated first, so a read that throws leaves no entry behind.
        return _cache[key] = _states.GetState(key, defaultValue);
    }
    void DeleteState(const std::string& key) override {
        _cache.erase(key);
        _states.DeleteState(key);
    }
    bool Has(const std::string& key) override { return _states.Has(key); }
    void ClearCacheOfData() override { _cache.clear(); }

private:
    IStorageStates<T>& _states;
    engine::StringMap<std::optional<T>> _cache;
};

// Lets operations through only while the guard allows them. The keys can always be listed.
template <class T>
class StorageStatesGuarded final : public IStorageStates<T> {
public:
    StorageStatesGuarded(IStorageStates<T>& storageStates, const IGuardOperateData* guardOperateData)
        : _states(storageStates), _guard(guardOperateData) {}

    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    // A refused write is dropped silently; the caller gets no sign of it.
    void SetState(const std::string& key, const T& value) override {
        if (AllowsWriting(_guard)) _states.SetState(key, value);
    }
    std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) override {
        return AllowsReading(_guard) ? _states.GetState(key, defaultValue) : defaultValue;
    }
    void DeleteState(const std::string& key) override {
        if (AllowsWriting(_guard)) _states.DeleteState(key);
    }
    bool Has(const std::string& key) override { return AllowsReading(_guard) && _states.Has(key); }

private:
    IStorageStates<T>& _states;
    const IGuardOperateData* _guard;
};

// Maps every key before it reaches the wrapped storage. The keys that it lists are the mapped ones.
template <class T>
class StorageStatesKeysCache final : public IStorageStates<T> {
public:
    StorageStatesKeysCache(IStorageStates<T>& storageStates, IKeysCache& keysCache)
        : _states(storageStates), _keys(keysCache) {}

    // A listed key must not be passed back in here, as it would be mapped twice: with the prefix
    // "a_", "x" is listed as "a_x", and reading that asks for "a_a_x".
    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    void SetState(const std::string& key, const T& value) override {
        _states.SetState(_keys.RequireKey(key), value);
    }
    std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) override {
        return _states.GetState(_keys.RequireKey(key), defaultValue);
    }
    void DeleteState(const std::string& key) override { _states.DeleteState(_keys.RequireKey(key)); }
    bool Has(const std::string& key) override { return _states.Has(_keys.RequireKey(key)); }

private:
    IStorageStates<T>& _states;
    IKeysCache& _keys;
};

}  // namespace docstorage
