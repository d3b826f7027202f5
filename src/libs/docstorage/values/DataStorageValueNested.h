/*
 * Maps each nested key to a storage key through a text template and keeps one value under each.
 * GetValue and SetValue build the key and hand it, with the bound storage, to two virtual hooks
 * that a subclass implements for its value type; the plain subclass forwards them to the storage's
 * own typed calls. A merge goes through the same hooks with the two storages of the event, so a
 * subclass needs no merge code of its own.
 */
#pragma once

#include <type_traits>
#include <vector>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Format.h"
#include "libs/docstorage/storage/IStorage.h"

namespace docstorage {

// A family of values whose keys come from a template such as "level_{0}". A merge copies all keys of the
// range, whether they differ or not.
template <class TValue, class TNestedKey>
class DataStorageValueNested : public engine::Owner {
public:
    // The range serves merges alone. GetValue and SetValue also accept a nested key outside
    // keysRange, but a merge does not carry its value over.
    DataStorageValueNested(IStorage& storage, bool isMerged, std::string keyTemplate, TValue defaultValue,
                           std::vector<TNestedKey> keysRange)
        : _storage(&storage),
          _keyTemplate(std::move(keyTemplate)),
          _default(std::move(defaultValue)),
          _keysRange(std::move(keysRange)) {
        // The pointer names a virtual method, so an override of OnMergeStorage in a subclass is
        // what runs.
        if (isMerged) storage.StorageMerged.Subscribe(this, &DataStorageValueNested::OnMergeStorage);
    }

    // Only a merge raises this event.
    engine::Event<> ValueExternallyChanged;

    TValue GetValue(const TNestedKey& nestedKey) { return GetFromStorage(Storage(), GetKey(nestedKey)); }
    void SetValue(const TNestedKey& nestedKey, const TValue& value) {
        SetToStorage(Storage(), GetKey(nestedKey), value);
    }
    bool HasValue(const TNestedKey& nestedKey) const { return Storage().Has(GetKey(nestedKey)); }

protected:
    IStorage& Storage() const { return *_storage; }
    const TValue& DefaultValue() const { return _default; }
    const std::string& KeyTemplate() const { return _keyTemplate; }

    // An enum key goes in as its ToString text, and other keys as their formatted value:
    // "level_{0}" with 7 gives "level_7". If that text changes, values written earlier stay under
    // the old key.
    std::string GetKey(const TNestedKey& nestedKey) const {
        if constexpr (std::is_enum_v<TNestedKey>) {
            return engine::FormatText(_keyTemplate,
                                      {engine::EnumExtensions<TNestedKey>::ToString(nestedKey)});
        } else {
            return engine::FormatText(_keyTemplate, {engine::FormatValue(nestedKey)});
        }
    }

    // Both hooks must use the storage they are given and not Storage(), because a merge reads from
    // one storage and writes to another.
    virtual TValue GetFromStorage(IStorage& storage, const std::string& key) = 0;
    virtual void SetToStorage(IStorage& storage, const std::string& key, const TValue& value) = 0;

    virtual void OnMergeStorage(IStorage& storageFrom, IStorage& storageTo) {
        for (const TNestedKey& nestedKey : _keysRange) {
            const std::string key = GetKey(nestedKey);
            SetToStorage(storageTo, key, GetFromStorage(storageFrom, key));
        }
        // Raised once after the loop, so that a listener does not read a half-copied range.
        ValueExternallyChanged.Raise();
    }

private:
    engine::Ref<IStorage> _storage;
    std::string _keyTemplate;
    TValue _default;
    std::vector<TNestedKey> _keysRange;
};

// A family of a type that storages know by themselves.
template <class TValue, class TNestedKey>
class DataStorageValueNestedPlain : public DataStorageValueNested<TValue, TNestedKey> {
public:
    using DataStorageValueNested<TValue, TNestedKey>::DataStorageValueNested;

protected:
    TValue GetFromStorage(IStorage& storage, const std::string& key) override {
        return storage.Get<TValue>(key, this->DefaultValue());
    }
    void SetToStorage(IStorage& storage, const std::string& key, const TValue& value) override {
        storage.Write(key, value);
    }
};

template <class TNestedKey>
using DataStorageValueNestedInt = DataStorageValueNestedPlain<int, TNestedKey>;
template <class TNestedKey>
using DataStorageValueNestedFloat = DataStorageValueNestedPlain<float, TNestedKey>;
template <class TNestedKey>
using DataStorageValueNestedString = DataStorageValueNestedPlain<Text, TNestedKey>;
template <class TNestedKey>
using DataStorageValueNestedBool = DataStorageValueNestedPlain<bool, TNestedKey>;

}  // namespace docstorage
