#include "social/cloud/RemoteStorage.h"

#include <fmt/format.h>

#include "engine/async/Within.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/FirestoreDocument.h"
#include "social/cloud/FirestoreExceptionHandler.h"

namespace social {

using namespace engine;

namespace {

// Logs a provider's failure. The providers mostly fail together, and only the first failure is reported.
Task<> NoteFailure(Completion<> run) {
    co_await run.End();
    if (run.HasFailed()) LogInfo("[Firestore] A part of the sync has failed");
}

}  // namespace

void RemoteStorage::Initialize() {
    _isAvailable = _controller.Initialize();
    for (IRemoteStorageProvider* provider : _providers) provider->Init();
    _authentication.SignInChanged.Subscribe(this, &RemoteStorage::OnSignInChanged);
}

// A sign-in may succeed after its dialog has stopped waiting. Without a sync, nothing would be uploaded for
// that player until he has left the game and come back.
void RemoteStorage::OnSignInChanged() {
    _sync.Forget();
    Start(Sync(PlayersPatience));
}

bool RemoteStorage::CanRun() const {
    return _isAvailable && _authentication.IsAuthenticated();
}

Task<> RemoteStorage::Sync(double timeout) {
    if (CanRun()) co_await _sync.Join(*this, [&] { return SyncAsync(timeout); }).End();
}

Task<> RemoteStorage::SyncAsync(double timeout) {
    const CancellationToken limit = timeout > 0 ? Within(timeout) : CancellationToken();
    co_await RunOnAll(&IRemoteStorageProvider::Read, limit);
    if (AreUploadsAllowed())
        co_await RunOnAll(&IRemoteStorageProvider::Write,
                          CancellationSource{limit, _uploads.Token()}.Token());
    if (limit.IsCancelled())
        LogInfo(fmt::format("[Firestore] Remote storage sync took more than {0}s. Aborting", timeout));
}

Task<> RemoteStorage::Read() {
    co_await Share(*this, RunOnAll(&IRemoteStorageProvider::Read, {})).End();
}

Task<> RemoteStorage::Write() {
    if (AreUploadsAllowed()) co_await Share(*this, WriteAsync(_uploads.Token())).End();
}

Task<> RemoteStorage::WriteAsync(CancellationToken token) {
    co_await RunOnAll(&IRemoteStorageProvider::CatchUp, token);
    co_await RunOnAll(&IRemoteStorageProvider::Write, token);
}

void RemoteStorage::AllowUploads(bool isAllowed) {
    if (isAllowed) return _noUploadsFor.DeleteValue();
    _noUploadsFor.SetValue(_authentication.UserID());
    std::exchange(_uploads, {}).Cancel();
}

bool RemoteStorage::AreUploadsAllowed() const {
    return !_noUploadsFor.HasValue() || _noUploadsFor.Value() != _authentication.UserID();
}

Task<> RemoteStorage::RunOnAll(Step step, CancellationToken token) {
    if (!CanRun() || token.IsCancelled()) co_return;
    std::vector<Completion<>> runs;
    try {
        for (IRemoteStorageProvider* provider : _providers)
            runs.push_back(Share(*this, (provider->*step)(token)));
        co_await AllOrFirstFailure(runs, {.token = token});
    } catch (const CancelledError&) {
        // A cancellation is not logged, since the caller asked for it.
    } catch (const std::exception& error) {
        _exceptionHandler.Handle(error);
        for (const Completion<>& run : runs) Start(NoteFailure(run));
    }
}

}  // namespace social
