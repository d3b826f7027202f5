/*
 * Gives a round trip of the save two functions: one changes the achievements and the favorites
 * through the game's services, the other turns the same two things into one line of text that can
 * be compared.
 */
#include "app/Game.h"
#include "engine/base/Text.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "social/cloud/RoundTrip.h"

namespace achievements {
namespace {

// The count of evening wins is kept only in the achievement itself.
ProgressAchievementState& EveningWins(app::Game& game) {
    // The returned reference stays valid only as long as the registry holds the achievement.
    const AchievementPtr owl = game.Services().Resolve<IAchievementsManager>().GetAchievement("sudoku_owl");
    return *owl->GetComponent<ProgressAchievementState>();
}

void FillAchievements(app::Game& game) {
    // The component is changed in place, so the save has to come after it.
    EveningWins(game).CurrentProgress = 1;
    game.Services().Resolve<IAchievementsManager>().Save();
    game.Services().Resolve<IFavoriteAchievementsService>().SetFavoriteAchievementsId(
        {"rank", "", "booster"});
}

std::string DescribeAchievements(app::Game& game) {
    const auto favorites =
        game.Services().Resolve<IFavoriteAchievementsService>().GetFavoriteAchievementsId();
    return std::to_string(EveningWins(game).WholeProgress()) + " " + engine::Join(favorites, ",");
}

const social::RoundTripPart AchievementsPart("achievements", FillAchievements, DescribeAchievements);

}  // namespace
}  // namespace achievements
