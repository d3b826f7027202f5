#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/async/Completion.h"
#include "engine/base/SubOwner.h"
#include "social/account/deletion/IAccountDeletion.h"

namespace engine {
class Preferences;
class RunFolder;
}  // namespace engine
namespace sdk {
class IFirestore;
}

namespace social {

class IAuthenticationManager;
class ICloudFunctions;
class IRemoteStorage;
class UserDocumentProvider;

// Has the server delete the player's documents, which it does only while he is signed in. From then on
// nothing is uploaded for him until it is known whether they are gone, also over restarts, since an upload
// would bring a deleted account back.
class FirestoreAccountDeletionStep final : public engine::Owner,
                                           public IAccountDeletionStep,
                                           public core::IAppLoadedListener {
public:
    FirestoreAccountDeletionStep(IAuthenticationManager& authentication, ICloudFunctions& functions,
                                 IRemoteStorage& remoteStorage, const UserDocumentProvider& documents,
                                 const sdk::IFirestore& firestore)
        : _authentication(authentication),
          _functions(functions),
          _remoteStorage(remoteStorage),
          _documents(documents),
          _firestore(firestore) {}

    int Order() const override { return -5; }
    bool IsPrecondition() const override { return true; }
    engine::Task<> Execute() override;

    void OnAppLoaded() override;

private:
    void OnSignInChanged();
    // These three run until it is known what the server has done.
    engine::Task<> AwaitAnswer(engine::Completion<bool> answer);
    engine::Task<> FindOutAfterRestart();
    engine::Task<> AwaitEndOfWork();
    engine::Task<bool> AreDocumentsGone();
    engine::Task<> Conclude(bool isDeleted);

    IAuthenticationManager& _authentication;
    ICloudFunctions& _functions;
    IRemoteStorage& _remoteStorage;
    const UserDocumentProvider& _documents;
    const sdk::IFirestore& _firestore;
    std::optional<engine::SubOwner> _doubt;  // what runs while the answer is missing
};

class AuthenticationAccountDeletionStep final : public IAccountDeletionStep {
public:
    explicit AuthenticationAccountDeletionStep(IAuthenticationManager& authentication)
        : _authentication(authentication) {}

    int Order() const override { return -4; }
    engine::Task<> Execute() override;

private:
    IAuthenticationManager& _authentication;
};

// After this and the next step nothing is stored any more, or services that save at quit would bring the
// progress back.
class ClearPreferencesAccountDeletionStep final : public IAccountDeletionStep {
public:
    explicit ClearPreferencesAccountDeletionStep(engine::Preferences& preferences)
        : _preferences(preferences) {}
    engine::Task<> Execute() override;

private:
    engine::Preferences& _preferences;
};

class ClearLocalFilesAccountDeletionStep final : public IAccountDeletionStep {
public:
    explicit ClearLocalFilesAccountDeletionStep(const engine::RunFolder& folder) : _folder(folder) {}
    engine::Task<> Execute() override;

private:
    const engine::RunFolder& _folder;
};

}  // namespace social
