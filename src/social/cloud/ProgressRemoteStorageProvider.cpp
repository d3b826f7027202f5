#include "social/cloud/ProgressRemoteStorageProvider.h"

#include "data/snapshot/SnapshotAggregator.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Log.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/RemoteStorage.h"
#include "social/cloud/SnapshotRestorer.h"
#include "social/cloud/UserDocumentProvider.h"

namespace social {

using namespace engine;

ProgressRemoteStorageProvider::ProgressRemoteStorageProvider(
    IAuthenticationManager& authentication, UserDocumentProvider& documents, data::IDatabase& database,
    const Lazy<SnapshotRestorer>& restorer, const Lazy<data::ISnapshotAggregator>& aggregator)
    : _authentication(authentication),
      _documents(documents),
      _state(database.Get<RemoteStorageState>()),
      _points(database.Get<statistics::StatisticsStorage>().Points),
      _restorer(restorer),
      _aggregator(aggregator) {
    authentication.SignInChanged.Subscribe(this, &ProgressRemoteStorageProvider::OnSignInChanged);
}

void ProgressRemoteStorageProvider::OnSignInChanged() {
    // What somebody could not upload before his sign-out does not count against the save of the next player.
    if (std::exchange(_isAsked, false)) _state.PointsInCloud.SetValue(_points);
    _isAnswered = _isSynced = false;
    std::exchange(_session, {}).Cancel();
    _read.Forget();
    _write.Forget();
}

Task<bool> ProgressRemoteStorageProvider::TryRead(CancellationToken token) {
    const bool isRestored = co_await Join(token, Better::Replaces);
    if (isRestored || _isSynced) co_return isRestored;
    // It has joined a read that a win had begun and that has left better progress alone. Without another one,
    // nothing that is won from now on would be uploaded.
    co_return co_await Join(std::move(token), Better::Replaces);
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
    _isAsked = true;
    _isAnswered = _isSynced = false;
    const State state = co_await document->Read(token);
    // A sign-out is reported a frame later than it takes place.
    if (document != _documents.GetForCurrentUser()) throw CancelledError();
    _isAnswered = true;
    if (state == State::Unreadable) throw std::runtime_error("the progress in the cloud cannot be read");
    if (state == State::Missing || !document->Data) {
        // Whoever has no save yet takes over what is on the device.
        _isSynced = true;
        co_return false;
    }
    data::Snapshot snapshot(std::exchange(document->Data, {}));
    const bool givesWay = GivesWayTo(snapshot);
    if (givesWay) {
        Force(snapshot);
    } else if (_state.ProgressOf.Value() == _authentication.UserID()) {
        snapshot.Write("!SamePlayer", true);
    }
    // It would replace what the player has just done, so it waits until he comes back to the game. But
    // whoever still sees the progress of another player gets his own at once.
    if (better == Better::IsLeft && !givesWay && _restorer->IsBetter(snapshot)) co_return false;
    const bool isRestored = _restorer->Apply(snapshot);
    if (isRestored) Agree(_authentication.UserID(), _points);
    _isSynced = true;
    co_return isRestored;
}

void ProgressRemoteStorageProvider::Agree(const std::string& user, std::int64_t points) {
    _state.ProgressOf.SetValue(user);
    _state.PointsInCloud.SetValue(points);
}

bool ProgressRemoteStorageProvider::GivesWayTo(const data::Snapshot& save) const {
    if (!_state.ProgressOf.HasValue() || _state.ProgressOf.Value() == _authentication.UserID()) return false;
    // A save whose points cannot be read may hold much.
    const auto* saved = save.TryReadNested<std::int64_t>("Progression", "Points");
    return !saved || *saved < 0 || *saved >= _points - _state.PointsInCloud;
}

// Neither this mark nor any other reaches the cloud, since each upload is a new snapshot.
void ProgressRemoteStorageProvider::Force(data::Snapshot& snapshot) const {
    snapshot.Write("!ForceLoad", true);
    // The save of a player without cups has no list of them. He must not keep those of the other player.
    const data::Snapshot others = _aggregator->Write();
    const auto* histories = others.TryRead<data::SnapshotMap>("Progression");
    if (!histories) return;
    for (const auto& [name, history] : *histories) {
        if (history.As<data::SnapshotList>() &&
            !snapshot.TryReadNested<data::SnapshotList>("Progression", name))
            snapshot.WriteNested("Progression", name, data::SnapshotList());
    }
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
    const std::string user = _authentication.UserID();
    const std::int64_t points = _points;
    document->Data = _aggregator->Write().Data;
    co_await AnswerOf(document->Save(), token);
    Agree(user, points);
}

}  // namespace social
