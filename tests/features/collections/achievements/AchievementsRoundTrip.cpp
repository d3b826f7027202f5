#include "engine/base/Text.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "social/cloud/RoundTrip.h"

namespace achievements {
namespace {

// No count of the statistics would bring this one back.
constexpr const char* EarnedElsewhere = "sudoku_owl";

void FillAchievements(app::Game& game) {
    auto& manager = game.Services().Resolve<IAchievementsManager>();
    manager.GetAchievement(EarnedElsewhere)->Status = AchievementStatus::Completed;
    manager.Save();
    game.Services().Resolve<IFavoriteAchievementsService>().SetFavoriteAchievementsId({EarnedElsewhere});
}

std::string DescribeAchievements(app::Game& game) {
    const bool isEarned =
        game.Services().Resolve<IAchievementsManager>().IsAchievementCompleted(EarnedElsewhere);
    const auto favorites =
        game.Services().Resolve<IFavoriteAchievementsService>().GetFavoriteAchievementsId();
    return (isEarned ? "earned; " : "open; ") + engine::Join(favorites, " ");
}

const social::RoundTripPart AchievementsPart("achievements", FillAchievements, DescribeAchievements);

}  // namespace
}  // namespace achievements
