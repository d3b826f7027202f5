#pragma once

#include "engine/base/ErrorText.h"
#include "libs/docstorage/values/Instances.h"
#include "libs/docstorage/values/StorageValueContainer.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

class IStorageValueStateLoader {
public:
    virtual ~IStorageValueStateLoader() = default;
    virtual void LoadState() = 0;
};

// Keeps an object of type T as a serialized text under one key, and shows it as its base `TReturn`. It
// reloads after a merge or an external change of the storage.
template <class T, class TReturn>
class StorageValueState : public IStorageValueContainer<std::shared_ptr<TReturn>>,
                          public IStorageValueStateLoader {
public:
    StorageValueState(IStorage& storage, std::string keyStorage, SharedSerializer serializer,
                      bi::IInternalLogger& logger, InstanceFactory<T> providerDefault = {})
        : _text(storage, true, std::move(keyStorage), Text()),
          _serializer(std::move(serializer)),
          _logger(logger),
          _providerDefault(std::move(providerDefault)) {
        if (!_serializer) throw std::invalid_argument("serializer");
        _text.OnChangedExternally.Subscribe(this, [this](const Text&) {
            LoadOrBuildState();
            this->NotifyChangedExternally();
        });
    }

    // A default state is held, but not written until it is set.
    std::shared_ptr<TReturn> GetValue() override {
        if (!_state) LoadOrBuildState();
        return _state;
    }
    // Ignores what is not a T.
    void SetValue(const std::shared_ptr<TReturn>& state) override {
        const std::shared_ptr<T> own = std::dynamic_pointer_cast<T>(state);
        if (!own) return;
        _state = own;
        _text.SetValue(_serializer->Serialize(*own));
        this->NotifyChanged();
    }
    void LoadState() override {
        const Text text = _text.GetValue();
        try {
            _state = ReadInstance<T>(*_serializer, text.value_or(""));
        } catch (const std::exception& error) {
            _state = nullptr;
            _logger.LogException(std::runtime_error("Cant parse json for key " + _text.Key() + " " +
                                                    engine::DescriptionOf(error)));
        }
    }

private:
    void LoadOrBuildState() {
        LoadState();
        if (!_state) _state = BuildInstance(_providerDefault);
    }

    StorageValueContainerString _text;
    SharedSerializer _serializer;
    bi::IInternalLogger& _logger;
    InstanceFactory<T> _providerDefault;
    std::shared_ptr<T> _state;
};

template <class T>
using StorageValueStateT = StorageValueState<T, T>;

// Makes state values. Templates cannot be virtual, so a factory supplies only the storage and the
// serializers.
class IFactoryStorageValueState {
public:
    virtual ~IFactoryStorageValueState() = default;

    template <class T, class TReturn = T>
    engine::Owned<StorageValueState<T, TReturn>> CreateProviderState(std::string key,
                                                                     bi::IInternalLogger& logger) {
        return engine::MakeOwned<StorageValueState<T, TReturn>>(Storage(), std::move(key), CreateSerializer(),
                                                                logger);
    }

private:
    virtual IStorage& Storage() = 0;
    virtual SharedSerializer CreateSerializer() = 0;
};

// Gives each state value a serializer of its own.
class FactoryStorageValueStateJson final : public IFactoryStorageValueState {
public:
    FactoryStorageValueStateJson(IStorage& storage, std::function<SharedSerializer()> serializerFactory)
        : _storage(storage), _serializerFactory(std::move(serializerFactory)) {}

private:
    IStorage& Storage() override { return _storage; }
    SharedSerializer CreateSerializer() override { return _serializerFactory(); }

    IStorage& _storage;
    std::function<SharedSerializer()> _serializerFactory;
};

}  // namespace docstorage
