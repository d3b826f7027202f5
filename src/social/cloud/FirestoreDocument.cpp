/*
 * Moves one document between the cloud and its typed copy. Read and the listener of Subscribe both
 * end in OnDocumentUpdate, which fills the fields through OnDataLoad and raises OnChangeEvent;
 * Save goes the other way, through ToFields.
 */
#include "social/cloud/FirestoreDocument.h"

#include "engine/base/Log.h"
#include "social/cloud/CloudAnswer.h"

namespace social {

using namespace engine;

Task<FirestoreDocument::State> FirestoreDocument::Read(CancellationToken token) {
    co_return OnDocumentUpdate(co_await AnswerOf(_database->Get(_path), token));
}

Completion<> FirestoreDocument::Save() const {
    std::vector<sdk::CloudWrite> writes;
    writes.push_back({.path = _path, .fields = ToFields()});
    return _database->Commit(std::move(writes));
}

void FirestoreDocument::Subscribe() {
    _database->Listen(this, _path, [this](const auto& document) { OnDocumentUpdate(document); });
}

void FirestoreDocument::Unsubscribe() {
    _database->StopListening(this, _path);
}

FirestoreDocument::State FirestoreDocument::OnDocumentUpdate(
    const std::optional<sdk::CloudDocument>& document) {
    // A missing document leaves the old fields in place and raises no event. Read returns this
    // state, whereas the listener ignores it.
    if (!document) return State::Missing;
    try {
        OnDataLoad(document->fields);
    } catch (const std::exception& error) {
        LogError(std::string("[Firestore] Parse data error ") + error.what());
        return State::Unreadable;
    }
    OnChangeEvent.RaiseAll();
    return State::Loaded;
}

}  // namespace social
