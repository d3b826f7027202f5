#pragma once

#include <map>

#include "libs/docstorage/documents/Buckets.h"

namespace docstorage {

// Many documents by id.
template <class TDocument>
class IProviderCollectionFielded {
public:
    virtual ~IProviderCollectionFielded() = default;
    virtual std::shared_ptr<TDocument> GetDocument(const std::string& id) = 0;
    virtual std::shared_ptr<TDocument> CreateDocumentAndAdd(const std::string& id) = 0;
    virtual bool IsLoaded() const = 0;
};

// Many states by id.
template <class TState>
class IProviderCollectionStates {
public:
    virtual ~IProviderCollectionStates() = default;
    virtual std::optional<TState> GetState(const std::string& id) = 0;
    // An absent state deletes the id.
    virtual void SetState(const std::string& id, const std::optional<TState>& state) = 0;
    virtual StateMap<TState> GetStates() = 0;
    virtual bool IsLoaded() const = 0;
    virtual void CleanupEmptyBuckets() = 0;
};

// The buckets of a collection, in the order of their numbers, which begin at 1.
template <class TBucket, class TDocument>
class NumberedBuckets {
public:
    explicit NumberedBuckets(int limitDocumentsCount) : _limit(limitDocumentsCount) {}
    virtual ~NumberedBuckets() = default;

protected:
    virtual std::shared_ptr<TDocument> CreateNewDocumentBucket(int indexDocument) = 0;

    TBucket& AddBucket(int number, std::shared_ptr<TDocument> document) {
        return _buckets.try_emplace(number, std::move(document), _limit).first->second;
    }
    void ClearBuckets() { _buckets.clear(); }

    template <class Predicate>
    TBucket* FindBucket(const Predicate& fits) {
        for (auto& [number, bucket] : _buckets) {
            if (fits(bucket)) return &bucket;
        }
        return nullptr;
    }
    // A new bucket follows the highest number. Counting would repeat a number once a bucket was removed.
    template <class Predicate>
    TBucket& FindOrOpenBucket(const Predicate& fits) {
        if (TBucket* bucket = FindBucket(fits)) return *bucket;
        const int number = _buckets.empty() ? 1 : _buckets.rbegin()->first + 1;
        return AddBucket(number, CreateNewDocumentBucket(number));
    }

    std::map<int, TBucket> _buckets;

private:
    int _limit;
};

// Spreads documents over buckets, and opens a new one when all are full.
template <class TDocument>
class ProviderCollectionFieldedBucketBase
    : public IProviderCollectionFielded<DocumentStoredFromBucket<TDocument>>,
      public NumberedBuckets<BucketDocuments<TDocument>, TDocument> {
public:
    using Bucket = BucketDocuments<TDocument>;
    using Document = DocumentStoredFromBucket<TDocument>;
    using NumberedBuckets<Bucket, TDocument>::NumberedBuckets;

    std::shared_ptr<Document> GetDocument(const std::string& id) override {
        const Bucket* holder = this->FindBucket([&](const Bucket& bucket) { return bucket.GetDocument(id); });
        return holder ? holder->GetDocument(id) : nullptr;
    }
    // Does not look whether the id exists already.
    std::shared_ptr<Document> CreateDocumentAndAdd(const std::string& id) override {
        const auto hasRoom = [](const Bucket& bucket) { return bucket.CanAddDocument(); };
        return this->FindOrOpenBucket(hasRoom).CreateDocumentAndAdd(id);
    }
};

// Spreads states over buckets, and opens a new one when all are full.
template <class TSavedState, class TDocument>
class ProviderCollectionStatesBucketBase
    : public IProviderCollectionStates<TSavedState>,
      public NumberedBuckets<BucketStates<TSavedState, TDocument>, TDocument> {
public:
    using Bucket = BucketStates<TSavedState, TDocument>;
    using NumberedBuckets<Bucket, TDocument>::NumberedBuckets;

    std::optional<TSavedState> GetState(const std::string& id) override {
        for (const auto& [number, bucket] : this->_buckets) {
            if (auto state = bucket.GetState(id)) return state;
        }
        return std::nullopt;
    }
    // A known id stays in its bucket even if an earlier one has room, so that no older copy is left behind.
    void SetState(const std::string& id, const std::optional<TSavedState>& state) override {
        const auto holdsId = [&](const Bucket& bucket) { return bucket.HasState(id); };
        const auto hasRoom = [&](const Bucket& bucket) { return bucket.CanAddState(id); };
        if (Bucket* holder = this->FindBucket(holdsId)) return holder->SetState(id, state);
        if (state) this->FindOrOpenBucket(hasRoom).SetState(id, state);
    }
    StateMap<TSavedState> GetStates() override {
        StateMap<TSavedState> all;
        for (const auto& [number, bucket] : this->_buckets) {
            for (const auto& [id, state] : bucket.GetStates().Copy()) all.Set(id, state);
        }
        return all;
    }
    void CleanupEmptyBuckets() override {
        for (auto& [number, bucket] : this->_buckets) {
            if (bucket.IsEmpty()) bucket.Delete();
        }
        std::erase_if(this->_buckets, [](const auto& entry) { return entry.second.IsEmpty(); });
    }
};

}  // namespace docstorage
