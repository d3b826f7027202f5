/*
 * Shows the achievements screen from top to bottom, then two dialogs and the toast. Instead of
 * earning anything by play, small functions run inside the game through Ask or LookAt and call its
 * managers directly. The screen comes first and the dialogs open over whatever is there.
 */
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"

namespace robot {
namespace {

achievements::IAchievementsManager& AchievementsOf(app::Game& game) {
    return game.Services().Resolve<achievements::IAchievementsManager>();
}

// Earns first and opens afterwards, so the screen is built with the achievements already in place.
void OpenAchievements(app::Game& game) {
    achievements::EarnAllKinds(game.Services());
    game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named("AchievementsScreenView"), {},
                                                        {});
}

void CelebrateAchievement(app::Game& game) {
    using Dialog = achievements::AchievementCompletedDialog;
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(Dialog::Settings("master"));
}

// The dialog needs a real achievement in its settings, so it is fetched from the manager by its
// key.
void ChooseAchievement(app::Game& game) {
    using Dialog = achievements::ChooseFavoriteAchievementsDialog;
    Dialog::Settings settings;
    settings.Achievement = AchievementsOf(game).GetAchievement("no_mistakes");
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(settings);
}

// Opens nothing itself: it reports the achievement as completed to the manager, and the toast is
// the game's own response.
void ReportStage(app::Game& game) {
    AchievementsOf(game).AchievementCompleted(AchievementsOf(game).GetAchievement("no_mistakes"));
}

void WalkAchievements(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Do("until game_screen; restart; until main_screen");
    robot.Ask(OpenAchievements);
    tour.Look("achievements", "until achievements_screen");
    // The look above covers the first page, so the names go on from 2 to 5. Each of the four drags
    // pulls the list up by 850, from 1050 to 200.
    for (int page = 2; page <= 5; ++page) {
        tour.Look("achievements-" + std::to_string(page), "drag 320,1050 320,200 2");
    }
    LookAt(tour, robot, "achievement-completed", CelebrateAchievement);
    LookAt(tour, robot, "choose-achievement", ChooseAchievement);
    LookAt(tour, robot, "achievement-toast", ReportStage);
}

// The screens and dialogs are named by strings, so the compiler won't notice when one of these
// classes is renamed.
const TourWalk AchievementsWalk("achievements", WalkAchievements,
                                {"AchievementsScreenView", "AchievementCompletedDialog",
                                 "ChooseFavoriteAchievementsDialog"});

}  // namespace
}  // namespace robot
