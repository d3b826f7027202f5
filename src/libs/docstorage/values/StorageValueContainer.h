/*
 * Gives one storage key a typed value with a default, and turns writes, external changes and
 * merges into the two events of its base. GetValue and SetValue reach the bound storage through
 * the virtual pair GetFromStorage and SetToStorage, and a merge uses the same pair with the two
 * storages it is handed. SetValue raises OnChanged alone, an external change raises
 * OnChangedExternally alone, and a merge that writes raises both.
 */
#pragma once

#include <concepts>
#include <functional>

#include "libs/docstorage/storage/IStorage.h"
#include "libs/docstorage/values/IStorageValueContainer.h"

namespace docstorage {

// A fixed default, or a function that builds one anew for every use.
template <class T>
class ContainerDefaultValue {
public:
    // The constraint keeps callables out of this overload. Without it a captureless lambda would
    // also fit here for T = bool, since it converts to bool through a function pointer.
    template <std::convertible_to<T> Fixed>
        requires(!std::invocable<Fixed>)
    ContainerDefaultValue(Fixed value) : _fixed(std::move(value)) {}
    template <std::invocable Build>
    ContainerDefaultValue(Build build) : _build(std::move(build)) {}

    bool IsFixed() const { return !_build; }
    T Get() const { return _build ? _build() : _fixed; }

private:
    T _fixed{};
    std::function<T()> _build;
};

// Binds one key of a storage, and reads it anew every time. A merged value takes part in the merges of its
// storage. Only a value with a fixed default announces the storage's external changes.
template <class T>
class StorageValueContainer : public IStorageValueContainer<T> {
public:
    StorageValueContainer(IStorage& storage, bool isMerged, std::string key,
                          ContainerDefaultValue<T> defaultValue)
        : _storage(&storage), _key(std::move(key)), _default(std::move(defaultValue)) {
        // StorageValueState passes a fixed empty Text as its default and so depends on this
        // subscription to reload.
        if (_default.IsFixed()) {
            storage.StorageChangedExternally.Subscribe(this, [this] { this->NotifyChangedExternally(); });
        }
        if (isMerged) storage.StorageMerged.Subscribe(this, &StorageValueContainer::OnMergeStorage);
    }

    const std::string& Key() const { return _key; }
    IStorage& Storage() const { return *_storage; }
    T DefaultValue() const { return _default.Get(); }
    bool HasValue() const { return Storage().Has(_key); }

    T GetValue() override { return GetFromStorage(Storage()); }
    void SetValue(const T& value) override {
        SetToStorage(Storage(), value);
        this->NotifyChanged();
    }

protected:
    virtual T GetFromStorage(IStorage& storage) = 0;
    virtual void SetToStorage(IStorage& storage, const T& value) = 0;

    // Equal values end the merge with no write and no event. An absent Text in storageFrom is the
    // exception: it is written and announced even if storageTo has none either.
    virtual void OnMergeStorage(IStorage& storageFrom, IStorage& storageTo) {
        const T from = GetFromStorage(storageFrom);
        const T to = GetFromStorage(storageTo);
        if (IsPresent(from) && AreSame(from, to)) return;
        SetToStorage(storageTo, from);
        this->NotifyChanged();
        this->NotifyChangedExternally();
    }

private:
    // Only a Text can be absent; a value of another type counts as present, even if it is just the
    // default.
    static bool IsPresent(const T& value) {
        if constexpr (std::same_as<T, Text>) return value.has_value();
        return true;
    }

    engine::Ref<IStorage> _storage;
    std::string _key;
    ContainerDefaultValue<T> _default;
};

// A value of a type that storages know by themselves.
template <class T>
class StorageValueContainerPlain : public StorageValueContainer<T> {
public:
    using StorageValueContainer<T>::StorageValueContainer;

protected:
    T GetFromStorage(IStorage& storage) override { return storage.Get<T>(this->Key(), this->DefaultValue()); }
    void SetToStorage(IStorage& storage, const T& value) override { storage.Write(this->Key(), value); }
};

using StorageValueContainerInt = StorageValueContainerPlain<int>;
using StorageValueContainerFloat = StorageValueContainerPlain<float>;
using StorageValueContainerString = StorageValueContainerPlain<Text>;
using StorageValueContainerBool = StorageValueContainerPlain<bool>;
using StorageValueContainerDateTime = StorageValueContainerPlain<engine::DateTime>;

}  // namespace docstorage
