#pragma once

#include "data/snapshot/SnapshotValue.h"
#include "social/cloud/FirestoreDocument.h"

namespace social {

class IAuthenticationManager;

// A player's document. Its one field holds the snapshot of his progress.
class FirestoreDocumentModel final : public FirestoreDocument {
public:
    std::optional<data::SnapshotMap> Data;

private:
    void OnDataLoad(const sdk::CloudValue::Map& fields) override;
    sdk::CloudValue::Map ToFields() const override;
};

// Knows where the players' documents lie. Paths are empty, and documents null, where there is no player or no
// cloud.
class UserDocumentProvider final : public engine::Owner {
public:
    static constexpr const char* UsersCollection = "users";
    static constexpr const char* UserDocumentFormat = "users/{0}";

    UserDocumentProvider(IAuthenticationManager& authentication, const FirestoreController& controller);

    static std::string GetPathFor(const std::string& id);
    std::string GetPathForCurrentUser() const;

    template <class T>
    std::shared_ptr<T> Get(const std::string& path) const {
        return path.empty() ? nullptr : _controller.Bind<T>(path);
    }
    std::shared_ptr<FirestoreDocumentModel> GetFor(const std::string& id) const {
        return Get<FirestoreDocumentModel>(GetPathFor(id));
    }
    // Returns the same object until the player signs in or out.
    std::shared_ptr<FirestoreDocumentModel> GetForCurrentUser();

private:
    void OnSignInChanged();

    const IAuthenticationManager& _authentication;
    const FirestoreController& _controller;
    std::shared_ptr<FirestoreDocumentModel> _current;
};

}  // namespace social
