#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/storage/SettingsStorage.h"
#include "engine/scene/Node.h"
#include "engine/scene/World.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace game {
namespace {

// Returns the panel's distance from the lower end of the screen in whole units, and "overlap" if the tools
// reach into the board.
std::string PanelBottom(app::Game&) {
    const auto corners = [](const char* name) {
        return engine::World::Current().FindNode(name)->WorldCorners();
    };
    if (corners("tools")[1].y > corners("board")[0].y) return "overlap";
    return std::to_string(std::lround(corners("number_panel")[0].y - corners("game_screen")[0].y));
}

TEST(BannerOffset, TheRemoteOneHoldsUnlessOneIsStored) {
    robot::Robot robot({.remote = R"({"banner_offset_settings": {"enabled": true, "offset": 60}})"});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    EXPECT_EQ(robot.Ask(PanelBottom), "80") << "the window counts as a screen of 214 dots per inch";
    player.EnterRight();

    robot.Ask([](app::Game& game) -> std::string {
        robot::Stored<data::SettingsStorage>(game).BannerOffset.SetValue(30);
        robot::Stored<data::SettingsStorage>(game).CalculateDPIFromModule.SetValue(false);
        return {};
    });
    robot.Do("tap navigation/settings; wait 1; key escape; wait 1");
    EXPECT_EQ(robot.Ask(PanelBottom), "30");
}

}  // namespace
}  // namespace game
