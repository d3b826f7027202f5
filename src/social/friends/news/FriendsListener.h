#pragma once

#include <memory>
#include <optional>

#include "engine/base/SubOwner.h"
#include "social/friends/news/SocialNotification.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}

namespace social {

class FriendsDocumentModel;
class SocialDocumentProvider;
class SocialStorage;

// Compares the player's lists with those it saw last: it reports who came and went, and tells of new
// requests.
class FriendsListener final : public ISocialNotificationProvider, public engine::Owner {
public:
    FriendsListener(SocialDocumentProvider& documents, analytics::AnalyticEvents& analytics,
                    data::IDatabase& database);

    void Enable() override;
    void Disable() override;
    bool RequiresAttention() const override { return _requiresAttention; }
    std::optional<SocialNotification> GetNotification() override;

private:
    void StopListening();
    void OnFriendsDocumentChanged();

    SocialDocumentProvider& _documents;
    analytics::AnalyticEvents& _analytics;
    SocialStorage& _storage;
    bool _requiresAttention = false;
    std::shared_ptr<FriendsDocumentModel> _friends;
    std::optional<engine::SubOwner> _listening;
};

}  // namespace social
