/*
 * Loses one level several times with different numbers of spare lives, and looks at the defeat
 * dialog each time. Between the defeats one_more_life brings the level back, so it can be lost
 * again. At the end the dialog is opened directly, with casualties to lose.
 */
#include "data/storage/GenericStorage.h"
#include "game/play/DefeatDialogSettings.h"
#include "meta/defeat/CasualtiesController.h"
#include "model/Levels.h"
#include "robot/Questions.h"
#include "robot/walks/Steps.h"

namespace robot {
namespace {

// The count is a template argument so that each instance is a plain function that Robot::Ask can
// take.
template <int Count>
void SetSpareLives(app::Game& game) {
    Stored<data::GenericStorage>(game).BonusLives.SetValue(Count);
}

void LoseWithMuchAtStake(app::Game& game) {
    const auto& casualties = game.Services().Resolve<meta::CasualtiesConfig>().Casualties();
    game::DefeatDialogSettings settings;
    settings.LevelInfo = model::MakeLevel("nine");
    settings.CloseCallback = [] {};
    settings.PossibleCasualties = {casualties.at("space_race"), casualties.at("winrate_achievement")};
    game.Services().Resolve<ui::IDialogsManager>().Open<meta::DefeatDialog>(std::move(settings));
}

void WalkDefeat(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(SetSpareLives<12>);
    LevelPlayer(robot).Lose();
    tour.Look("defeat");
    robot.Do("tap one_more_life; gone defeat_dialog");
    LevelPlayer(robot).Lose();
    tour.Look("defeat-spare");
    robot.Do("tap one_more_life; gone defeat_dialog");
    // The count has to be zero before the next defeat, which is looked at as defeat-video.
    robot.Ask(SetSpareLives<0>);
    LevelPlayer(robot).Lose();
    tour.Look("defeat-video");
    tour.Look("defeat-offline", "offline; wait 1");
    robot.Do("online; wait 1; tap ways_out/right; gone defeat_dialog; wait 2");
    LookAt(tour, robot, "defeat-give-up", LoseWithMuchAtStake);
    // The button that closed the dialog before leads to a warning now, because this dialog was
    // given casualties.
    tour.Look("defeat-stake", "tap ways_out/right; until defeat_warning");
}

const TourWalk DefeatWalk("defeat", WalkDefeat, {"DefeatDialog", "DefeatFomoDialog"});

}  // namespace
}  // namespace robot
