/*
 * Marks the tutorial as skipped once the level statistics show a finished level.
 */
#include "game/tutorial/TutorialMigrator.h"

#include "core/session/ISessionInfo.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "game/tutorial/ITutorialService.h"

namespace game {

void TutorialMigrator::OnAppLoaded() {
    // A new player has nothing to migrate, and later launches without an update pass over the
    // check.
    if (!_sessionInfo.IsFirstSession() && _sessionInfo.IsFirstSessionAfterUpdate()) TrySkip();
}

void TutorialMigrator::TrySkip() {
    const TutorialState state = _tutorialService.TutorialState();
    if (state == TutorialState::Skipped || state == TutorialState::Completed) return;
    const auto* levels = _statisticsManager.Get<statistics::ILevelStatistics>();
    // Missing statistics or a count of 0 leave the state as it is.
    if (levels && levels->FinishedCount() > 0) _tutorialService.MarkTutorialSkipped();
}

}  // namespace game
