#pragma once

#include "engine/container/Installer.h"

namespace social {

// Binds the cloud save. A feature takes part by binding a `data::IFirestoreSnapshotProvider` and, if it shows
// or holds progress, an `IRemoteStorageSyncListener`.
class FirestoreInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace social
