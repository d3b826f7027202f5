/*
 * Gives each value of the profile an event type of its own. The three change events share one
 * `Send` and differ in the key they hand to their base, so code can pick the right report by type
 * alone.
 */
#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"
#include "social/profile/IProfileValidator.h"

namespace social {

// Reports that a value of the player's profile has changed.
class ProfileChangeEvent : public analytics::AnalyticEvent {
public:
    void Send(const std::string& value) const;

protected:
    ProfileChangeEvent(analytics::IAnalyticsManager& manager, const char* key)
        : AnalyticEvent(manager), _key(key) {}

private:
    // The text is not copied, so it must outlive the event; the derived events pass string
    // literals, which last as long as the program.
    const char* _key;
};

struct ChangeNameEvent final : ProfileChangeEvent {
    explicit ChangeNameEvent(analytics::IAnalyticsManager& manager)
        : ProfileChangeEvent(manager, "change_name") {}
};

struct ChangeAvatarEvent final : ProfileChangeEvent {
    explicit ChangeAvatarEvent(analytics::IAnalyticsManager& manager)
        : ProfileChangeEvent(manager, "change_avatar") {}
};

struct ChangeSkinEvent final : ProfileChangeEvent {
    explicit ChangeSkinEvent(analytics::IAnalyticsManager& manager)
        : ProfileChangeEvent(manager, "change_skin") {}
};

// Reports that the player is told why a name is refused.
class NameValidationEvent final : public analytics::AnalyticEvent {
public:
    explicit NameValidationEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    // May be called with any result, as those without a key are dropped.
    void Send(NameValidationResult result) const;
};

}  // namespace social
