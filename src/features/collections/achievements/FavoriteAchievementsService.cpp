/*
 * Keeps the favourite Ids in the achievements storage as one text, separated by commas.
 */
#include "features/collections/achievements/FavoriteAchievementsService.h"

#include "features/collections/achievements/saving/AchievementsStorage.h"

namespace achievements {

FavoriteAchievementsService::FavoriteAchievementsService(data::IDatabase& database)
    : _storage(database.Get<AchievementsStorage>()) {}

std::vector<std::string> FavoriteAchievementsService::GetFavoriteAchievementsId() const {
    return SplitIds(_storage.FavoriteAchievements.Value());
}

void FavoriteAchievementsService::SetFavoriteAchievementsId(const std::vector<std::string>& ids) {
    std::string text;
    // The Ids "a", "" and "b" become "a,none,b,". The word for an empty slot keeps the later Ids
    // in their places.
    for (const std::string& id : ids) text += (id.empty() ? "none" : id) + ",";
    _storage.FavoriteAchievements.SetValue(text);
}

}  // namespace achievements
