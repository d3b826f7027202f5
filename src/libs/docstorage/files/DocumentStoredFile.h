#pragma once

#include <mutex>

#include "core/utils/SynchronizedHashSet.h"
#include "libs/docstorage/files/SaveHandlers.h"

namespace bi {
class BucketFiles;
}

namespace docstorage {

// A document that is named after a file. No file format has been chosen, so its fields live in memory only:
// `Read`, `SaveSync` and `Delete` have no effect. It must be held by a `shared_ptr`; any thread may use it.
class DocumentStoredFile final : public IDocumentStored,
                                 public std::enable_shared_from_this<DocumentStoredFile> {
public:
    DocumentStoredFile(std::string id, std::shared_ptr<bi::BucketFiles> stringsStreamFileProvider,
                       IHandlerDocumentSave<DocumentStoredFile>& handlerDocumentSave)
        : _id(std::move(id)), _lines(std::move(stringsStreamFileProvider)), _handler(handlerDocumentSave) {}

    const std::string& Id() const override { return _id; }
    // The map is absent before the first change.
    SharedFields GetData() const override;
    // Hands the change to the save handler, which applies it with `UpdateField`.
    void AddFieldChange(const std::string& key, const Field& value) override;
    // An absent value removes the key.
    void UpdateField(const std::string& key, const Field& value);

    // Runs `SaveSync` on a worker thread. Only the main thread may call it.
    engine::Task<> Save();
    void SaveSync() {}
    template <class TField>
    void Read() {}
    void Delete() override {}

private:
    const std::string _id;
    const std::shared_ptr<bi::BucketFiles> _lines;  // may be absent
    IHandlerDocumentSave<DocumentStoredFile>& _handler;
    mutable std::mutex _guard;
    SharedFields _fields;
};

using SharedDocumentFile = std::shared_ptr<DocumentStoredFile>;

// Saves the changed documents one after the other. After a failure, the next send takes them all again. Any
// thread may add changes.
class HandlerDocumentSaveFile final : public IHandlerDocumentSave<DocumentStoredFile> {
public:
    bool HasChangesToSend() const override { return _changed.Count() > 0; }
    bool CanAddChange(const SharedDocumentFile&) const override { return true; }
    void AddDocumentChange(const SharedDocumentFile& document, const std::string& key,
                           const Field& value) override;
    void PrepareChangesToSend() override;
    engine::Task<> SendChanges() override;

private:
    core::SynchronizedHashSet<SharedDocumentFile> _changed;
    core::SynchronizedHashSet<SharedDocumentFile> _toSend;
};

}  // namespace docstorage
