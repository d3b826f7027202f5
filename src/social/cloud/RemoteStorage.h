#pragma once

#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedRun.h"

namespace social {

class FirestoreController;
class FirestoreExceptionHandler;
class IAuthenticationManager;

// Runs all providers, under one time limit, and keeps their failures from the callers.
class RemoteStorage final : public engine::Owner, public IRemoteStorage {
public:
    RemoteStorage(FirestoreController& controller, const IAuthenticationManager& authentication,
                  const FirestoreExceptionHandler& exceptionHandler,
                  const engine::All<IRemoteStorageProvider>& providers)
        : _controller(controller),
          _authentication(authentication),
          _exceptionHandler(exceptionHandler),
          _providers(providers) {}

    bool IsAvailable() const override { return _isAvailable; }
    void Initialize() override;
    engine::Task<> Sync(double timeout) override;
    engine::Task<> Read() override;
    engine::Task<> Write() override;
    void AllowUploads(bool isAllowed) override;
    bool AreUploadsAllowed() const override { return !_uploads.IsCancelled(); }

private:
    using Step = engine::Task<> (IRemoteStorageProvider::*)(engine::CancellationToken);

    bool CanRun() const;
    engine::Task<> SyncAsync(double timeout);
    engine::Task<> RunOnAll(Step step, engine::CancellationToken token);

    FirestoreController& _controller;
    const IAuthenticationManager& _authentication;
    const FirestoreExceptionHandler& _exceptionHandler;
    std::vector<IRemoteStorageProvider*> _providers;
    bool _isAvailable = false;
    SharedRun<> _sync;
    engine::CancellationSource _uploads;
};

}  // namespace social
