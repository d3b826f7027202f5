#pragma once

#include <optional>

#include "engine/base/SubOwner.h"
#include "social/friends/UsersLoader.h"
#include "social/friends/news/Leaderboard.h"
#include "social/friends/news/SocialNotification.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
class SnapshotConverter;
}  // namespace data
namespace statistics {
class IStatisticsManager;
}

namespace social {

class ISocialManager;
class SocialStorage;

// Looks every five minutes whether a friend has passed the player. Once one has, it keeps the old places and
// rests until the list of friends has shown the change.
class FriendsLeaderboard final : public ISocialNotificationProvider, public engine::Owner {
public:
    static constexpr double SecondsBetweenChecks = 300;

    FriendsLeaderboard(ISocialManager& socialManager, statistics::IStatisticsManager& statistics,
                       const UsersLoader& usersLoader, const data::SnapshotConverter& converter,
                       analytics::AnalyticEvents& analytics, data::IDatabase& database);

    void Enable() override;
    void Disable() override;
    bool RequiresAttention() const override { return IsChanged(); }
    std::optional<SocialNotification> GetNotification() override;

    // Nothing is compared while the player looks at the list.
    void Open();
    void Close() { _opened = false; }
    bool IsChanged() const;
    Leaderboard GetCached() const;
    // The player has seen these friends, so later changes are measured from here.
    Leaderboard Save(const RemoteUsers& users);

private:
    engine::Task<> ListenToScoreChange();
    engine::Task<bool> UpdateLeaderboard();
    engine::Task<std::optional<Leaderboard>> GetLeaderboard();
    Leaderboard CreateLeaderboard(const RemoteUsers& users) const;
    void OnNotificationShown();

    ISocialManager& _socialManager;
    statistics::IStatisticsManager& _statistics;
    const UsersLoader& _usersLoader;
    const data::SnapshotConverter& _converter;
    analytics::AnalyticEvents& _analytics;
    SocialStorage& _storage;
    std::optional<engine::SubOwner> _checking;
    bool _opened = false;
};

}  // namespace social
