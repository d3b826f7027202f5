/*
 * Answers questions about the account from two flags, with no provider or storage behind them.
 */
#pragma once

#include "social/account/IAuthenticationManager.h"

namespace social {

// An account whose state the test sets.
struct FakeAccount : IAuthenticationManager {
    engine::Task<core::LoadingResult> Load() override { co_return core::LoadingResult::Succeeded; }
    bool IsAuthenticationAvailable() const override { return isAvailable; }
    bool IsAuthenticated() const override { return isSignedIn; }
    std::string UserID() const override { return isSignedIn ? "me" : ""; }
    std::string ProviderUserID() const override { return UserID(); }
    // Signing in or out reports failure and leaves the flags alone; a test changes isSignedIn
    // itself.
    engine::Task<bool> SignIn() override { co_return false; }
    engine::Task<bool> SignIn(signin::ProviderClass) override { co_return false; }
    engine::Task<bool> SignOut() override { co_return false; }

    // The flags are independent, so a signed-in account can be unavailable.
    bool isAvailable = true;
    bool isSignedIn = false;
};

}  // namespace social
