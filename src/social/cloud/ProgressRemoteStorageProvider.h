#pragma once

#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedRun.h"

namespace data {
class ISnapshotAggregator;
}

namespace social {

class IAuthenticationManager;
class SnapshotRestorer;
class UserDocumentProvider;

// Takes the snapshot of the player's progress to his document and back. It never overwrites a document that
// it has not read, whole and without a failure, since this player signed in.
class ProgressRemoteStorageProvider final : public engine::Owner, public IRemoteStorageProvider {
public:
    // The last two arguments are lazy, since the features behind them may need the cloud themselves.
    ProgressRemoteStorageProvider(IAuthenticationManager& authentication, UserDocumentProvider& documents,
                                  const engine::Lazy<SnapshotRestorer>& restorer,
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

    UserDocumentProvider& _documents;
    engine::Lazy<SnapshotRestorer> _restorer;
    engine::Lazy<data::ISnapshotAggregator> _aggregator;

    // All members below belong to the user who is signed in, and are reset at his sign-out.
    bool _isAnswered = false;  // the document has come, whatever it held
    bool _isSynced = false;
    engine::CancellationSource _session;
    SharedRun<bool> _read;
    SharedRun<> _write;
};

}  // namespace social
