#pragma once

#include "data/storage/ValueData.h"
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
// The progress on the device may be that of another player, who has signed out. It then gives way to what the
// player who signs in has saved, unless more than that has been won on the device since and lies in no cloud.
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

private:
    void OnSignInChanged();
    enum class Better { Replaces, IsLeft };  // what becomes of progress in the cloud that is better
    engine::Task<bool> Join(engine::CancellationToken token, Better better);
    engine::Task<bool> ReadAsync(engine::CancellationToken token, Better better);
    engine::Task<> WriteAsync(engine::CancellationToken token);
    // Notes that this user's document holds the progress that the device had with so many points.
    void Agree(const std::string& user, std::int64_t points);
    // Returns true if the progress on the device is that of another player than the one who is signed in,
    // whose save is worth at least what the device alone has.
    bool GivesWayTo(const data::Snapshot& save) const;
    // Lets a snapshot replace all that is on the device.
    void Force(data::Snapshot& snapshot) const;

    IAuthenticationManager& _authentication;
    UserDocumentProvider& _documents;
    RemoteStorageState& _state;
    const data::ValueData<std::int64_t>& _points;
    engine::Lazy<SnapshotRestorer> _restorer;
    engine::Lazy<data::ISnapshotAggregator> _aggregator;

    // All members below belong to the user who is signed in, and are reset at his sign-out. A read resets
    // `_isAnswered` and `_isSynced`, since other devices may have written meanwhile.
    bool _isAsked = false;     // the cloud was asked for the document
    bool _isAnswered = false;  // the document has come, whatever it held
    bool _isSynced = false;
    engine::CancellationSource _session;
    SharedRun<bool> _read;
    SharedRun<> _write;
};

}  // namespace social
