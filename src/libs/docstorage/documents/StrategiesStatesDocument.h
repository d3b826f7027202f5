#pragma once

#include "libs/docstorage/documents/Collections.h"

namespace docstorage {

// Decides where in the documents the states of a storage live.
template <class TState>
class IStrategyStatesDocument {
public:
    virtual ~IStrategyStatesDocument() = default;
    virtual bool CanOperate() const = 0;
    // An absent state deletes the key.
    virtual void AddChangeToDocument(const std::string& key, const std::optional<TState>& state) = 0;
    virtual StateMap<TState> LoadStates() = 0;
};

// Each state is an entry of a collection.
template <class TState>
class StrategyStatesDocumentCollection final : public IStrategyStatesDocument<TState> {
public:
    explicit StrategyStatesDocumentCollection(IProviderCollectionStates<TState>& collection)
        : _collection(collection) {}

    bool CanOperate() const override { return _collection.IsLoaded(); }
    void AddChangeToDocument(const std::string& key, const std::optional<TState>& state) override {
        _collection.SetState(key, state);
    }
    StateMap<TState> LoadStates() override { return _collection.GetStates(); }

private:
    IProviderCollectionStates<TState>& _collection;
};

// Each state is a field of one document.
template <class TState, class TDocument>
class StrategyStatesDocumentFieldByKey final : public IStrategyStatesDocument<TState> {
public:
    explicit StrategyStatesDocumentFieldByKey(IProviderDocumentStored<TDocument>& provider)
        : _provider(provider) {}

    bool CanOperate() const override { return _provider.IsLoaded(); }
    void AddChangeToDocument(const std::string& key, const std::optional<TState>& state) override {
        _provider.WriteField(key, FieldOf(state));
    }
    StateMap<TState> LoadStates() override { return StatesIn<TState>(_provider.GetDocument().get()); }

private:
    IProviderDocumentStored<TDocument>& _provider;
};

}  // namespace docstorage
