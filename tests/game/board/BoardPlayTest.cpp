/*
 * Plays a level of five grids in the whole game, through a robot that taps and waits as a player
 * would. The dialog for choosing a grid is opened, tried with the escape key, measured in two
 * window sizes and then used to go to one grid and on to another.
 */
#include <cmath>
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "game/board/GridView.h"
#include "game/board/map/GridSelectionView.h"
#include "robot/Questions.h"
#include "robot/Robot.h"

namespace game {
namespace {

// The places of all grids and of their numbers, seen from the middle of the board.
std::string PlacesInTheChoice(app::Game&) {
    // The dialog has to be open, since the nodes found by name are used without a check. Measuring
    // from the board takes out its own shift in the window, and rounding takes out tiny
    // differences, so two results can be compared as text.
    engine::World& world = engine::World::Current();
    const engine::Vector2 board = world.FindNode("board")->Position();
    std::string places;
    const auto add = [&](const engine::Node& node) {
        const engine::Vector2 way = node.ToWorld(node.LocalRect().Center()) - board;
        places += fmt::format("{},{} ", std::lround(way.x), std::lround(way.y));
    };
    engine::Node& dialog = *world.FindNode("select_grid_dialog");
    for (const auto* view : dialog.FindAllDown<GridView>()) add(view->GetNode());
    for (const auto* view : dialog.FindAllDown<GridSelectionView>()) add(view->GetNode());
    return places;
}

TEST(BoardPlay, ALevelOfFiveGridsIsPlayedGridByGrid) {
    robot::SessionOptions options;
    options.gameOptions = {"--gallery"};
    robot::Robot robot(options);
    robot.Do("tap Levels; tap 'Five grids'; until all_notes_tutorial; wait 2");
    EXPECT_FALSE(robot.Shows("select_grid_dialog"));  // one after the other
    robot.Do("tap 320,300; until select_grid_dialog; wait 0.5; key escape; wait 0.5");
    EXPECT_TRUE(robot.Shows("select_grid_dialog"));  // only a choice leads out
    const std::string places = robot.Ask(PlacesInTheChoice);
    // The choice stays open while the window changes, and its grids and numbers must keep their
    // places relative to the board.
    robot.Ask(robot::ResizeWindow<450, 1130>);
    robot.Wait(0.2);
    EXPECT_EQ(robot.Ask(PlacesInTheChoice), places);
    robot.Do("tap 3; gone select_grid_dialog; wait 0.5; tap 320,480; tap number_key#4; wait 0.5");
    robot.Do("tap map_button; until select_grid_dialog; wait 0.5; tap 1; gone select_grid_dialog");
}

}  // namespace
}  // namespace game
