#include "libs/docstorage/files/DocumentStoredFile.h"

#include "engine/async/Background.h"

namespace docstorage {

SharedFields DocumentStoredFile::GetData() const {
    const std::lock_guard lock(_guard);
    return _fields;
}

void DocumentStoredFile::AddFieldChange(const std::string& key, const Field& value) {
    _handler.AddDocumentChange(shared_from_this(), key, value);
}

void DocumentStoredFile::UpdateField(const std::string& key, const Field& value) {
    const std::lock_guard lock(_guard);
    if (!_fields) _fields = std::make_shared<FieldMap>();
    value.has_value() ? _fields->Set(key, value) : _fields->Remove(key);
}

engine::Task<> DocumentStoredFile::Save() {
    co_await engine::InBackground([self = shared_from_this()] { self->SaveSync(); });
}

void HandlerDocumentSaveFile::AddDocumentChange(const SharedDocumentFile& document, const std::string& key,
                                                const Field& value) {
    document->UpdateField(key, value);
    _changed.Add(document);
}

// The documents move one by one: clearing the set would lose one that another thread has just added.
void HandlerDocumentSaveFile::PrepareChangesToSend() {
    for (const SharedDocumentFile& document : _changed.Copy()) {
        _changed.Remove(document);
        _toSend.Add(document);
    }
}

engine::Task<> HandlerDocumentSaveFile::SendChanges() {
    for (const SharedDocumentFile& document : _toSend.Copy()) co_await document->Save();
    _toSend.Clear();
}

}  // namespace docstorage
