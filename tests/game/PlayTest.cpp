/*
 * Plays the whole game through a robot that taps, waits and reads the screen, from the first level
 * to wins, defeats, pauses and sudden deaths of the game. LevelPlayer adds the moves of someone
 * who knows the solution. Where the screen does not show enough, a test passes a function to
 * robot.Ask, which calls it with the running game, and compares the text it returns. Taps and
 * waits build on each other, so each step relies on the screen that the one before has left.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/scene/World.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/input/FastInputHandler.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/screen/GameScreenView.h"
#include "model/LevelLivesComponent.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/RandomPlayer.h"
#include "sdk/simulation/Simulation.h"
#include "ui/kit/pages/PagesView.h"

namespace game {
namespace {

using robot::LevelPlayer;
using robot::Robot;

// Says how a level that has just begun meets the player: with the zoom off or on, and a cell for his first
// digit.
std::string FirstStep(app::Game&) {
    // The screen is looked up at every call, because a restart or another level may bring a new
    // context.
    const GameContext& context = *engine::World::Current().Find<GameScreenView>()->Context();
    model::LevelInfo& level = context.LevelInfo();
    const bool isZoomOn = context.GetService<ZoomHandler>()->IsActive();
    // Expects a level with an open cell. The selection must be that very cell and must also be
    // drawn as selected.
    const model::LevelCell* open = level.ActiveGridData().FindWrongCell();
    return std::string(isZoomOn ? "on" : "off") +
           (level.Selected() == open && open->SelectType() == model::SelectType::Selected
                ? ", the first open cell is selected"
                : "");
}

TEST(Play, AClassicLevelIsPlayedToItsWin) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.EnterRight();
    player.EnterNote();
    player.Solve();
    robot.Until("final_screen");
    robot.Tap("Home");
    robot.Do("gone final_screen");
    // A level that is won is over, so the main screen offers nothing to continue.
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
}

TEST(Play, ALostLevelGoesOnBeginsAgainOrGivesWay) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.EnterRight();
    // Ends when the board takes no more entries, however many lives there were, and then waits for
    // the dialog.
    const auto lose = [&] {
        while (!player.IsOver()) player.EnterWrong();
        robot.Until("defeat_dialog");
    };
    // The button is looked for in the open dialog, and waiting until it is gone keeps the next
    // entry from landing on it.
    const auto choose = [&](const char* button) {
        robot.Tap(button);
        robot.Do("gone defeat_dialog");
    };
    lose();
    // The escape key must not close this dialog: the button tapped next has to be there still.
    robot.Key("escape");
    robot.Wait(0.5);
    choose("Use the extra life");
    player.EnterRight();
    lose();
    choose("Use a spare life");
    lose();
    choose("Watch a short video");
    player.EnterRight();
    lose();
    choose("Restart");
    // A mistake and a switched zoom give the restart something to clear away. Otherwise the check
    // after it would pass even if nothing were reset.
    player.EnterWrong();
    robot.Tap("zoom_toggle");
    lose();
    choose("Restart");
    player.WaitForInput();
    EXPECT_EQ(robot.Ask(FirstStep), "off, the first open cell is selected");
    lose();
    // This button opens a choice of difficulty, and the dialog is gone only after that choice, so
    // it is tapped without choose.
    robot.Tap("New game");
    robot.Wait(0.4);
    choose("Hard");
    player.EnterRight();
    EXPECT_EQ(robot.Text("level_name"), "Hard");
}

TEST(Play, PausingLeavingAndReplacingALevelAsk) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Tap("clock");
    robot.Until("pause_dialog");
    const std::string time = robot.Text("time");
    // The clock must stand still during these seconds, and the digits are hidden so that a pause
    // gives no time to think.
    robot.Wait(5);
    EXPECT_FALSE(robot.Shows("cell/digit"));
    // Escape does not end the pause either. The time can still be read in the dialog and equals
    // the one from before.
    robot.Key("escape");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("time_spent/value"), time);
    robot.Tap("Continue");
    robot.Do("gone pause_dialog");
    player.EnterRight();

    // On the board the key asks whether to leave, and a second press takes the question back.
    robot.Key("escape");
    robot.Until("leave_dialog");
    robot.Key("escape");
    robot.Do("gone leave_dialog");
    player.EnterRight();
    robot.Tap("back");
    robot.Tap("Leave");
    robot.Until("main_screen/continue");

    const auto chooseHard = [&](const char* answer) {
        robot.Tap("New game");
        robot.Wait(0.4);
        robot.Tap("Hard");
        robot.Until("start_dialog");
        // The dialog names the level that would be given up, not the Hard one just chosen.
        EXPECT_EQ(robot.Text("kind/value"), "Easy");
        robot.Tap(answer);
        robot.Do("gone start_dialog");
    };
    // Returning keeps the old level, so the same choice can be made once more and confirmed.
    chooseHard("start_dialog/return");
    EXPECT_TRUE(robot.Shows("main_screen/continue"));
    chooseHard("start_dialog/start");
    player.EnterRight();
    EXPECT_EQ(robot.Text("level_name"), "Hard");
}

// Tells how the player has set up the level: its notes mode, the selected cell, the digit that he fills in
// first and the one that is highlighted, the page of keys, the place of the enlarged board, and how often he
// has switched that on or off.
std::string SetupOfLevel(app::Game& game) {
    GameContext& context = *engine::World::Current().Find<GameScreenView>()->Context();
    const model::LevelCell* selected = context.LevelInfo().Selected();
    const InputItemView* digit = context.GetService<FastInputHandler>()->Selected();
    const std::optional<engine::Vector2> zoom = context.GetService<ZoomHandler>()->Place();
    // The reports are counted as well as the place. A zoom that was switched off and on again
    // behind the settings would end in the same place, but with more steps.
    const auto reports = game.Services().Resolve<sdk::Simulation>().CallsOf("appMetrica.reportEvent");
    // Where nothing is chosen, -1 stands for the cell and 0 for the digit, so each setup gives one
    // comparable line.
    return fmt::format("notes {}, cell {}, digit {}, highlighted {}, page {}, zoom {} in {} steps",
                       context.GameState.IsNote.Value(), selected ? selected->Index() : -1,
                       digit ? digit->Symbol : 0, context.LevelInfo().SelectedValue(),
                       context.GameScreen.GetElement<InputPanelView>()->PagesView().PageIndex(),
                       zoom ? fmt::format("{} {}", zoom->x, zoom->y) : "off",
                       std::ranges::count_if(reports, [](const engine::Json& report) {
                           return report.ToText().contains("zoom");
                       }));
}

// As when no cell holds the chosen digit yet.
void HighlightDigitAlone(app::Game&) {
    GameContext& context = *engine::World::Current().Find<GameScreenView>()->Context();
    // Needs a digit chosen for fast input, as after the long hold in the test below.
    context.GameState.Select(context.GetService<FastInputHandler>()->Selected()->Symbol);
}

void DealNewLevel(app::Game& game) {
    // Replaces the current level while the settings lie on top of the board.
    game.Services().Resolve<data::ILevelInfosManager>().GenerateNewLevelInfoWithSave(
        model::ComplexityType::Hard);
}

TEST(Play, ALookAtTheSettingsLeavesThePuzzleAsItWas) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Ask(robot::OpenLevel<robot::Sixteen>);
    robot.Do("until pages_tutorial/finger; wait 1.5; tap 320,400; gone pages_tutorial; wait 0.5");
    // The function passed in runs in the game while the settings are open. By default it does
    // nothing, so the plain visit tests only going and coming back.
    const auto lookAtSettings = [&](void (*meanwhile)(app::Game&) = [](app::Game&) {}) {
        robot.Do("tap navigation/settings; until settings_screen; wait 1");
        robot.Ask(meanwhile);
        robot.Do("key escape; gone settings_screen");
        player.WaitForInput();
        return robot.Ask(SetupOfLevel);
    };
    player.EnterWrong();
    // Changes notes, selection, zoom and its place, and the page of keys, so that the comparison
    // covers more than the defaults.
    robot.Do("tap 450,520; tap notes; tap zoom_toggle; wait 0.5; drag 300,600 400,300; tap 372,1072");
    robot.Wait(0.5);
    const std::string classic = robot.Ask(SetupOfLevel);
    EXPECT_FALSE(classic.contains("cell 0,")) << "the level begins there by itself";
    EXPECT_EQ(lookAtSettings(), classic);
    // Holding a number key chooses the digit first, before any cell. The check that this differs
    // from the setup before shows that the hold took effect.
    robot.Do("hold number_key#2 1.2; wait 0.5");
    const std::string digitFirst = robot.Ask(SetupOfLevel);
    EXPECT_NE(digitFirst, classic);
    EXPECT_EQ(lookAtSettings(), digitFirst);
    robot.Ask(HighlightDigitAlone);
    const std::string digitAlone = robot.Ask(SetupOfLevel);
    EXPECT_EQ(lookAtSettings(), digitAlone) << "the mistake in the first open cell is highlighted";
    // Old progress that comes back there may bring another puzzle.
    EXPECT_TRUE(lookAtSettings(DealNewLevel).starts_with("notes false"));
    EXPECT_EQ(robot.Ask(FirstStep), "off, the first open cell is selected");
}

TEST(Play, NothingIsLostWhenTheGameDies) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    // Kills the game, returns through the main screen and compares. The board must be the same,
    // while the clock may fall back by up to 10 seconds.
    const auto dieAndReturn = [&] {
        const std::string before = player.State();
        const int time = player.Time();
        robot.Kill();
        robot.Tap("Continue");
        robot.Until("board");
        EXPECT_EQ(player.State(), before);
        EXPECT_GE(player.Time(), time - 10);
        robot.Wait(2);
    };
    player.EnterRight();
    player.EnterWrong();
    player.EnterNote();
    robot.Wait(1);
    dieAndReturn();
    // A single entry is stored with its frame, however soon after the choice of its cell it comes.
    robot.Do("wait 1; tap cell#1");
    player.EnterWrong();
    dieAndReturn();
    robot.Wait(25);
    dieAndReturn();
    // At least 25 seconds of play have passed, and a kill may cost 10 of them, so 15 must be left.
    EXPECT_GE(player.Time(), 15);

    // The win, too, and its result is shown once.
    player.SolveAllButOne();
    player.EnterRight();
    // Killed right after the last digit, long before the player could have seen the result. The
    // next start shows it by itself, and the one after that goes to the main screen.
    robot.Wait(0.1);
    robot.Kill();
    robot.Until("final_screen");
    robot.Kill();
    robot.Until("main_screen");
    EXPECT_FALSE(robot.Shows("final_screen"));
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
}

void LoseLastLife(app::Game&) {
    GameContext& context = *engine::World::Current().Find<GameScreenView>()->Context();
    model::LevelLivesComponent* lives = model::HasLives(context.LevelInfo());
    // Every life is marked as used, however many the level has, and this is saved without passing
    // through a defeat.
    lives->SetUsedLives(lives->TotalLives());
    context.Save();
}

TEST(Play, ALevelWithoutLivesIsLostOnceAndForAll) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(LoseLastLife);
    // One step lets the game run on before it is killed. After that the level is known only from
    // what was stored.
    robot.Do("step");
    robot.Kill();
    robot.Tap("main_screen/continue");
    robot.Do("until defeat_dialog; wait 0.4; tap 520,1015; wait 0.5");  // the tap was meant for a digit
    robot.Kill();
    robot.Until("main_screen");
    // The dialog had been seen when the game was killed, so the loss is final and the level cannot
    // be continued.
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
}

// There is no expectation here. What counts as wrong is decided in the robot and its random
// player.
TEST(Play, NothingGoesWrongInTwentyRandomGames) {
    Robot robot;
    robot::RandomPlayer(robot, 1).Play(20);
}

}  // namespace
}  // namespace game
