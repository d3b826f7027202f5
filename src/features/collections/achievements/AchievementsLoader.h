#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/container/Container.h"

namespace core {
class ISessionInfo;
}
namespace data {
class IDatabase;
}

namespace achievements {

class IAchievementsHandler;
class IAchievementsManager;

// Gives the registry the handlers of all features when the game has loaded. After an update it notes whether
// the player should be told of new achievements.
class AchievementsLoader final : public core::IAppLoadedListener {
public:
    AchievementsLoader(IAchievementsManager& manager, const engine::All<IAchievementsHandler>& handlers,
                       const core::ISessionInfo& sessionInfo, data::IDatabase& database)
        : _manager(manager), _handlers(handlers), _sessionInfo(sessionInfo), _database(database) {}

    void OnAppLoaded() override;

private:
    IAchievementsManager& _manager;
    const engine::All<IAchievementsHandler>& _handlers;
    const core::ISessionInfo& _sessionInfo;
    data::IDatabase& _database;
};

}  // namespace achievements
