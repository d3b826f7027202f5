#pragma once

#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedRun.h"

namespace data {
class IDatabase;
class ISnapshotAggregator;
class Snapshot;
}  // namespace data

namespace social {

class IAuthenticationManager;
class RemoteStorageState;
class SnapshotRestorer;
class UserDocumentProvider;

// Takes the snapshot of the player's progress to his document and back. It never overwrites a document that
// it has not read, whole and without a failure, since this player signed in or came back to the game.
//
// The progress on the device may be that of another player, who has signed out. It then gives way to whatever
// the player who signs in has saved, however little that is.
class ProgressRemoteStorageProvider final : public engine::Owner, public IRemoteStorageProvider {
public:
    // The last two arguments are lazy, since the features behind them may need the cloud themselves.
    ProgressRemoteStorageProvider(IAuthenticationManager& authentication, UserDocumentProvider& documents,
                                  data::IDatabase& database, const engine::Lazy<SnapshotRestorer>& restorer,
                                  const engine::Lazy<data::ISnapshotAggregator>& aggregator);

    // Returns whether the cloud's progress has replaced that on the device.
    engine::Task<bool> TryRead(engine::CancellationToken token);
    engine::Task<> Read(engine::CancellationToken token) override { co_await TryRead(token); }
    engine::Task<> Write(engine::CancellationToken token) override;
    engine::Task<> CatchUp(engine::CancellationToken token) override;
    // Tells that the player has won something. If he is not signed in, or his document could not be read yet,
    // the win may lie in no cloud when somebody else signs in, and then the better progress wins. Any later
    // win is uploaded at once, or else when he signs out.
    void NoteWin();

private:
    void OnSignInChanged();
    enum class Better { Replaces, IsLeft };  // what becomes of progress in the cloud that is better
    engine::Task<bool> Join(engine::CancellationToken token, Better better);
    engine::Task<bool> ReadAsync(engine::CancellationToken token, Better better);
    engine::Task<> WriteAsync(engine::CancellationToken token);
    // Notes that the device agrees with this user's document.
    void Agree(const std::string& user);
    // Returns true if the progress on the device is safe in the cloud, but for another player than the one
    // who is signed in.
    bool IsProgressOfAnother() const;
    // Lets a snapshot replace all that is on the device.
    void Force(data::Snapshot& snapshot) const;

    IAuthenticationManager& _authentication;
    UserDocumentProvider& _documents;
    RemoteStorageState& _state;
    engine::Lazy<SnapshotRestorer> _restorer;
    engine::Lazy<data::ISnapshotAggregator> _aggregator;

    // All members below belong to the user who is signed in, and are reset at his sign-out. A read resets the
    // first two, since other devices may have written meanwhile.
    bool _isAnswered = false;  // the document has come, whatever it held
    bool _isSynced = false;
    engine::CancellationSource _session;
    SharedRun<bool> _read;
    SharedRun<> _write;
};

}  // namespace social
