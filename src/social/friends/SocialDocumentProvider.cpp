/*
 * Maps the social documents of an account between cloud fields and models, and finds them by path.
 * Codes from the cloud pass through SocialIDGenerator::IsCode, and malformed ones are left out on
 * loading. The provider keeps one subscribed friends model for the signed-in account, hands the
 * same one to its callers, and drops it when the sign-in changes. Models for other players are
 * neither kept nor subscribed here.
 */
#include "social/friends/SocialDocumentProvider.h"

#include <fmt/format.h>
#include <stdexcept>
#include <utility>

#include "social/account/IAuthenticationManager.h"
#include "social/cloud/UserDocumentProvider.h"
#include "social/friends/SocialIDGenerator.h"

namespace social {

using sdk::CloudValue;

namespace {

// A missing field and one of another type both give an empty list. Within a list, a number or a
// misspelt code is skipped and the rest is kept.
std::vector<std::string> CodesIn(const CloudValue::Map& fields, const char* name) {
    const CloudValue* field = fields.Find(name);
    const auto* list = field ? field->As<CloudValue::List>() : nullptr;
    if (!list) return {};
    std::vector<std::string> codes;
    for (const CloudValue& item : *list) {
        const auto* code = item.As<std::string>();
        if (code && SocialIDGenerator::IsCode(*code)) codes.push_back(*code);
    }
    return codes;
}

std::string SocialPath(const std::string& userId, std::string_view document) {
    return userId.empty() ? ""
                          : fmt::format("{0}/social/{1}", UserDocumentProvider::GetPathFor(userId), document);
}

}  // namespace

void FriendsDocumentModel::OnDataLoad(const CloudValue::Map& fields) {
    Sent = CodesIn(fields, SentField);
    Received = CodesIn(fields, ReceivedField);
    Accepted = CodesIn(fields, AcceptedField);
    Loaded = true;
}

CloudValue::Map FriendsDocumentModel::ToFields() const {
    throw std::logic_error("writing the lists of friends whole would lose what others have added");
}

void SocialIDDocumentModel::OnDataLoad(const CloudValue::Map& fields) {
    const auto* code = Field<std::string>(fields, "SocialID");
    // A malformed code counts as none, and SocialManager then makes a new one and saves it here.
    SocialID = code && SocialIDGenerator::IsCode(*code) ? *code : "";
}

CloudValue::Map SocialIDDocumentModel::ToFields() const {
    return {{"SocialID", SocialID}};
}

// The provider subscribes before all its users, so that none of them gets the last account's friends.
SocialDocumentProvider::SocialDocumentProvider(IAuthenticationManager& authentication,
                                               const UserDocumentProvider& users)
    : _authentication(authentication), _users(users) {
    authentication.SignInChanged.Subscribe(this, &SocialDocumentProvider::OnSignInChanged);
}

std::shared_ptr<FriendsDocumentModel> SocialDocumentProvider::GetFriends() {
    if (!_authentication.IsAuthenticated()) return nullptr;
    if (_friends) return _friends;
    _friends = GetFriendsFor(_authentication.UserID());
    if (_friends) _friends->Subscribe();
    return _friends;
}

std::shared_ptr<FriendsDocumentModel> SocialDocumentProvider::GetFriendsFor(const std::string& userId) const {
    return _users.Get<FriendsDocumentModel>(SocialPath(userId, "friends"));
}

std::shared_ptr<SocialIDDocumentModel> SocialDocumentProvider::GetIDDocument() const {
    return _users.Get<SocialIDDocumentModel>(SocialPath(_authentication.UserID(), "id"));
}

void SocialDocumentProvider::OnSignInChanged() {
    // The field is cleared before the old model is unsubscribed, so a call of GetFriends from
    // there on asks for the model of the new account.
    if (const auto old = std::exchange(_friends, nullptr)) old->Unsubscribe();
}

}  // namespace social
