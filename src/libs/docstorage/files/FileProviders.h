#pragma once

#include "libs/docstorage/Loaders.h"
#include "libs/docstorage/documents/Collections.h"
#include "libs/docstorage/files/FactoryDocumentFileBucket.h"

namespace docstorage {

// Stands for a single file document, which is absent before the first `Load`.
class ProviderDocumentStoredFile final : public IProviderDocumentStored<DocumentStoredFile>, public ILoader {
public:
    static constexpr int IndexDocument = 1;

    ProviderDocumentStoredFile(const IFactoryDocumentFileBucket& factoryDocumentFileBucket,
                               bi::IInternalLogger& logger)
        : _factory(factoryDocumentFileBucket), _logger(logger) {}

    // A failure is logged, and the provider still counts as loaded.
    void Load() override {
        _isLoaded = false;
        LogFailure(_logger, [&] {
            if (!_document) _document = _factory.Create(IndexDocument);
            _document->Read<Field>();
        });
        _isLoaded = true;
    }
    bool IsLoaded() const override { return _isLoaded; }
    SharedDocumentFile GetDocument() override { return _document; }
    SharedDocumentFile CreateDocument() override { return _document; }

private:
    const IFactoryDocumentFileBucket& _factory;
    bi::IInternalLogger& _logger;
    SharedDocumentFile _document;
    bool _isLoaded = false;
};

// A collection whose buckets are file documents with fields of the type `TField`.
template <class TCollection, class TField>
class CollectionOfFileBuckets final : public TCollection, public ILoader {
public:
    CollectionOfFileBuckets(const IFactoryDocumentFileBucket& factoryDocumentBucket, int countBuckets,
                            int limitDocumentsCount, bi::IInternalLogger& logger)
        : TCollection(limitDocumentsCount),
          _factory(factoryDocumentBucket),
          _countBuckets(countBuckets),
          _logger(logger) {}

    // A failure is logged and ends the load; `IsLoaded` then stays as it was.
    void Load() override {
        LogFailure(_logger, [&] {
            this->ClearBuckets();
            for (int number = 1; number <= _countBuckets; ++number) {
                const SharedDocumentFile document = _factory.Create(number);
                document->Read<TField>();
                this->AddBucket(number, document);
            }
            _isLoaded = true;
        });
    }
    bool IsLoaded() const override { return _isLoaded; }

private:
    SharedDocumentFile CreateNewDocumentBucket(int indexDocument) override {
        return _factory.Create(indexDocument);
    }

    const IFactoryDocumentFileBucket& _factory;
    int _countBuckets;
    bi::IInternalLogger& _logger;
    bool _isLoaded = false;
};

using ProviderCollectionFieldedBucketFile =
    CollectionOfFileBuckets<ProviderCollectionFieldedBucketBase<DocumentStoredFile>, SharedFields>;

template <class TSavedState>
using ProviderCollectionStatesBucketFile =
    CollectionOfFileBuckets<ProviderCollectionStatesBucketBase<TSavedState, DocumentStoredFile>, TSavedState>;

}  // namespace docstorage
