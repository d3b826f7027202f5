#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/async/Completion.h"

namespace sdk {

// Proof from a sign-in provider of who the player is. Its texts are never logged.
struct Credential {
    std::string provider;
    std::string token;
    std::string rawNonce;
    std::string authorizationCode;
};

struct GoogleAuthProvider {
    static constexpr const char* ProviderId = "google.com";
    static Credential GetCredential(std::string idToken) { return {ProviderId, std::move(idToken)}; }
};
struct FacebookAuthProvider {
    static constexpr const char* ProviderId = "facebook.com";
    static Credential GetCredential(std::string accessToken) { return {ProviderId, std::move(accessToken)}; }
};
struct OAuthProvider {
    static Credential GetCredential(std::string provider, std::string idToken, std::string rawNonce,
                                    std::string authorizationCode) {
        return {std::move(provider), std::move(idToken), std::move(rawNonce), std::move(authorizationCode)};
    }
};

struct FirebaseUser {
    // What one provider knows about the user. The first entry is always Firebase's own.
    struct Provider {
        std::string ProviderId;
        std::string UserId;
        static void Fields(auto& f) {
            f("ProviderId", &Provider::ProviderId);
            f("UserId", &Provider::UserId);
        }
    };

    std::string UserId;
    std::string Email;
    std::string DisplayName;
    std::string PhoneNumber;
    bool IsAnonymous = false;
    bool IsEmailVerified = false;
    std::int64_t CreationTimestamp = 0;  // in milliseconds since 1970
    std::int64_t LastSignInTimestamp = 0;
    std::vector<Provider> ProviderData;

    static void Fields(auto& f) {
        f("UserId", &FirebaseUser::UserId);
        f("Email", &FirebaseUser::Email);
        f("DisplayName", &FirebaseUser::DisplayName);
        f("PhoneNumber", &FirebaseUser::PhoneNumber);
        f("IsAnonymous", &FirebaseUser::IsAnonymous);
        f("IsEmailVerified", &FirebaseUser::IsEmailVerified);
        f("CreationTimestamp", &FirebaseUser::CreationTimestamp);
        f("LastSignInTimestamp", &FirebaseUser::LastSignInTimestamp);
        f("ProviderData", &FirebaseUser::ProviderData);
    }
};

// Knows who the player is, also after a restart.
class IFirebaseAuth {
public:
    virtual ~IFirebaseAuth() = default;

    // Returns null while no user is signed in.
    virtual const FirebaseUser* CurrentUser() const = 0;
    // Throws when the credential is refused.
    virtual engine::Completion<FirebaseUser> SignInWithCredentialAsync(Credential credential) = 0;
    virtual void SignOut() = 0;

    // Calls the handler at every change, before the sign-in that caused it ends, and once soon after this
    // call in any case.
    virtual void SubscribeToStateChanged(engine::Owner* subscriber, std::function<void()> handler) = 0;
    virtual void UnsubscribeFromStateChanged(const engine::Owner* subscriber) = 0;
};

}  // namespace sdk
