/*
 * Synchronises the yearly snapshots with one cloud collection per user, in which each document is
 * named by its year. Read lets the progress go first, then downloads the years if a download was
 * noted for this user. Write uploads the years on the device, but only after such a read and with
 * no download pending. The dirty flag and the noted user are kept in storage, while the session
 * and the shared runs last until the sign-in changes.
 */
#include "features/collections/recap/years/YearRecapRemoteStorageProvider.h"

#include <fmt/format.h>

#include "core/utils/TaskExtensions.h"
#include "data/snapshot/CloudSnapshots.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "features/collections/recap/years/YearRecapDataProvider.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/ProgressRemoteStorageProvider.h"
#include "social/cloud/UserDocumentProvider.h"

namespace recap {

using engine::CancellationSource;
using engine::CancellationToken;
using engine::Task;

namespace {

// Turns the cloud's timestamps into dates, as a snapshot taken on the device has them.
void Preprocess(data::SnapshotValue& value) {
    // Maps and lists are walked in place to any depth. The JSON converter of the years throws on a
    // timestamp, so one left in the tree would keep the downloaded years from being stored.
    if (auto* map = value.As<data::SnapshotMap>()) {
        for (auto& [name, member] : *map) Preprocess(member);
    } else if (auto* list = value.As<data::SnapshotList>()) {
        for (data::SnapshotValue& item : *list) Preprocess(item);
    } else if (const auto* time = value.As<data::Timestamp>()) {
        value = engine::DateTime(time->utcTicks, engine::DateTimeKind::Utc).ToLocal();
    }
}

YearsRecapData YearsIn(const std::vector<sdk::CloudDocument>& documents) {
    YearsRecapData years;
    for (const sdk::CloudDocument& document : documents) {
        // The id is the year that WriteAsync put at the end of the path. A document whose id is no
        // number is skipped.
        const std::optional<int> year = engine::ParseInt(document.Id());
        if (!year) continue;
        try {
            data::SnapshotValue tree = data::FromCloud(document.fields);
            Preprocess(tree);
            years.SetYear(*year, data::Snapshot(*tree.As<data::SnapshotMap>()));
        } catch (const std::out_of_range& error) {
            engine::LogException(error, "a year in the cloud has an impossible date");
        }
    }
    return years;
}

}  // namespace

YearRecapRemoteStorageProvider::YearRecapRemoteStorageProvider(
    social::IAuthenticationManager& authentication, social::UserDocumentProvider& documents,
    YearRecapDataProvider& years, IYearRecapSyncListener& listener,
    social::ProgressRemoteStorageProvider& progress, data::IDatabase& database,
    const social::FirestoreController& controller, sdk::IFirestore& cloud,
    const engine::Lazy<social::IRemoteStorage>& remoteStorage)
    : _authentication(authentication),
      _documents(documents),
      _years(years),
      _listener(listener),
      _progress(progress),
      _storage(database.Get<YearRecapStorage>()),
      _controller(controller),
      _cloud(cloud),
      _remoteStorage(remoteStorage) {
    years.SnapshotAdded.Subscribe(this, &YearRecapRemoteStorageProvider::OnSnapshotAdded);
    authentication.SignInChanged.Subscribe(this, &YearRecapRemoteStorageProvider::OnSignInChanged);
}

void YearRecapRemoteStorageProvider::OnSignInChanged() {
    // The years on the device may be unknown to the cloud of the next user, so they count as not
    // uploaded.
    SetDirty();
    _isProgressRead = false;
    // A fresh session is put in place before the old one is cancelled, so work begun from here on
    // gets a token that is not cancelled.
    std::exchange(_session, {}).Cancel();
    _read.Forget();
    _write.Forget();
}

void YearRecapRemoteStorageProvider::OnSnapshotAdded() {
    SetDirty();
    // While the account is being deleted, an upload would bring its years back.
    if (IsUploadDue() && _remoteStorage->AreUploadsAllowed()) Start(core::CompleteOnMainThread(Write({})));
}

// The progress is restored only once, so the download of its years is noted in that same frame. It then
// outlasts a failed request and a kill.
void YearRecapRemoteStorageProvider::OnRemoteStorageSynced() {
    _storage.UserToDownload.SetValue(_authentication.UserID());
}

void YearRecapRemoteStorageProvider::SetDirty() {
    _storage.IsRemoteStorageDirty.SetValue(true);
}

bool YearRecapRemoteStorageProvider::IsConnected() const {
    return _authentication.IsAuthenticated() && _controller.IsInitialized();
}

bool YearRecapRemoteStorageProvider::IsDownloadDue() const {
    // The note holds a user id and not a flag: if it was made for one user and another signs in,
    // no download is due for the second.
    return IsConnected() && _storage.UserToDownload.Value() == _authentication.UserID();
}

bool YearRecapRemoteStorageProvider::IsUploadDue() {
    // A pending download blocks the upload, since the years on the device are about to be
    // replaced. The last test calls Load, which may fill the cache, so this method is not const.
    return _storage.IsRemoteStorageDirty && IsConnected() && _isProgressRead && !IsDownloadDue() &&
           !_years.Load().Data.empty();
}

std::string YearRecapRemoteStorageProvider::Collection() const {
    return fmt::format("{0}/year_recaps", _documents.GetPathForCurrentUser());
}

Task<> YearRecapRemoteStorageProvider::Read(CancellationToken token) {
    if (!IsConnected()) co_return;
    const auto begin = [&] { return ReadAsync(CancellationSource{token, _session.Token()}.Token()); };
    co_await _read.Join(*this, begin).Wait({.token = token});
}

Task<> YearRecapRemoteStorageProvider::ReadAsync(CancellationToken token) {
    // This must come before the check below: restoring the progress is what leads to
    // OnRemoteStorageSynced, which notes the download.
    co_await _progress.TryRead(token);
    _isProgressRead = true;
    if (!IsDownloadDue()) co_return;

    const YearsRecapData years =
        YearsIn(co_await social::AnswerOf(_cloud.Run({.collection = Collection()}), token));
    // The years on the device are replaced and not merged. If the request throws, this line and
    // the next are not reached, so the note remains and a later Read tries again.
    _years.Save(years);
    _storage.UserToDownload.SetValue("");
    // The years have just come from the cloud, so there is nothing to send back.
    _storage.IsRemoteStorageDirty.SetValue(false);
    if (years.Data.empty()) _storage.IsFirstCheck.SetValue(true);
    _listener.OnRemoteStorageSynced();
}

Task<> YearRecapRemoteStorageProvider::Write(CancellationToken token) {
    if (!IsUploadDue()) co_return;
    const auto begin = [&] { return WriteAsync(CancellationSource{token, _session.Token()}.Token()); };
    co_await _write.Join(*this, begin).Wait({.token = token});
}

Task<> YearRecapRemoteStorageProvider::WriteAsync(CancellationToken token) {
    // The text is copied before the wait, to be compared with the stored one afterwards.
    const std::string sent = _storage.RecapData;
    std::vector<sdk::CloudWrite> batch;
    // All years are sent each time, not just the new one; 2024 goes to the path that ends in
    // "/2024". The batch is complete before the wait, so the reference from Load is not used
    // across it.
    for (const auto& [year, snapshot] : _years.Load().Data)
        batch.push_back(
            {.path = fmt::format("{}/{}", Collection(), year), .fields = data::ToCloud(*snapshot.Data)});
    co_await social::AnswerOf(_cloud.Commit(std::move(batch)), token);
    // A year that was added meanwhile goes with the next write.
    if (_storage.RecapData.Value() == sent) _storage.IsRemoteStorageDirty.SetValue(false);
}

}  // namespace recap
