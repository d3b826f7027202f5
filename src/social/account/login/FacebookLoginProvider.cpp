/*
 * Signs the player in with Facebook and turns the result into a credential for Firebase. The
 * dialog and the access token are the manager's work, while this provider passes its events on to
 * the base class, which holds the user record, the revocation callback and the logger. Initialize
 * connects the two, and Release cuts the expiry event again.
 */
#include "social/account/login/FacebookLoginProvider.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "social/account/login/FacebookLoginManager.h"

namespace signin {

namespace {

// The tokens themselves never reach the log.
std::string DescribeLogin(const sdk::FacebookLoginResult& result) {
    // A login without an access token is described with the fields of a default token, so failed
    // results can be logged too.
    const auto token = result.AccessToken.value_or(sdk::FacebookAccessToken());
    const auto orNone = [](const std::string& text) { return text.empty() ? "none" : text; };
    std::string errors;
    for (const auto& [key, value] : result.ErrorDictionary) errors += fmt::format("\n\t{} = {}", key, value);
    return fmt::format(
        "FacebookLoginResult:\nIsLimitedLogin = false\nCancelled = {}\nUserId = {}\nExpirationTime = {}\n"
        "GraphDomain = {}\nPermissions = {}\nHasAuthenticationToken = {}\nError = {}\nErrorDictionary = {}",
        result.Cancelled, token.UserId, token.ExpirationTime.ToText("yyyy-MM-dd HH:mm:ss"), token.GraphDomain,
        orNone(fmt::format("{}", fmt::join(token.Permissions, ", "))), !result.AuthenticationToken.empty(),
        result.Error, orNone(errors));
}

}  // namespace

void FacebookLoginProvider::Initialize(UserData& userData, std::function<void()> onCredentialRevoked) {
    BaseLoginProvider::Initialize(userData, std::move(onCredentialRevoked));
    // Unsubscribing first keeps a repeated Initialize from leaving two handlers. The subscription
    // stands before the early return because Release drops it while the manager stays initialized.
    _manager.OnAccessTokenExpired.Unsubscribe(this);
    _manager.OnAccessTokenExpired.Subscribe(this, [this] { OnCredentialRevoked(); });
    if (_manager.IsInitialized()) return;
    // SetupLog writes a line at once through LogMessage, so SetLogger must have been called before
    // for that line to be seen.
    _manager.Logger.SetupLog([this](LogTag tag, const std::string& text) { LogMessage(tag, text); })
        .SetupException([this](LogTag, const std::exception& error) { LogException(error); });
    _manager.Initialize();
}

engine::Task<std::optional<sdk::Credential>> FacebookLoginProvider::Login() {
    LogMessage(LogTag::Auth, "Facebook login start");
    FacebookLoginManager::Result result;
    try {
        result = co_await _manager.LogIn();
    } catch (const std::exception&) {
        // The result stays empty here, so an error ends in the same empty return as a cancelled
        // login.
        LogCaught("Facebook login got error");
    }
    if (!result) co_return std::nullopt;
    LogMessage(LogTag::Auth, DescribeLogin(*result));
    if (!result->Error.empty() || !result->AccessToken) co_return std::nullopt;
    // The id is written only after the checks above, so a failed login leaves the record's former
    // id in place.
    SetProviderUserId(result->AccessToken->UserId);
    co_return sdk::FacebookAuthProvider::GetCredential(result->AccessToken->TokenString);
}

engine::Task<bool> FacebookLoginProvider::Logout() {
    LogMessage(LogTag::Auth, "Facebook logout start");
    _manager.LogOut();
    co_return true;
}

void FacebookLoginProvider::Release() {
    _manager.OnAccessTokenExpired.Unsubscribe(this);
}

}  // namespace signin
