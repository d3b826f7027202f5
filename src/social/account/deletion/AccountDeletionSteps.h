#pragma once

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

// Has the server delete the player's documents, which it does only while he is signed in.
class FirestoreAccountDeletionStep final : public IAccountDeletionStep {
public:
    FirestoreAccountDeletionStep(const IAuthenticationManager& authentication, ICloudFunctions& functions,
                                 IRemoteStorage& remoteStorage, const sdk::IFirestore& firestore)
        : _authentication(authentication),
          _functions(functions),
          _remoteStorage(remoteStorage),
          _firestore(firestore) {}

    int Order() const override { return -5; }
    bool IsPrecondition() const override { return true; }
    engine::Task<> Execute() override;

private:
    const IAuthenticationManager& _authentication;
    ICloudFunctions& _functions;
    IRemoteStorage& _remoteStorage;
    const sdk::IFirestore& _firestore;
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
