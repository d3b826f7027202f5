#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedRun.h"

namespace data {
class IDatabase;
}
namespace sdk {
class IFirestore;
}
namespace social {
class FirestoreController;
class IAuthenticationManager;
class ProgressRemoteStorageProvider;
class UserDocumentProvider;
}  // namespace social

namespace recap {

class IYearRecapSyncListener;
class YearRecapDataProvider;
class YearRecapStorage;

// Keeps a document for each year in the cloud. The years go with the progress: if the cloud's progress
// replaces that on the device, so do its years; otherwise those on the device are uploaded. Nothing is
// uploaded before it is known which of the two holds for this user.
class YearRecapRemoteStorageProvider final : public engine::Owner,
                                             public social::IRemoteStorageProvider,
                                             public data::IRemoteStorageSyncListener {
public:
    YearRecapRemoteStorageProvider(social::IAuthenticationManager& authentication,
                                   social::UserDocumentProvider& documents, YearRecapDataProvider& years,
                                   IYearRecapSyncListener& listener,
                                   social::ProgressRemoteStorageProvider& progress, data::IDatabase& database,
                                   const social::FirestoreController& controller, sdk::IFirestore& cloud,
                                   const engine::Lazy<social::IRemoteStorage>& remoteStorage);

    engine::Task<> Read(engine::CancellationToken token) override;
    engine::Task<> Write(engine::CancellationToken token) override;
    void OnRemoteStorageSynced() override;

private:
    void OnSignInChanged();
    void OnSnapshotAdded();
    void SetDirty();
    bool IsConnected() const;
    bool IsDownloadDue() const;
    bool IsUploadDue();
    std::string Collection() const;
    engine::Task<> ReadAsync(engine::CancellationToken token);
    engine::Task<> WriteAsync(engine::CancellationToken token);

    social::IAuthenticationManager& _authentication;
    social::UserDocumentProvider& _documents;
    YearRecapDataProvider& _years;
    IYearRecapSyncListener& _listener;
    social::ProgressRemoteStorageProvider& _progress;
    YearRecapStorage& _storage;
    const social::FirestoreController& _controller;
    sdk::IFirestore& _cloud;
    engine::Lazy<social::IRemoteStorage> _remoteStorage;  // lazy, since it is made from its providers

    // All members below belong to the user who is signed in, and are reset with his sign-out.
    bool _isProgressRead = false;
    engine::CancellationSource _session;
    social::SharedRun<> _read;
    social::SharedRun<> _write;
};

}  // namespace recap
