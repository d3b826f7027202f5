#pragma once

#include <map>
#include <memory>
#include <stdexcept>

#include "libs/docstorage/documents/IDocumentStored.h"

// A bucket is one large document whose fields are many small documents, or many states.
namespace docstorage {

inline constexpr int NoLimit = -1;

// A bucket without a document is empty, and throws when it is changed.
template <class TBucketDocument>
TBucketDocument& RequireBucket(const std::shared_ptr<TBucketDocument>& document) {
    if (!document) throw std::logic_error("the bucket has no document");
    return *document;
}

// A document that lives as one field of a bucket document.
template <class TBucketDocument>
class DocumentStoredFromBucket final : public IDocumentStored {
public:
    DocumentStoredFromBucket(std::shared_ptr<TBucketDocument> bucketDocumentStored, std::string id,
                             const FieldMap& data = {})
        : _bucket(std::move(bucketDocumentStored)),
          _id(std::move(id)),
          _fields(std::make_shared<FieldMap>(data)) {}

    const std::string& Id() const override { return _id; }
    SharedFields GetData() const override { return _fields; }
    // An absent value stays in the map. The bucket is given the whole map.
    void AddFieldChange(const std::string& key, const Field& value) override {
        _fields->Set(key, value);
        RequireBucket(_bucket).AddFieldChange(_id, _fields);
    }
    // Removes only its own field, since the bucket holds other documents too.
    void Delete() override {
        _fields->Clear();
        RequireBucket(_bucket).AddFieldChange(_id, Field());
    }

private:
    const std::shared_ptr<TBucketDocument> _bucket;
    const std::string _id;
    const SharedFields _fields;
};

// The documents inside one bucket document. A field that is no map counts as a document without fields.
template <class TBucketDocument>
class BucketDocuments {
public:
    using Document = DocumentStoredFromBucket<TBucketDocument>;

    BucketDocuments(std::shared_ptr<TBucketDocument> bucketDocumentStored, int limitDocumentsCount)
        : _bucket(std::move(bucketDocumentStored)), _limit(limitDocumentsCount) {
        for (const auto& [id, fields] : StatesIn<SharedFields>(_bucket.get()).Copy()) {
            _documents[id] =
                std::make_shared<Document>(_bucket, id, fields && *fields ? **fields : FieldMap());
        }
    }

    std::shared_ptr<Document> GetDocument(const std::string& id) const {
        const auto found = _documents.find(id);
        return found == _documents.end() ? nullptr : found->second;
    }
    bool CanAddDocument() const { return _limit == NoLimit || std::ssize(_documents) < _limit; }
    // Does not check the limit. The bucket document learns of the new document with its first change.
    std::shared_ptr<Document> CreateDocumentAndAdd(const std::string& id) {
        return _documents[id] = std::make_shared<Document>(_bucket, id);
    }

private:
    std::shared_ptr<TBucketDocument> _bucket;
    int _limit;
    std::map<std::string, std::shared_ptr<Document>> _documents;
};

// The states inside one bucket document.
template <class TSaveState, class TBucketDocument>
class BucketStates {
public:
    BucketStates(std::shared_ptr<TBucketDocument> bucketDocumentStored, int limitStatesCount)
        : _bucket(std::move(bucketDocumentStored)),
          _limit(limitStatesCount),
          _states(StatesIn<TSaveState>(_bucket.get())) {}

    std::optional<TSaveState> GetState(const std::string& id) const { return _states.Get(id); }
    bool HasState(const std::string& id) const { return _states.Contains(id); }
    const StateMap<TSaveState>& GetStates() const { return _states; }
    bool IsEmpty() const { return _states.Count() == 0; }
    bool CanAddState(const std::string& id) const {
        return _limit == NoLimit || HasState(id) || _states.Count() < _limit;
    }

    // An absent state removes the id.
    void SetState(const std::string& id, const std::optional<TSaveState>& state) {
        state ? _states.Set(id, state) : _states.Remove(id);
        RequireBucket(_bucket).AddFieldChange(id, FieldOf(state));
    }
    void Delete() {
        RequireBucket(_bucket).Delete();
        _states.Clear();
    }

private:
    std::shared_ptr<TBucketDocument> _bucket;
    int _limit;
    StateMap<TSaveState> _states;
};

}  // namespace docstorage
