/*
 * Starts the achievements once the app has loaded. After an update it also stores whether this
 * version brings new ones, and an update without any clears the flag of an earlier one.
 */
#include "features/collections/achievements/AchievementsLoader.h"

#include "core/session/ISessionInfo.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/NewAchievementsVersionInfo.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"

namespace achievements {

void AchievementsLoader::OnAppLoaded() {
    if (_sessionInfo.IsFirstSessionAfterUpdate()) {
        _database.Get<AchievementsStorage>().ShowNewAchievements.SetValue(
            HasNewAchievements(_sessionInfo.VersionInfo()));
    }
    // Adding the handlers before Init lets each of them start with the saved achievements already
    // registered.
    for (IAchievementsHandler* handler : _handlers) _manager.AddHandler(*handler);
    _manager.Init();
}

}  // namespace achievements
