#include "social/account/deletion/AccountDeletionSteps.h"

#include <stdexcept>

#include "engine/async/Within.h"
#include "engine/data/RunFolder.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/cloud/Firestore.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudFunctions.h"
#include "social/cloud/IRemoteStorage.h"

namespace social {

using namespace engine;

namespace {

constexpr double SecondsForUploads = 30;

}  // namespace

Task<> FirestoreAccountDeletionStep::Execute() {
    if (!_authentication.IsAuthenticated()) co_return;
    // An upload that arrives after the deletion would bring the document back.
    _remoteStorage.AllowUploads(false);
    try {
        co_await Until([this] { return !_firestore.HasPendingWrites(); },
                       {.token = Within(SecondsForUploads)});
        if (!co_await _functions.CallAsync("deleteUserData"))
            throw std::runtime_error("the cloud has kept the player's data");
    } catch (...) {
        _remoteStorage.AllowUploads(true);
        throw;
    }
}

Task<> AuthenticationAccountDeletionStep::Execute() {
    if (_authentication.IsAuthenticated()) co_await _authentication.SignOut();
}

Task<> ClearPreferencesAccountDeletionStep::Execute() {
    _preferences.Seal();
    co_return;
}

Task<> ClearLocalFilesAccountDeletionStep::Execute() {
    _folder.EmptyData();
    co_return;
}

}  // namespace social
