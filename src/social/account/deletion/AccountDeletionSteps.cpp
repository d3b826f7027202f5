/*
 * Holds the work of the single deletion steps. The first one stops uploads, waits for pending
 * writes and asks the server to delete the player's documents. A clear yes lets the deletion go
 * on; otherwise it throws, and a task in _doubt goes on to find out what happened. That task ends
 * in Conclude, which allows uploads again and either signs out or writes the progress. The
 * remaining steps sign out, seal the preferences and empty the local data.
 */
#include "social/account/deletion/AccountDeletionSteps.h"

#include <stdexcept>

#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/base/Log.h"
#include "engine/data/RunFolder.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/cloud/Firestore.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudFunctions.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/UserDocumentProvider.h"

namespace social {

using namespace engine;

namespace {

// If pending writes take longer than this, the step gives up and the server is not asked at all.
constexpr double SecondsForUploads = 30;
// The server breaks its work off after a minute.
constexpr double SecondsForTheServer = 70;
constexpr double SecondsBetweenQuestions = 30;

}  // namespace

Task<> FirestoreAccountDeletionStep::Execute() {
    if (!_authentication.IsAuthenticated()) co_return;
    // Forbidden before the wait, or new writes could keep the queue from ever running empty.
    _remoteStorage.AllowUploads(false);
    try {
        co_await Until([this] { return !_firestore.HasPendingWrites(); },
                       {.token = Within(SecondsForUploads)});
    } catch (...) {
        // The server has not been asked yet, so nothing is in doubt and uploads can go on as
        // before.
        _remoteStorage.AllowUploads(true);
        throw;
    }
    // Replaces the doubt of an earlier attempt, so that only the newest one decides.
    SubOwner& doubt = _doubt.emplace(*this);
    const Completion<bool> answer = Share(doubt, _functions.CallAsync("deleteUserData"));
    // Uploads stay forbidden after a success too. The 70 seconds leave the server 10 more than it
    // works, so an answer at its limit still counts.
    if (co_await EndsWithin(SecondsForTheServer, answer) && answer.Get()) co_return;
    // Started before the throw, which ends this step but not the task that _doubt owns.
    doubt.Start(AwaitAnswer(answer));
    throw std::runtime_error("the server has not confirmed that the player's data is gone");
}

void FirestoreAccountDeletionStep::OnAppLoaded() {
    _authentication.SignInChanged.Subscribe(this, &FirestoreAccountDeletionStep::OnSignInChanged);
    // Uploads that are still forbidden at this point mean that an earlier run ended before
    // Conclude.
    if (!_remoteStorage.AreUploadsAllowed()) _doubt.emplace(*this).Start(FindOutAfterRestart());
}

void FirestoreAccountDeletionStep::OnSignInChanged() {
    // The running task asks about the user of before, so it must not conclude anything for the new
    // one.
    if (_doubt) _doubt->EndLifetime();
    if (!_remoteStorage.AreUploadsAllowed()) _doubt.emplace(*this).Start(AwaitEndOfWork());
}

// An error leaves open how far the server has come.
Task<> FirestoreAccountDeletionStep::AwaitAnswer(Completion<bool> answer) {
    // A true answer settles it without reading the documents.
    co_await Conclude(co_await answer.Wait() || co_await AreDocumentsGone());
}

// The server may still be at work on what the last run has asked of it.
Task<> FirestoreAccountDeletionStep::FindOutAfterRestart() {
    bool isDeleted = co_await AreDocumentsGone();
    if (!isDeleted) {
        co_await Delay(SecondsForTheServer, {.clock = Clock::Real});
        isDeleted = co_await AreDocumentsGone();
    }
    co_await Conclude(isDeleted);
}

// Who signs in again wants an account, whatever became of the old one.
Task<> FirestoreAccountDeletionStep::AwaitEndOfWork() {
    co_await Delay(SecondsForTheServer, {.clock = Clock::Real});
    co_await Conclude(false);
}

Task<bool> FirestoreAccountDeletionStep::AreDocumentsGone() {
    const auto document = _documents.GetFor(_authentication.UserID());
    while (document) {
        try {
            // Any other state that could be read means that the documents are still there, and
            // ends the loop as well.
            co_return co_await document->Read() == FirestoreDocument::State::Missing;
        } catch (const sdk::FirestoreError& error) {
            LogInfo(std::string("[Firestore] It is not known yet whether the account is deleted: ") +
                    error.what());
        }
        // Stands after the handler because C++ allows no co_await inside a catch block. The loop
        // goes on until a read succeeds or the owner of the task ends.
        co_await Delay(SecondsBetweenQuestions, {.clock = Clock::Real});
    }
    co_return false;
}

// The player was told that nothing is deleted, so he keeps what is on the device.
Task<> FirestoreAccountDeletionStep::Conclude(bool isDeleted) {
    // Comes first for both branches: Write needs uploads, and if the sign-out raises
    // SignInChanged, OnSignInChanged finds them allowed and starts no new wait.
    _remoteStorage.AllowUploads(true);
    if (isDeleted) {
        co_await _authentication.SignOut();
    } else {
        co_await _remoteStorage.Write();
    }
}

Task<> AuthenticationAccountDeletionStep::Execute() {
    if (_authentication.IsAuthenticated()) co_await _authentication.SignOut();
}

Task<> ClearPreferencesAccountDeletionStep::Execute() {
    _preferences.Seal();
    // Nothing is awaited here, but without a co_return the function would not be a coroutine and
    // would have to return a Task itself.
    co_return;
}

Task<> ClearLocalFilesAccountDeletionStep::Execute() {
    _folder.EmptyData();
    co_return;
}

}  // namespace social
