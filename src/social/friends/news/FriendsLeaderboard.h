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
namespace ui {
class IScreensManager;
}

namespace social {

class ISocialManager;
class SocialStorage;

// Looks every five minutes whether a friend has passed the player, but only on the main screen, which tells
// of it: a puzzle in play may win the place back. Once one has, it keeps the old places and rests until the
// list of friends has shown the change.
class FriendsLeaderboard final : public ISocialNotificationProvider, public engine::Owner {
public:
    static constexpr double SecondsBetweenChecks = 300;

    FriendsLeaderboard(ISocialManager& socialManager, statistics::IStatisticsManager& statistics,
                       const UsersLoader& usersLoader, const data::SnapshotConverter& converter,
                       analytics::AnalyticEvents& analytics, const ui::IScreensManager& screensManager,
                       data::IDatabase& database);

    void Enable() override;
    void Disable() override;
    bool RequiresAttention() const override { return IsChanged(); }
    std::optional<SocialNotification> GetNotification() override;

    // The player sees the list, so he need not be told any more.
    void Open();
    bool IsChanged() const;
    Leaderboard GetCached() const;
    // The player has seen these friends, so later changes are measured from here.
    Leaderboard Save(const RemoteUsers& users);

private:
    engine::Task<> ListenToScoreChange();
    void ForgetChange();
    bool IsOnMainScreen() const;
    engine::Task<bool> UpdateLeaderboard();
    engine::Task<std::optional<Leaderboard>> GetLeaderboard();
    Leaderboard CreateLeaderboard(const RemoteUsers& users) const;
    void OnNotificationShown();

    ISocialManager& _socialManager;
    statistics::IStatisticsManager& _statistics;
    const UsersLoader& _usersLoader;
    const data::SnapshotConverter& _converter;
    analytics::AnalyticEvents& _analytics;
    const ui::IScreensManager& _screensManager;
    SocialStorage& _storage;
    std::optional<engine::SubOwner> _checking;
};

}  // namespace social
