#pragma once

#include <optional>
#include <vector>

#include "core/loading/AsyncLoadOperation.h"
#include "engine/base/SubOwner.h"
#include "sdk/cloud/Firestore.h"
#include "social/cloud/SharedRun.h"
#include "social/friends/ISocialManager.h"

namespace core {
class IDeepLinksGenerator;
}
namespace data {
class IDatabase;
}

namespace social {

class FirestoreExceptionHandler;
class FirestoreManager;
class IAuthenticationManager;
class IRemoteStorage;
class SocialDocumentProvider;
class SocialStorage;
class UsersLoader;

// A friendship stands in the documents of both players, and one batch changes both.
class SocialManager final : public ISocialManager, public engine::Owner {
public:
    SocialManager(IAuthenticationManager& authentication, FirestoreManager& firestoreManager,
                  IRemoteStorage& remoteStorage, SocialDocumentProvider& documents,
                  core::IDeepLinksGenerator& linksGenerator, const UsersLoader& usersLoader,
                  const FirestoreExceptionHandler& exceptionHandler, data::IDatabase& database,
                  sdk::IFirestore& firestore);

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    bool Enabled() const override;
    std::string SocialID() const override;
    engine::Task<> CreateSocialID() override;
    engine::Task<std::optional<std::shared_ptr<RemoteUser>>> FindBySocialID(std::string id) override;
    engine::Task<std::shared_ptr<FriendsDocumentModel>> GetFriends() override;
    engine::Task<> AddPendingFriends() override;
    engine::Task<std::shared_ptr<RemoteUser>> SendFriendRequestBySocialID(std::string id) override;
    engine::Task<std::shared_ptr<RemoteUser>> AddFriendBySocialID(std::string id) override;
    engine::Task<bool> DeleteFriendBySocialID(std::string id) override;
    engine::Task<std::string> GenerateFriendsLink() override;

    // Returns the document with another player's lists, without reading it.
    engine::Task<std::shared_ptr<FriendsDocumentModel>> GetFriends(std::string id);
    std::shared_ptr<FriendsDocumentModel> GetFriends(const RemoteUser* user) const;

private:
    // The lists of one document that get the other player's code, and those that lose it.
    struct ListChange {
        std::vector<const char*> add;
        std::vector<const char*> remove;
    };
    struct Outcome {
        std::shared_ptr<RemoteUser> user;  // with whom something has changed
        bool shouldRetry = false;
    };

    engine::Task<> LoadAsync();
    void OnSignInChanged();
    engine::Task<> CreateSocialIDImpl();
    engine::Task<> AddPendingFriends(std::vector<std::string> ids);
    void AddPendingFriend(const std::string& id);
    void RemovePendingFriend(const std::string& id);

    engine::Task<std::shared_ptr<FriendsDocumentModel>> PrepareChange();
    engine::Task<Outcome> Befriend(std::string id);
    engine::Task<Outcome> ChangeBoth(std::string id, ListChange own, ListChange other);
    engine::Task<bool> Succeeds(engine::Task<> work) const;

    IAuthenticationManager& _authentication;
    FirestoreManager& _firestoreManager;
    IRemoteStorage& _remoteStorage;
    SocialDocumentProvider& _documents;
    core::IDeepLinksGenerator& _linksGenerator;
    const UsersLoader& _usersLoader;
    const FirestoreExceptionHandler& _exceptionHandler;
    SocialStorage& _storage;
    sdk::IFirestore& _firestore;

    std::string _userId;  // to whom the stored code and the pending ones belong
    std::optional<engine::SubOwner> _account{std::in_place,
                                             *this};  // owns the work that is done for that user
    // The number from which that user's code is made. A later try sends the same code again, since the cloud
    // may store the first one long after the wait for its answer has ended.
    std::optional<std::int64_t> _playerNumber;
    SharedRun<> _socialIDRun;
    SharedRun<> _pendingFriendsRun;
    core::AsyncLoadOperation _load{*this, "SocialManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace social
