#pragma once

#include <any>
#include <memory>
#include <stdexcept>

#include "libs/docstorage/documents/ConcurrentMap.h"

namespace docstorage {

// A field holds an object of any type, or none. A text is a `std::string`, an inner map a `SharedFields`.
using Field = std::any;
using FieldMap = ConcurrentMap<Field>;
using SharedFields = std::shared_ptr<FieldMap>;

// A map of named fields with an id.
class IDocumentStored {
public:
    virtual ~IDocumentStored() = default;
    virtual const std::string& Id() const = 0;
    // The map may be absent.
    virtual SharedFields GetData() const = 0;
    virtual void AddFieldChange(const std::string& key, const Field& value) = 0;
    virtual void Delete() = 0;
};

// Stands for one document, which need not exist yet.
template <class TDocument>
class IProviderDocumentStored {
public:
    virtual ~IProviderDocumentStored() = default;
    virtual std::shared_ptr<TDocument> GetDocument() = 0;
    virtual bool IsLoaded() const = 0;
    virtual std::shared_ptr<TDocument> CreateDocument() = 0;

    // Records the change in the document, which is made first if there is none.
    void WriteField(const std::string& key, const Field& value) {
        std::shared_ptr<TDocument> document = GetDocument();
        if (!document) document = CreateDocument();
        if (!document) throw std::logic_error("the provider made no document");
        document->AddFieldChange(key, value);
    }
};

// An id may be known and still hold no state.
template <class TState>
using StateMap = ConcurrentMap<std::optional<TState>>;

template <class TState>
Field FieldOf(const std::optional<TState>& state) {
    return state ? Field(*state) : Field();
}

// Gives an entry for each field of the document, which may be absent. A field of another type holds none.
template <class TState>
StateMap<TState> StatesIn(const IDocumentStored* document) {
    StateMap<TState> states;
    const SharedFields fields = document ? document->GetData() : nullptr;
    if (!fields) return states;
    for (const auto& [id, field] : fields->Copy()) {
        const TState* state = std::any_cast<TState>(&field);
        states.Set(id, state ? std::optional<TState>(*state) : std::nullopt);
    }
    return states;
}

}  // namespace docstorage
