/*
 * Builds the social analytics records and hands each to Report, addressed to AppMetric. Screen
 * events put key and value inside a social group, friend actions become the value of one social
 * key, and messages serve as keys themselves.
 */
#include "social/friends/SocialEvents.h"

namespace social {

using analytics::AnalyticsType;
using analytics::EventData;

void SocialScreenEvents::Send(const char* key, const std::string& value) const {
    Report(EventData("screens", AnalyticsType::AppMetric).StartGroup("social").Add(key, value).EndGroup());
}

void FriendsEvents::Send(const char* action) const {
    Report(EventData("mechanics", AnalyticsType::AppMetric).Add("social", action));
}

void SocialMessagesEvents::Send(const char* message) const {
    Report(EventData("message_panel", AnalyticsType::AppMetric).Add(message, Undefined));
}

void FriendsCountUserProperty::Send(int count) const {
    Report(analytics::UserPropertyData("social_friends_count", count, false, AnalyticsType::AppMetric));
}

}  // namespace social
