#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/StoredCounts.h"
#include "data/storage/ValueData.h"
#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedRun.h"

namespace social {

class FirestoreController;
class FirestoreExceptionHandler;
class IAuthenticationManager;

class RemoteStorageState final : public data::ISaveSource {
    data::StoredCounts _counts;

public:
    explicit RemoteStorageState(data::IStorage& storage)
        : _counts(storage),
          NoUploadsFor(storage, "cloud_no_uploads_for"),
          ProgressOf(storage, "cloud_progress_of"),
          PointsInCloud(_counts, "cloud_points", data::StoredCounts::Largest) {
        storage.DeleteKey("cloud_has_unsaved_win");  // older versions wrote it
    }

    data::ValueData<std::string> NoUploadsFor;  // the id of a user, or empty
    // The id of the user with whose document the device last agreed, or empty.
    data::ValueData<std::string> ProgressOf;
    // The points on the device at that time, or when he signed out. What has come since may lie in no cloud.
    // If the value is missing or damaged, that is nothing.
    data::ValueData<std::int64_t> PointsInCloud;
};

// Runs all providers, under one time limit, and keeps their failures from the callers.
class RemoteStorage final : public engine::Owner, public IRemoteStorage {
public:
    RemoteStorage(FirestoreController& controller, IAuthenticationManager& authentication,
                  const FirestoreExceptionHandler& exceptionHandler, data::IDatabase& database,
                  const engine::All<IRemoteStorageProvider>& providers)
        : _controller(controller),
          _authentication(authentication),
          _exceptionHandler(exceptionHandler),
          _noUploadsFor(database.Get<RemoteStorageState>().NoUploadsFor),
          _providers(providers) {}

    bool IsAvailable() const override { return _isAvailable; }
    void Initialize() override;
    engine::Task<> Sync(double timeout) override;
    engine::Task<> Read() override;
    engine::Task<> Write() override;
    void AllowUploads(bool isAllowed) override;
    bool AreUploadsAllowed() const override;

private:
    using Step = engine::Task<> (IRemoteStorageProvider::*)(engine::CancellationToken);

    void OnSignInChanged();
    bool CanRun() const;
    engine::Task<> SyncAsync(double timeout);
    engine::Task<> WriteAsync(engine::CancellationToken token);
    engine::Task<> RunOnAll(Step step, engine::CancellationToken token);

    FirestoreController& _controller;
    IAuthenticationManager& _authentication;
    const FirestoreExceptionHandler& _exceptionHandler;
    data::ValueData<std::string>& _noUploadsFor;
    std::vector<IRemoteStorageProvider*> _providers;
    bool _isAvailable = false;
    SharedRun<> _sync;
    engine::CancellationSource _uploads;
};

}  // namespace social
