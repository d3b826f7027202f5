/*
 * Signs in with Apple and watches whether the credential stays valid. Initialize sets the callback
 * for a revocation and, if a user is known from before, asks Apple for his state; both ways can
 * end in OnCredentialRevoked. Login makes a nonce, sends Apple its hash and builds the credential
 * from Apple's answer and the raw nonce. Errors of the type AppleError are logged and do not leave
 * these coroutines.
 */
#include "social/account/login/AppleLoginProvider.h"

#include <fmt/format.h>

#include "engine/base/Crypto.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Guarded.h"
#include "sdk/signin/AppleAuth.h"
#include "social/account/login/UserData.h"

namespace signin {

using namespace engine;

namespace {

std::string DescribeAppleError(const sdk::AppleError& error) {
    return fmt::format("Code = {0}\nDomain{1}\nReason = {2}\nDescription = {3}", error.Code(), error.Domain,
                       error.Reason, error.what());
}

}  // namespace

void AppleLoginProvider::Initialize(UserData& userData, std::function<void()> onCredentialRevoked) {
    // The base gets the user data and the callback before anything below can report a revocation.
    BaseLoginProvider::Initialize(userData, std::move(onCredentialRevoked));
    _appleAuthManager.SetCredentialsRevokedCallback(Guarded(this, [this](const std::string& result) {
        LogMessage(LogTag::Auth, "Apple OnCredentialRevoked\nResult = " + result);
        OnCredentialRevoked();
    }));
    // Without a stored user there is nothing to check.
    if (!userData.ProviderUserId.empty()) Start(CheckCredential(userData.ProviderUserId));
}

// Takes the user by value: the coroutine outlives the call, and the stored ID may change while it
// waits.
Task<> AppleLoginProvider::CheckCredential(std::string user) {
    using State = sdk::AppleCredentialState;
    try {
        const State state = co_await _appleAuthManager.GetCredentialState(user).Wait();
        LogMessage(LogTag::Auth, fmt::format("Apple OnCredentialCheck\nState = {0}",
                                             EnumExtensions<State>::ToString(state)));
        // Somebody else may have signed in since.
        if (state != State::Authorized && user == ProviderUserId()) OnCredentialRevoked();
    } catch (const sdk::AppleError& error) {
        // A check that fails says nothing about the credential, so it does not count as a
        // revocation.
        LogMessage(LogTag::Auth, "Apple OnCredentialError\n" + DescribeAppleError(error) + "\n");
    }
}

Task<std::optional<sdk::Credential>> AppleLoginProvider::Login() {
    LogMessage(LogTag::Auth, "Apple Login start");
    // Kept for the whole login, since the hash goes into the request and the raw value into the
    // credential. Whoever checks the token hashes the raw value and compares.
    const std::string rawNonce = NonceGenerator::GenerateNonce();
    try {
        const sdk::AppleIdCredential apple =
            co_await _appleAuthManager
                .LoginWithAppleId(NonceGenerator::GenerateSHA256NonceFromRawNonce(rawNonce))
                .Wait();
        // Without a token no credential can be built, so this ends like an error, before the user
        // ID is changed.
        if (apple.IdentityToken.empty()) {
            LogMessage(LogTag::Auth, "Apple Login got error");
            co_return std::nullopt;
        }
        SetProviderUserId(apple.User);
        LogMessage(LogTag::Auth, "Apple Login success");
        co_return sdk::OAuthProvider::GetCredential(ProviderID, apple.IdentityToken, rawNonce,
                                                    apple.AuthorizationCode);
    } catch (const sdk::AppleError& error) {
        LogMessage(LogTag::Auth, "Apple Login got error\n" + DescribeAppleError(error));
        co_return std::nullopt;
    }
}

// Makes no call to Apple and reports success at once.
Task<bool> AppleLoginProvider::Logout() {
    LogMessage(LogTag::Auth, "Apple Logout start");
    co_return true;
}

std::string NonceGenerator::GenerateRandomString(int length) {
    if (length < 1) throw std::invalid_argument("Expected nonce to have positive length");
    constexpr std::string_view alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz-_";
    std::string nonce;
    while (std::ssize(nonce) < length) {
        for (const unsigned char byte : SecureBytes(16)) {
            // The alphabet has 64 characters, so a byte from 0 to 63 picks one and the others are
            // dropped: 10 gives "A", 200 gives nothing. About 4 of 16 bytes are kept, so 32
            // characters take some 8 rounds. The second condition stops the nonce at its length in
            // the middle of a round.
            if (byte < alphabet.size() && std::ssize(nonce) < length) nonce += alphabet[byte];
        }
    }
    return nonce;
}

std::string NonceGenerator::GenerateSHA256NonceFromRawNonce(const std::string& rawNonce) {
    return ToHex(Sha256(rawNonce));
}

}  // namespace signin
