#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"

namespace core {
class ISessionInfo;
}
namespace statistics {
class IStatisticsManager;
}

namespace game {

class ITutorialService;

// Skips the lessons for players who have already won levels: they played before there were any, or on another
// phone.
class TutorialMigrator final : public core::IAppLoadedListener, public data::IRemoteStorageSyncListener {
public:
    TutorialMigrator(ITutorialService& tutorialService, statistics::IStatisticsManager& statisticsManager,
                     const core::ISessionInfo& sessionInfo)
        : _tutorialService(tutorialService),
          _statisticsManager(statisticsManager),
          _sessionInfo(sessionInfo) {}

    void OnAppLoaded() override;
    void OnRemoteStorageSynced() override { TrySkip(); }

private:
    void TrySkip();

    ITutorialService& _tutorialService;
    statistics::IStatisticsManager& _statisticsManager;
    const core::ISessionInfo& _sessionInfo;
};

}  // namespace game
