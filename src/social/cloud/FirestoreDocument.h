#pragma once

#include <memory>
#include <stdexcept>

#include "engine/async/Task.h"
#include "engine/base/Event.h"
#include "sdk/cloud/Firestore.h"

namespace social {

// The base of a typed copy of one document in the cloud. It is empty until it has been read.
class FirestoreDocument : public engine::Owner {
public:
    enum class State { Loaded, Missing, Unreadable };

    // This is raised whenever a read or the subscription has filled the document.
    engine::Event<> OnChangeEvent;

    // Reads the document. Its fields change only if the result is `Loaded`, and never after a cancellation.
    engine::Task<State> Read(engine::CancellationToken token = {});
    // Replaces the whole document in the cloud.
    engine::Completion<> Save() const;
    // Follows the document until `Unsubscribe` or its own end.
    void Subscribe();
    void Unsubscribe();
    // Returns the document's path, for batches and queries.
    const std::string& GetReference() const { return _path; }

protected:
    // Throws, before it changes anything, if the fields are not those of this class.
    virtual void OnDataLoad(const sdk::CloudValue::Map& fields) = 0;
    virtual sdk::CloudValue::Map ToFields() const = 0;

    // Returns null for a field that is missing or null. Throws for a field of another type.
    template <class T>
    static const T* Field(const sdk::CloudValue::Map& fields, const std::string& name) {
        const sdk::CloudValue* value = fields.Find(name);
        if (!value || value->IsNull()) return nullptr;
        if (!value->As<T>()) throw std::invalid_argument("\"" + name + "\" is of another kind");
        return value->As<T>();
    }

private:
    friend class FirestoreController;
    State OnDocumentUpdate(const std::optional<sdk::CloudDocument>& document);

    sdk::IFirestore* _database = nullptr;
    std::string _path;
};

// Makes the typed copies of cloud documents.
class FirestoreController final {
public:
    explicit FirestoreController(sdk::IFirestore& database) : _database(database) {}

    bool IsInitialized() const { return _isInitialized; }
    bool Initialize() { return _isInitialized = true; }

    // Returns a new object at each call, and null before the cloud has been initialized.
    template <std::derived_from<FirestoreDocument> T>
    std::shared_ptr<T> Bind(const std::string& path) const {
        if (!_isInitialized) return nullptr;
        std::shared_ptr<T> document = engine::MakeOwned<T>();
        document->_database = &_database;
        document->_path = path;
        return document;
    }

private:
    sdk::IFirestore& _database;
    bool _isInitialized = false;
};

}  // namespace social
