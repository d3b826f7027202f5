/*
 * Gives the signed-in account a friend code and changes friendships in the documents of both
 * players. LoadAsync waits for sign-in and the cloud, makes or fetches the code, and then starts
 * adding the invitations still stored. Changes of friendship share one path: PrepareChange makes
 * sure of a code and of the player's own lists, the calling method decides from those lists, and
 * ChangeBoth looks up the other player and writes both documents. The stored code, the player
 * number and the shared runs belong to one account, and since a wait may outlast it, the account
 * is compared again afterwards.
 */
#include "social/friends/SocialManager.h"

#include <algorithm>

#include "core/links/IDeepLinksGenerator.h"
#include "core/utils/TaskExtensions.h"
#include "engine/base/Text.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/FirestoreExceptionHandler.h"
#include "social/cloud/FirestoreManager.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/SocialDocumentProvider.h"
#include "social/friends/SocialIDGenerator.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/UsersLoader.h"

namespace social {

using core::LoadingResult;
using engine::Task;

namespace {

// The seconds for which the start of the game waits for a code. After them the work goes on by itself.
constexpr double CodePatience = 2;

constexpr const char* SentList = FriendsDocumentModel::SentField;
constexpr const char* ReceivedList = FriendsDocumentModel::ReceivedField;
constexpr const char* AcceptedList = FriendsDocumentModel::AcceptedField;

bool HasCode(const std::vector<std::string>& codes, const std::string& id) {
    return std::ranges::find(codes, id) != codes.end();
}

// Only an unreadable document throws. One that the cloud does not have passes, and its model stays
// empty.
Task<> ReadOrThrow(std::shared_ptr<FirestoreDocument> document) {
    if (co_await document->Read() == FirestoreDocument::State::Unreadable)
        throw std::runtime_error(document->GetReference() + " cannot be read");
}

}  // namespace

SocialManager::SocialManager(IAuthenticationManager& authentication, FirestoreManager& firestoreManager,
                             IRemoteStorage& remoteStorage, SocialDocumentProvider& documents,
                             core::IDeepLinksGenerator& linksGenerator, const UsersLoader& usersLoader,
                             const FirestoreExceptionHandler& exceptionHandler, data::IDatabase& database,
                             sdk::IFirestore& firestore)
    : _authentication(authentication),
      _firestoreManager(firestoreManager),
      _remoteStorage(remoteStorage),
      _documents(documents),
      _linksGenerator(linksGenerator),
      _usersLoader(usersLoader),
      _exceptionHandler(exceptionHandler),
      _storage(database.Get<SocialStorage>()),
      _firestore(firestore) {}

// Gives true only if the work ended without an exception. The lambda captures nothing and takes
// the task by value, so its coroutine owns all it needs after this method has returned.
Task<bool> SocialManager::Succeeds(Task<> work) const {
    constexpr auto finish = [](Task<> task) -> Task<bool> {
        co_await task;
        co_return true;
    };
    return core::CompleteOnMainThread(finish(std::move(work)), _exceptionHandler);
}

Task<> SocialManager::LoadAsync() {
    if (co_await _authentication.Load() != LoadingResult::Succeeded) co_return;
    if (co_await _firestoreManager.Load() != LoadingResult::Succeeded) co_return;
    _userId = _authentication.UserID();
    // The account may have been signed out while the game did not run.
    if (_userId.empty() && _storage.ID.HasValue()) _storage.ID.DeleteValue();
    // _userId is set before the subscription, so the first event is compared with the account that
    // was loaded.
    _authentication.SignInChanged.Subscribe(this, &SocialManager::OnSignInChanged);
    const auto creation = Share(*this, CreateSocialID());
    if (!creation.IsDone())
        co_await FirstOf(creation, Share(*this, engine::Pause(CodePatience, {.clock = engine::Clock::Real})));
    // This is started and not awaited, so loading does not wait for the invitations.
    Start(AddPendingFriends());
}

bool SocialManager::Enabled() const {
    return _authentication.IsAuthenticationAvailable() && _load.Status() == LoadingResult::Succeeded;
}

// Invitations that were opened without an account go to the next one. Nothing else outlives its account.
void SocialManager::OnSignInChanged() {
    const std::string last = std::exchange(_userId, _authentication.UserID());
    // With the same user id, running work and stored values stay. Otherwise they all go together:
    // a player number left here would give the next account the same code as the last one.
    if (last != _userId) {
        _account->EndLifetime();
        _account.emplace(*this);
        _socialIDRun.Forget();
        _pendingFriendsRun.Forget();
        _storage.ID.DeleteValue();
        _playerNumber.reset();
        if (!last.empty()) _storage.PendingFriends.DeleteValue();
    }
    Start(AddPendingFriends());
}

std::string SocialManager::SocialID() const {
    return _storage.ID;
}

Task<> SocialManager::CreateSocialID() {
    if (!SocialID().empty() || !_authentication.IsAuthenticated()) co_return;
    // Several callers may need the code at once, such as a request and the pending friends, so
    // they go through one shared run instead of each raising the counter.
    co_await _socialIDRun.Join(*_account, [this] { return CreateSocialIDImpl(); }).End();
}

Task<> SocialManager::CreateSocialIDImpl() {
    const auto document = _documents.GetIDDocument();
    // A document that could not be read must not pass for one without a code, or a second code
    // would be saved over the first.
    if (!document || !co_await Succeeds(ReadOrThrow(document))) co_return;
    if (document->SocialID.empty()) {
        if (!_playerNumber) _playerNumber = co_await _firestoreManager.TryIncrementCounter("playerID", 1);
        // Uploads are checked after the wait for the counter, as they may have been stopped
        // meanwhile. The number is kept for the next try.
        if (!_playerNumber || !_remoteStorage.AreUploadsAllowed()) co_return;
        document->SocialID = SocialIDGenerator::GeneratePlayerID(*_playerNumber);
        // The player's other devices learn the code from this document, so it is not used before it is there.
        if (!co_await Succeeds(AnswerOf(document->Save()))) co_return;
    }
    // This serves a new code as well as one that another device of the account has made.
    _storage.ID.SetValue(document->SocialID);
    co_await _remoteStorage.Write();
}

Task<std::string> SocialManager::GenerateFriendsLink() {
    co_await CreateSocialID();
    if (SocialID().empty()) co_return "";
    co_return co_await _linksGenerator.Build().WithTopic("addFriend").WithParameter(SocialID()).Build();
}

Task<std::optional<std::shared_ptr<RemoteUser>>> SocialManager::FindBySocialID(std::string id) {
    // The null pointer fills the optional, so without an account the answer is that nobody has the
    // code, not that the cloud failed.
    if (!_authentication.IsAuthenticated()) co_return nullptr;
    co_return co_await _usersLoader.LoadUserBySocialID(std::move(id));
}

Task<std::shared_ptr<FriendsDocumentModel>> SocialManager::GetFriends() {
    const auto friends = _documents.GetFriends();
    // Loaded stays false while the cloud has no document, so such a player's lists are read again
    // at each call.
    if (!friends || friends->Loaded) co_return friends;
    const bool isRead = co_await Succeeds(ReadOrThrow(friends));
    // The account may have changed meanwhile.
    co_return friends == _documents.GetFriends() && isRead ? friends : nullptr;
}

Task<std::shared_ptr<FriendsDocumentModel>> SocialManager::GetFriends(std::string id) {
    // A failed search and an unknown code both end as null here, so callers cannot tell them
    // apart.
    const auto user = (co_await FindBySocialID(std::move(id))).value_or(nullptr);
    co_return GetFriends(user.get());
}

std::shared_ptr<FriendsDocumentModel> SocialManager::GetFriends(const RemoteUser* user) const {
    return user ? _documents.GetFriendsFor(user->ID) : nullptr;
}

Task<> SocialManager::AddPendingFriends() {
    const std::string pending = _storage.PendingFriends;
    if (!_authentication.IsAuthenticated() || pending.empty()) co_return;
    co_await _pendingFriendsRun
        .Join(*_account, [&] { return AddPendingFriends(engine::Split(pending, ";")); })
        .End();
}

Task<> SocialManager::AddPendingFriends(std::vector<std::string> ids) {
    co_await CreateSocialID();
    if (SocialID().empty()) co_return;
    for (const std::string& id : ids) {
        // A code leaves the storage as soon as it is settled, whether it was added, was already a
        // friend or belongs to nobody. The others stay for a later try. The loop runs over its own
        // copy, so the removal does not disturb it.
        if (!(co_await Befriend(id)).shouldRetry) RemovePendingFriend(id);
    }
}

// Adds 30AAAABE to a stored 27AAAABB as 27AAAABB;30AAAABE, and leaves a code that is already there
// in its place. The caller has checked the form of the code, so it cannot contain the separator.
void SocialManager::AddPendingFriend(const std::string& id) {
    std::vector<std::string> ids = engine::Split(_storage.PendingFriends.Value(), ";");
    if (!HasCode(ids, id)) ids.push_back(id);
    _storage.PendingFriends.SetValue(engine::Join(ids, ";"));
}

void SocialManager::RemovePendingFriend(const std::string& id) {
    std::vector<std::string> ids = engine::Split(_storage.PendingFriends.Value(), ";");
    std::erase(ids, id);
    _storage.PendingFriends.SetValue(engine::Join(ids, ";"));
}

Task<std::shared_ptr<RemoteUser>> SocialManager::AddFriendBySocialID(std::string id) {
    if (!SocialIDGenerator::IsCode(id)) co_return nullptr;
    const std::string userId = _authentication.UserID();
    const Outcome outcome = co_await Befriend(id);
    // Without an account both ids are empty and equal, so the code is stored for the next account.
    // If the account changed during the wait, the code is not passed on to the new one.
    if (outcome.shouldRetry && userId == _authentication.UserID()) AddPendingFriend(id);
    co_return outcome.user;
}

Task<SocialManager::Outcome> SocialManager::Befriend(std::string id) {
    if (!SocialIDGenerator::IsCode(id)) co_return {};
    const auto friends = co_await PrepareChange();
    if (!friends) co_return {.shouldRetry = true};
    if (HasCode(friends->Accepted, id)) co_return {};
    // The same change suits both documents, whoever had asked: each gains the other's code in
    // Accepted and loses it from both request lists.
    const ListChange change{.add = {AcceptedList}, .remove = {SentList, ReceivedList}};
    co_return co_await ChangeBoth(id, change, change);
}

Task<std::shared_ptr<RemoteUser>> SocialManager::SendFriendRequestBySocialID(std::string id) {
    if (!SocialIDGenerator::IsCode(id)) co_return nullptr;
    const auto friends = co_await PrepareChange();
    if (!friends || HasCode(friends->Accepted, id) || HasCode(friends->Sent, id)) co_return nullptr;
    if (HasCode(friends->Received, id)) {
        // This goes through AddFriendBySocialID and not Befriend, so that the code is kept as
        // pending if the cloud fails.
        co_await AddFriendBySocialID(id);
        co_return nullptr;
    }
    // If 27AAAABB asks 30AAAABE, the first player's Sent gains 30AAAABE and the second player's
    // Received gains 27AAAABB.
    co_return (co_await ChangeBoth(id, {.add = {SentList}}, {.add = {ReceivedList}})).user;
}

Task<bool> SocialManager::DeleteFriendBySocialID(std::string id) {
    if (id.empty()) co_return true;
    const auto friends = co_await PrepareChange();
    if (!friends) co_return false;
    // A code in none of the lists counts as deleted already, without a write.
    if (!HasCode(friends->Accepted, id) && !HasCode(friends->Sent, id) && !HasCode(friends->Received, id))
        co_return true;
    const ListChange change{.remove = {SentList, ReceivedList, AcceptedList}};
    co_return !(co_await ChangeBoth(id, change, change)).shouldRetry;
}

// Returns the player's lists once he has a code to write into those of others. The change is meant for the
// account that was signed in when it was asked for.
Task<std::shared_ptr<FriendsDocumentModel>> SocialManager::PrepareChange() {
    const std::string userId = _authentication.UserID();
    co_await CreateSocialID();
    if (SocialID().empty() || userId != _authentication.UserID()) co_return nullptr;
    co_return co_await GetFriends();
}

Task<SocialManager::Outcome> SocialManager::ChangeBoth(std::string id, ListChange own, ListChange other) {
    const std::string ownId = SocialID();
    // A player's own code changes nothing and is not retried, so an invitation to oneself also
    // leaves the pending list.
    if (id == ownId) co_return {};
    const auto user = co_await _usersLoader.LoadUserBySocialID(id);
    // An empty optional means that the cloud failed, which is worth a retry. The own code is
    // compared too, since it changes with the account.
    if (!user || ownId != SocialID()) co_return {.shouldRetry = true};
    // The account is being deleted, and a write would bring its document back.
    if (!_remoteStorage.AreUploadsAllowed()) co_return {.shouldRetry = true};
    const auto ownFriends = _documents.GetFriends();
    const auto otherFriends = GetFriends(user->get());
    // If nobody has the code, user holds a null pointer and otherFriends is null. The outcome then
    // asks for no retry.
    if (!ownFriends || !otherFriends) co_return {};

    const auto write = [](const FriendsDocumentModel& friends, const ListChange& change,
                          const std::string& code) {
        // Firestore's array union adds only what is missing and its array removal ignores what is
        // absent, so a repeated write does no harm and codes added by others survive.
        sdk::CloudWrite merge{.path = friends.GetReference(), .merges = true};
        for (const char* list : change.add) merge.arrayUnion.Append(list, sdk::CloudValue::List{code});
        for (const char* list : change.remove) merge.arrayRemove.Append(list, sdk::CloudValue::List{code});
        return merge;
    };
    // A Firestore batch is applied whole or not at all, so a friendship cannot end up in only one
    // of the two documents.
    const auto batch = _firestore.Commit({write(*ownFriends, own, id), write(*otherFriends, other, ownId)});
    if (!co_await Succeeds(AnswerOf(batch))) co_return {.shouldRetry = true};
    co_return {.user = *user};
}

}  // namespace social
