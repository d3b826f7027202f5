#pragma once

#include "engine/base/OrderedMap.h"
#include "libs/docstorage/states/StorageStatesDecorators.h"

namespace docstorage {

// Keeps a whole state storage under each key, and makes it when it is first asked for.
template <class T>
class StorageStatesNested final : public IStorageStates<SharedStates<T>> {
public:
    explicit StorageStatesNested(IFactoryStorageStates<T>& factory) : _factory(factory) {}

    // Lists the keys of the states inside the storages, not the keys of the storages.
    StateKeys KeysOfStates() override {
        std::vector<std::string> all;
        for (const auto& [key, storage] : _storages) {
            const StateKeys keys = storage ? storage->KeysOfStates() : std::nullopt;
            if (keys) all.insert(all.end(), keys->begin(), keys->end());
        }
        return all;
    }
    void SetState(const std::string&, const SharedStates<T>&) override {
        throw NotSupportedError("a nested storage is made by its factory and cannot be set");
    }
    std::optional<SharedStates<T>> GetState(const std::string& key,
                                            const std::optional<SharedStates<T>>&) override {
        return StorageOf(key);
    }
    // Forgets the storage and leaves the states inside it alone.
    void DeleteState(const std::string& key) override { _storages.erase(key); }
    bool Has(const std::string& key) override { return StorageOf(key) != nullptr; }

private:
    SharedStates<T> StorageOf(const std::string& key) {
        if (const auto* storage = _storages.Find(key)) return *storage;
        return _storages.Append(key, _factory.CreateStateContainer());
    }

    IFactoryStorageStates<T>& _factory;
    engine::OrderedMap<std::string, SharedStates<T>> _storages;
};

// Stands for one state storage, which is made when the guard first lets an operation through.
template <class T>
class StorageStatesSingle final : public IStorageStates<T> {
public:
    StorageStatesSingle(IFactoryStorageStates<T>& factory, const IGuardOperateData* guardOperateData)
        : _factory(factory), _guard(guardOperateData) {}

    StateKeys KeysOfStates() override {
        return AllowsReading(_guard) ? States().KeysOfStates() : std::nullopt;
    }
    void SetState(const std::string& key, const T& value) override {
        if (AllowsWriting(_guard)) States().SetState(key, value);
    }
    std::optional<T> GetState(const std::string& key, const std::optional<T>& defaultValue) override {
        return AllowsReading(_guard) ? States().GetState(key, defaultValue) : defaultValue;
    }
    // Deleting does not ask the guard.
    void DeleteState(const std::string& key) override { States().DeleteState(key); }
    bool Has(const std::string& key) override { return AllowsReading(_guard) && States().Has(key); }

private:
    IStorageStates<T>& States() {
        if (!_states) _states = _factory.CreateStateContainer();
        if (!_states) throw std::logic_error("the factory made no state storage");
        return *_states;
    }

    IFactoryStorageStates<T>& _factory;
    const IGuardOperateData* _guard;
    SharedStates<T> _states;
};

}  // namespace docstorage
