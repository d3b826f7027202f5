/*
 * Holds what the providers share: the user record they write to, the revocation callback and the
 * logger. Each of these may be unset, and the helpers then do nothing.
 */
#include "social/account/login/LoginProvider.h"

#include <stdexcept>

#include "social/account/login/UserData.h"

namespace signin {

void BaseLoginProvider::Initialize(UserData& userData, std::function<void()> onCredentialRevoked) {
    // Only the address is kept, so the record must outlive the provider's use of it.
    _userData = &userData;
    _onCredentialRevoked = std::move(onCredentialRevoked);
}

void BaseLoginProvider::SetProviderUserId(std::string id) {
    if (_userData) _userData->ProviderUserId = std::move(id);
}

std::string BaseLoginProvider::ProviderUserId() const {
    return _userData ? _userData->ProviderUserId : "";
}

void BaseLoginProvider::OnCredentialRevoked() {
    if (_onCredentialRevoked) _onCredentialRevoked();
}

void BaseLoginProvider::LogMessage(LogTag tag, const std::string& text) const {
    if (_authLogger) _authLogger->Log(tag, text);
}

void BaseLoginProvider::LogException(const std::exception& error) const {
    if (_authLogger) _authLogger->LogException(error);
}

void BaseLoginProvider::LogCaught(const char* message) const {
    try {
        // Throwing is what captures the exception being handled and nests it in the new one, which
        // is caught again right here.
        std::throw_with_nested(std::runtime_error(message));
    } catch (const std::exception& error) {
        LogException(error);
    }
}

}  // namespace signin
