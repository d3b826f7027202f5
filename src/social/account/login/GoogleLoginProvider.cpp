/*
 * Signs the player in with Google and exchanges the id token for a Firebase credential. Initialize
 * fills in the service's configuration, so it has to run before Login.
 */
#include "social/account/login/GoogleLoginProvider.h"

#include <fmt/format.h>

namespace signin {

void GoogleLoginProvider::Initialize(UserData& userData, std::function<void()> onCredentialRevoked) {
    BaseLoginProvider::Initialize(userData, std::move(onCredentialRevoked));
    // Login builds the credential from the id token, which is why RequestIdToken is set.
    _google.Configuration() = {
        .WebClientId = _webClientId, .UseGameSignIn = false, .RequestEmail = true, .RequestIdToken = true};
}

engine::Task<std::optional<sdk::Credential>> GoogleLoginProvider::Login() {
    LogMessage(LogTag::Auth, "Google login start");
    try {
        const sdk::GoogleSignInUser user = co_await _google.SignIn().Wait();
        // This is reached only when SignIn has succeeded, so a failure leaves the stored id alone.
        SetProviderUserId(user.UserId);
        LogMessage(LogTag::Auth,
                   fmt::format("Google login success: User\n UserId = {}\n Email = {}\n DisplayName = {}\n"
                               " FamilyName = {}\n GivenName = {}\n ImageUrl = {}",
                               user.UserId, Withheld(user.Email), Withheld(user.DisplayName),
                               Withheld(user.FamilyName), Withheld(user.GivenName), Withheld(user.ImageUrl)));
        co_return sdk::GoogleAuthProvider::GetCredential(user.IdToken);
    } catch (const std::exception&) {
        // Every standard exception, whatever its cause, is logged and becomes an empty result, so
        // callers need not catch it.
        LogCaught("Google login got error");
        co_return std::nullopt;
    }
}

engine::Task<bool> GoogleLoginProvider::Logout() {
    LogMessage(LogTag::Auth, "Google logout start");
    _google.SignOut();
    co_return true;
}

}  // namespace signin
