#pragma once

#include "social/account/login/LoginProvider.h"

namespace sdk {
class IAppleAuth;
}

namespace signin {

// Signs in with Apple. The game does not offer this provider on this platform.
class AppleLoginProvider final : public BaseLoginProvider {
public:
    static constexpr const char* ProviderID = "apple.com";

    explicit AppleLoginProvider(sdk::IAppleAuth& appleAuthManager) : _appleAuthManager(appleAuthManager) {}

    ProviderClass Class() const override { return ProviderClass::AppleLoginProvider; }
    void Initialize(UserData& userData, std::function<void()> onCredentialRevoked) override;
    engine::Task<std::optional<sdk::Credential>> Login() override;
    engine::Task<bool> Logout() override;

private:
    engine::Task<> CheckCredential(std::string user);

    sdk::IAppleAuth& _appleAuthManager;
};

// A nonce ties a provider's answer to the one request that it was given for.
struct NonceGenerator {
    static std::string GenerateNonce() { return GenerateRandomString(32); }
    static std::string GenerateRandomString(int length);
    static std::string GenerateSHA256NonceFromRawNonce(const std::string& rawNonce);
};

}  // namespace signin
