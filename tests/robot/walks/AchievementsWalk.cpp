#include "engine/scene/Library.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/ProfileAchievementTutorialController.h"
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"

namespace robot {
namespace {

achievements::IAchievementsManager& AchievementsOf(app::Game& game) {
    return game.Services().Resolve<achievements::IAchievementsManager>();
}

std::string OpenAchievements(app::Game& game) {
    achievements::EarnAllKinds(game.Services());
    game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named("AchievementsScreenView"), {},
                                                        {});
    return {};
}

std::string CelebrateAchievement(app::Game& game) {
    using Dialog = achievements::AchievementCompletedDialog;
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(Dialog::Settings("master"));
    return {};
}

std::string ChooseAchievement(app::Game& game) {
    using Dialog = achievements::ChooseFavoriteAchievementsDialog;
    Dialog::Settings settings;
    settings.Achievement = AchievementsOf(game).GetAchievement("no_mistakes");
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(settings);
    return {};
}

// Puts three slots on the screen and explains them.
std::string ExplainShowcase(app::Game& game) {
    engine::Container& services = game.Services();
    auto& screen = dynamic_cast<engine::Component&>(*services.Resolve<ui::IScreensManager>().CurrentScreen());
    const engine::Template slot =
        services.Resolve<engine::Library>().GetTemplate("collections/achievements/Slot");
    std::vector<engine::Ref<achievements::AchievementView>> showcase;
    for (const float x : {-182.0F, 0.0F, 182.0F}) {
        engine::Node& node = slot.Create(services, &screen.GetNode());
        node.SetAnchoredPosition({x, -200});
        showcase.emplace_back(node.Find<achievements::AchievementView>());
        showcase.back()->UpdateView(AchievementsOf(game).GetAchievement(x < 0 ? "master" : ""));
    }
    services.Resolve<achievements::ProfileAchievementTutorialController>().Init(showcase);
    return {};
}

std::string ReportStage(app::Game& game) {
    AchievementsOf(game).AchievementCompleted(AchievementsOf(game).GetAchievement("no_mistakes"));
    return {};
}

void WalkAchievements(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Do("until game_screen; restart; until main_screen");
    robot.Ask(OpenAchievements);
    tour.Look("achievements", "until achievements_screen");
    for (int page = 2; page <= 5; ++page) {
        tour.Look("achievements-" + std::to_string(page), "drag 320,1050 320,200 2");
    }
    LookAt(tour, robot, "achievement-completed", CelebrateAchievement);
    LookAt(tour, robot, "choose-achievement", ChooseAchievement);
    LookAt(tour, robot, "showcase-tutorial", ExplainShowcase);
    LookAt(tour, robot, "achievement-toast", ReportStage);
}

const TourWalk AchievementsWalk("achievements", WalkAchievements,
                                {"AchievementsScreenView", "AchievementCompletedDialog",
                                 "ChooseFavoriteAchievementsDialog", "AchievementsTutorialDialog"});

}  // namespace
}  // namespace robot
