/*
 * Declares the analytics events around signing in and out, and two properties of the user. The
 * message and answer events offer named methods and keep the raw strings private, so callers can't
 * send a misspelt one.
 */
#pragma once

#include "services/analytics/EventWithLevels.h"
#include "social/account/SignInDialogSettings.h"

namespace social {

// Reports what the player does with the sign-in dialog.
class SignInEvent final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    // An empty source is still reported, only without the place.
    void Open(std::optional<SignInDialogSettings::OpenedFrom> source) const;
    void Close() const;
    void SignInWithService(const std::string& name) const;
};

// Reports what the player is told of a sign-in or a sign-out.
class SignInMessagesEvent final : public analytics::AnalyticEvent {
public:
    explicit SignInMessagesEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void SignedIn() const { Send("save_success"); }
    void SignInFailed() const { Send("save_fail"); }
    void SignedOut() const { Send("save_off"); }

private:
    // The text becomes the key of the entry, not its value, so a new text adds a new key.
    void Send(const char* message) const;
};

// Reports one of two answers under a key that both share.
class SignOutEvent final : public analytics::AnalyticEvent {
public:
    explicit SignOutEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Yes() const { Send("yes"); }
    void No() const { Send("no"); }

private:
    void Send(const char* answer) const;
};

class SignInUserProperty final : public analytics::AnalyticEvent {
public:
    explicit SignInUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Status(bool isSignedIn) const;
    void Id(const std::string& userId) const;
};

}  // namespace social
