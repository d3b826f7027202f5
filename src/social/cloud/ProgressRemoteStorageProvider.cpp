#include "social/cloud/ProgressRemoteStorageProvider.h"

#include "data/snapshot/SnapshotAggregator.h"
#include "engine/base/Log.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/SnapshotRestorer.h"
#include "social/cloud/UserDocumentProvider.h"

namespace social {

using namespace engine;

ProgressRemoteStorageProvider::ProgressRemoteStorageProvider(
    IAuthenticationManager& authentication, UserDocumentProvider& documents,
    const Lazy<SnapshotRestorer>& restorer, const Lazy<data::ISnapshotAggregator>& aggregator)
    : _documents(documents), _restorer(restorer), _aggregator(aggregator) {
    authentication.SignInChanged.Subscribe(this, &ProgressRemoteStorageProvider::OnSignInChanged);
}

void ProgressRemoteStorageProvider::OnSignInChanged() {
    _isAnswered = _isSynced = false;
    std::exchange(_session, {}).Cancel();
    _read.Forget();
    _write.Forget();
}

Task<bool> ProgressRemoteStorageProvider::TryRead(CancellationToken token) {
    return Join(std::move(token), Better::Replaces);
}

// The start does not wait for a slow cloud. Without a second try, the progress of the whole run would stay
// unsaved.
Task<> ProgressRemoteStorageProvider::CatchUp(CancellationToken token) {
    if (_isAnswered) co_return;
    try {
        co_await Join(std::move(token), Better::IsLeft);
    } catch (const sdk::FirestoreError& error) {
        LogInfo(std::string("[Firestore] The progress is not saved yet: ") + error.what());
    }
}

Task<bool> ProgressRemoteStorageProvider::Join(CancellationToken token, Better better) {
    const auto begin = [&] { return ReadAsync(CancellationSource{token, _session.Token()}.Token(), better); };
    co_return co_await _read.Join(*this, begin).Wait({.token = token});
}

Task<bool> ProgressRemoteStorageProvider::ReadAsync(CancellationToken token, Better better) {
    using State = FirestoreDocument::State;
    const auto document = _documents.GetForCurrentUser();
    if (!document) co_return false;
    const State state = co_await document->Read(token);
    // A sign-out is reported a frame later than it takes place.
    if (document != _documents.GetForCurrentUser()) throw CancelledError();
    _isAnswered = true;
    if (state == State::Unreadable) throw std::runtime_error("the progress in the cloud cannot be read");
    const data::Snapshot snapshot(state == State::Loaded ? std::exchange(document->Data, {}) : std::nullopt);
    // It would replace what the player has just done, so it waits for the next start.
    if (better == Better::IsLeft && snapshot.IsValid() && _restorer->IsBetter(snapshot)) co_return false;
    const bool isRestored = snapshot.IsValid() && _restorer->Apply(snapshot);
    _isSynced = true;
    co_return isRestored;
}

Task<> ProgressRemoteStorageProvider::Write(CancellationToken token) {
    if (!_isSynced) co_return;
    const auto begin = [&] { return WriteAsync(CancellationSource{token, _session.Token()}.Token()); };
    co_await _write.Join(*this, begin).Wait({.token = token});
}

Task<> ProgressRemoteStorageProvider::WriteAsync(CancellationToken token) {
    // The write waits for the end of the frame, since other features may still record the same win.
    co_await AtPoint(FramePoint::EndOfFrame, token);
    const auto document = _documents.GetForCurrentUser();
    if (!document) co_return;
    document->Data = _aggregator->Write().Data;
    co_await AnswerOf(document->Save(), token);
}

}  // namespace social
