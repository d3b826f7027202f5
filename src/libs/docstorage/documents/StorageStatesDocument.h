/*
 * Reads and writes states by key through a strategy that loads them from documents and records
 * changes to them. The first use loads all stored forms into a cache; later reads are answered
 * from it, and each change goes to the cache and then to the strategy. One variant stores the
 * state object itself. The other stores text and keeps a second cache of the objects parsed from
 * it, so both caches must change together. Dropping the caches makes the next use load again.
 */
#pragma once

#include <functional>

#include "engine/base/ErrorText.h"
#include "engine/base/Log.h"
#include "libs/docstorage/Loaders.h"
#include "libs/docstorage/Text.h"
#include "libs/docstorage/documents/StrategiesStatesDocument.h"
#include "libs/docstorage/serialization/Serializers.h"
#include "libs/docstorage/states/IStorageStates.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

// Says whether two states are equal. A storage without one records every state that is set.
template <class TState>
using StateComparer = std::function<bool(const TState&, const TState&)>;

// Keeps states in documents in the form `TStored`, and loads them all at the first use. While the strategy
// cannot operate, the storage is empty and drops writes.
template <class TState, class TStored>
class StorageStatesDocumentBase : public IStorageStates<TState>, public IHandlerClearDataCacheRemote {
public:
    StorageStatesDocumentBase(StateComparer<TState> comparerState,
                              IStrategyStatesDocument<TStored>& strategyStatesDocument)
        : _comparer(std::move(comparerState)), _strategy(strategyStatesDocument) {}

    StateKeys KeysOfStates() override {
        // No list at all means that the strategy cannot operate, while an empty list means that
        // there are no states.
        return _strategy.CanOperate() ? StateKeys(Stored().Keys()) : std::nullopt;
    }
    void SetState(const std::string& key, const TState& value) override {
        // The strategy is asked first, so nothing is loaded while it cannot operate. With a
        // comparer, setting 5 over a held 5 records nothing; setting 6 goes on.
        if (!_strategy.CanOperate() || IsStatesEquals(this->GetState(key, std::nullopt), value)) return;
        // Converted before anything is stored, so a conversion that throws leaves the stored cache
        // and the document as they were.
        const TStored stored = ToStored(key, value);
        Stored().Set(key, stored);
        _strategy.AddChangeToDocument(key, stored);
    }
    void DeleteState(const std::string& key) override {
        // An unknown key records no change in the document.
        if (!Has(key)) return;
        Stored().Remove(key);
        _strategy.AddChangeToDocument(key, std::nullopt);
    }
    bool Has(const std::string& key) override { return _strategy.CanOperate() && Stored().Contains(key); }
    void ClearCacheOfData() override { _stored.reset(); }

protected:
    // Gives the form in which a state that is being set goes into the document.
    virtual TStored ToStored(const std::string& key, const TState& value) = 0;

    // Does not ask whether the strategy can operate, so callers check that first, directly or
    // through Has.
    StateMap<TStored>& Stored() {
        if (!_stored) _stored.emplace(_strategy.LoadStates());
        return *_stored;
    }

private:
    bool IsStatesEquals(const std::optional<TState>& stateA, const TState& stateB) const {
        // An absent state equals nothing, so the first state of a key gets recorded even when a
        // comparer is given.
        return stateA && _comparer && _comparer(*stateA, stateB);
    }

    StateComparer<TState> _comparer;
    IStrategyStatesDocument<TStored>& _strategy;
    // Absent means not loaded yet, which differs from loaded and empty: an empty map is not loaded
    // again.
    std::optional<StateMap<TStored>> _stored;
};

// Puts the states into the documents as objects.
template <class TState>
class StorageStatesDocumentNonSerialized final : public StorageStatesDocumentBase<TState, TState> {
public:
    using StorageStatesDocumentBase<TState, TState>::StorageStatesDocumentBase;

    std::optional<TState> GetState(const std::string& key,
                                   const std::optional<TState>& defaultValue) override {
        return this->Has(key) ? this->Stored().Get(key) : defaultValue;
    }

private:
    TState ToStored(const std::string&, const TState& value) override { return value; }
};

// Puts the states into the documents as serialized texts. An empty or broken text is deleted when it is read.
template <class TState>
class StorageStatesDocumentSerialized final : public StorageStatesDocumentBase<TState, std::string> {
    using Base = StorageStatesDocumentBase<TState, std::string>;

public:
    StorageStatesDocumentSerialized(StateComparer<TState> comparerState,
                                    IStrategyStatesDocument<std::string>& strategyStatesDocument,
                                    bi::IInternalLogger& logger, SharedSerializer serializer = nullptr)
        : Base(std::move(comparerState), strategyStatesDocument),
          _logger(logger),
          _serializer(SerializerOr<SerializerObjectJson>(std::move(serializer))) {}

    std::optional<TState> GetState(const std::string& key,
                                   const std::optional<TState>& defaultValue) override {
        if (!this->Has(key)) return defaultValue;
        // Parses the text only if no object is cached. For an empty text TryDeserialize gives
        // false, the key is deleted, the lookup below finds nothing and the default is returned;
        // the next read already stops at Has.
        if (!_objects.Contains(key) && !TryDeserialize(key)) DeleteState(key);
        const std::optional<TState> state = _objects.Get(key);
        return state ? state : defaultValue;
    }
    void DeleteState(const std::string& key) override {
        // The object goes first and without a condition, since the base returns early when it does
        // not have the key.
        _objects.Remove(key);
        Base::DeleteState(key);
    }
    void ClearCacheOfData() override {
        Base::ClearCacheOfData();
        // GetState prefers a cached object to the text, so objects left here would hide the newly
        // loaded texts.
        _objects.Clear();
    }

private:
    StateMap<std::string>& SerializedStates() { return this->Stored(); }

    std::string ToStored(const std::string& key, const TState& value) override {
        // Serialized before the object is cached, so if this throws, the cache does not hold a
        // state that was never stored.
        std::string text = _serializer->Serialize(value);
        _objects.Set(key, value);
        return text;
    }
    bool TryDeserialize(const std::string& key) {
        const Text text = SerializedStates().Get(key);
        if (!text || text->empty()) return false;
        try {
            // Caches the object only after parsing succeeds, so a failed text leaves no entry and
            // GetState can tell that it failed.
            _objects.Set(key, _serializer->template Deserialize<TState>(*text));
            return true;
        } catch (const std::exception& error) {
            _logger.LogException(error);
            engine::LogWarning("Cant deserialize value " + engine::DescriptionOf(error));
            return false;
        }
    }

    bi::IInternalLogger& _logger;
    SharedSerializer _serializer;
    // Filled by reads and by sets, so it may hold fewer keys than the stored texts.
    StateMap<TState> _objects;
};

}  // namespace docstorage
