/*
 * Gives access to one document of a collection through its id, whether or not the document exists
 * yet. The provider holds no document: each call goes to the collection with the bound id, so a
 * document added later is found by the next GetDocument. The factory makes a provider at the first
 * request for an id, binds the id and returns the same provider from then on.
 */
#pragma once

#include "libs/docstorage/documents/Collections.h"

namespace docstorage {

// Stands for the document of one id in a collection.
template <class T>
class ProviderDocumentFromCollection final : public IProviderDocumentStored<T> {
public:
    explicit ProviderDocumentFromCollection(IProviderCollectionFielded<T>& providerCollectionFielded)
        : _collection(providerCollectionFielded) {}

    // Empty until BindId is called, so the id must be bound before the first lookup.
    std::string DocumentId;
    void BindId(const std::string& id) { DocumentId = id; }

    std::shared_ptr<T> GetDocument() override { return _collection.GetDocument(DocumentId); }
    bool IsLoaded() const override { return _collection.IsLoaded(); }
    std::shared_ptr<T> CreateDocument() override { return _collection.CreateDocumentAndAdd(DocumentId); }

private:
    // Held by reference, so the collection must outlive the provider.
    IProviderCollectionFielded<T>& _collection;
};

template <class TDocument>
class IFactoryProviderDocument {
public:
    virtual ~IFactoryProviderDocument() = default;
    virtual IProviderDocumentStored<TDocument>& GetOrCreateDocumentProvider(const std::string& id) = 0;
};

// Keeps one provider for each id of a collection.
template <class TDocument>
class FactoryProviderDocumentFromCollection final : public IFactoryProviderDocument<TDocument> {
public:
    explicit FactoryProviderDocumentFromCollection(
        IProviderCollectionFielded<TDocument>& handlerCollectionFielded)
        : _collection(handlerCollectionFielded) {}

    IProviderDocumentStored<TDocument>& GetOrCreateDocumentProvider(const std::string& id) override {
        // Builds a provider only if the id is new; for a known id the existing entry comes back
        // untouched and needs no binding.
        const auto [entry, isNew] = _providers.try_emplace(id, _collection);
        if (isNew) entry->second.BindId(id);
        // References into a std::map stay valid when other entries are added, so callers may keep
        // this one as long as the factory lives.
        return entry->second;
    }

private:
    IProviderCollectionFielded<TDocument>& _collection;
    std::map<std::string, ProviderDocumentFromCollection<TDocument>> _providers;
};

}  // namespace docstorage
