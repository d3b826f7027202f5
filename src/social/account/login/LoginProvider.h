#pragma once

#include <functional>
#include <optional>

#include "engine/async/Task.h"
#include "sdk/firebase/FirebaseAuth.h"
#include "social/account/login/FuncAuthLogger.h"
#include "social/account/login/ProviderClass.h"

namespace signin {

struct UserData;

// A service that proves who the player is.
class ILoginProvider {
public:
    virtual ~ILoginProvider() = default;
    virtual ProviderClass Class() const = 0;

    // The provider writes its own id of the user into the record.
    virtual void Initialize(UserData& userData, std::function<void()> onCredentialRevoked) = 0;
    virtual void SetLogger(const FuncAuthLogger& logger) = 0;
    // Returns nothing if the player changed their mind or the service failed.
    virtual engine::Task<std::optional<sdk::Credential>> Login() = 0;
    virtual engine::Task<bool> Logout() = 0;
    // This is called when another provider takes this one's place. It may be initialized again later.
    virtual void Release() = 0;
};

class BaseLoginProvider : public ILoginProvider, public engine::Owner {
public:
    void Initialize(UserData& userData, std::function<void()> onCredentialRevoked) override;
    void SetLogger(const FuncAuthLogger& logger) final { _authLogger = &logger; }
    void Release() override {}

protected:
    void SetProviderUserId(std::string id);
    std::string ProviderUserId() const;
    void OnCredentialRevoked();
    void LogMessage(LogTag tag, const std::string& text) const;
    void LogException(const std::exception& error) const;
    // Call this inside a `catch`. It logs an error with this message and the caught error nested in it.
    void LogCaught(const char* message) const;

private:
    UserData* _userData = nullptr;
    std::function<void()> _onCredentialRevoked;
    const FuncAuthLogger* _authLogger = nullptr;
};

// Stands in while the player has never chosen a provider. It lets nobody in.
class EmptyLoginProvider final : public BaseLoginProvider {
public:
    ProviderClass Class() const override { return ProviderClass::EmptyLoginProvider; }
    engine::Task<std::optional<sdk::Credential>> Login() override { co_return std::nullopt; }
    engine::Task<bool> Logout() override { co_return true; }
};

}  // namespace signin
