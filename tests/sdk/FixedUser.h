#pragma once

#include "sdk/firebase/FirebaseAuth.h"

namespace sdk {

// Firebase knows the user whom the test names, and nobody while the id is empty.
struct FixedUser final : IFirebaseAuth {
    explicit FixedUser(std::string id) : user{.UserId = std::move(id)} {}

    const FirebaseUser* CurrentUser() const override { return user.UserId.empty() ? nullptr : &user; }
    engine::Completion<FirebaseUser> SignInWithCredentialAsync(Credential) override { return {}; }
    void SignOut() override {}
    void SubscribeToStateChanged(engine::Owner*, std::function<void()>) override {}
    void UnsubscribeFromStateChanged(const engine::Owner*) override {}

    FirebaseUser user;
};

}  // namespace sdk
