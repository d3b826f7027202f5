#pragma once

#include <memory>
#include <string>
#include <vector>

#include "social/cloud/FirestoreDocument.h"

namespace social {

class IAuthenticationManager;
class UserDocumentProvider;

// A player's friends and the requests that are not answered yet, as codes. Other players write into it too,
// so it is only changed by merging, and whatever is no code is passed over.
class FriendsDocumentModel final : public FirestoreDocument {
public:
    static constexpr const char* SentField = "Sent";
    static constexpr const char* ReceivedField = "Received";
    static constexpr const char* AcceptedField = "Accepted";

    bool Loaded = false;  // stays false while the cloud has no such document
    std::vector<std::string> Sent;
    std::vector<std::string> Received;
    std::vector<std::string> Accepted;

private:
    void OnDataLoad(const sdk::CloudValue::Map& fields) override;
    sdk::CloudValue::Map ToFields() const override;
};

// The code of an account, by which every device of that account learns it.
class SocialIDDocumentModel final : public FirestoreDocument {
public:
    std::string SocialID;

private:
    void OnDataLoad(const sdk::CloudValue::Map& fields) override;
    sdk::CloudValue::Map ToFields() const override;
};

// Knows where the two documents above lie. It returns null without a player or without the cloud.
class SocialDocumentProvider final : public engine::Owner {
public:
    SocialDocumentProvider(IAuthenticationManager& authentication, const UserDocumentProvider& users);

    // Returns the same object, which follows the cloud, until the player signs in or out.
    std::shared_ptr<FriendsDocumentModel> GetFriends();
    std::shared_ptr<FriendsDocumentModel> GetFriendsFor(const std::string& userId) const;
    std::shared_ptr<SocialIDDocumentModel> GetIDDocument() const;

private:
    void OnSignInChanged();

    const IAuthenticationManager& _authentication;
    const UserDocumentProvider& _users;
    std::shared_ptr<FriendsDocumentModel> _friends;
};

}  // namespace social
