/*
 * Drives whole sessions of the game through a Robot, against a folder that plays the content
 * server, and checks which level, lives and settings each run ends up with. The fixture writes
 * puzzles and lives under services/content, maps the content address to them in services/http.json
 * and names them in the remote settings, so a test changes these before the run that is to read
 * them. Do takes text commands that move time, network and app, while Ask runs a function on the
 * game and brings back a string. Set 7 marks a downloaded level and set 6 one that comes with the
 * game.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "app/Game.h"
#include "data/internet/IInternetManager.h"
#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/settings/LivesSettings.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/data/Files.h"
#include "model/LevelDefinition.h"
#include "model/LevelInfo.h"
#include "model/LevelLivesComponent.h"
#include "robot/Questions.h"
#include "robot/Robot.h"

// These tests check what the game stores and fetches over whole runs, which end as they do on a phone.
namespace data {
namespace {

using namespace engine;
using robot::Robot;

constexpr const char* SetPuzzle = R"({"problem":"1000","solution":"1221"})";

class Runs : public testing::Test {
protected:
    Runs() {
        CreateFolder(folder / "services/content/sets/7");
        // Files are named by index from 0, so the three here are 0.json to 2.json. The number has
        // to agree with easy_levels_count below.
        for (int i = 0; i < 3; ++i) {
            Serve("sets/7/" + std::to_string(i) + ".json", SetPuzzle);
        }
        Serve("lives-2.json", R"({"default_max_lives": 2})");
        WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
        options.remote =
            R"({"levels_settings": {"easy_url": "https://content.example/sets/7", "easy_levels_count": 3},
                     "lives_settings": "https://content.example/lives-2.json"})";
    }
    void Serve(const std::string& file, const std::string& text) {
        WriteFile(folder / "services/content/" + file, text);
    }

    // Begins the next easy level and tells its set and index, and its lives.
    static std::string NewGame(app::Game& game) {
        auto& levels = game.Services().Resolve<ILevelInfosManager>();
        // Generating also saves the level, so both Current and a run after a kill can find it.
        levels.GenerateNewLevelInfoWithSave(model::ComplexityType::Easy);
        return Current(game);
    }
    static std::string Current(app::Game& game) {
        const auto level = game.Services().Resolve<ILevelInfosManager>().CurrentLevelInfo();
        // A missing level becomes a text, so a comparison fails readably instead of reading
        // through an empty pointer.
        if (!level) return "none";
        // Version 7, index 0 and two lives give "7:0 with 2 lives". The level must have its lives
        // component, since the result of HasLives is used unchecked.
        return level->Definition()->version + ":" + std::to_string(level->index) + " with " +
               std::to_string(model::HasLives(*level)->MaxLives()) + " lives";
    }

    TempFolder folder;
    // Members are built in the order they are declared, so the folder has to stand above the
    // options that take its path.
    robot::SessionOptions options{.folder = folder.Path()};
};

TEST_F(Runs, ValuesAndTheLevelInPlaySurviveAKill) {
    Robot robot(options);
    robot.Wait(4);
    EXPECT_EQ(robot.Ask(Current), "7:0 with 2 lives") << "the first start opens a level";
    robot.Ask([](app::Game& game) -> std::string {
        robot::Stored<GenericStorage>(game).Hints.SetValue(17);
        robot::Stored<SettingsStorage>(game).Vibration.SetValue(false);
        return {};
    });
    robot.Do("step");
    const std::string level = robot.Ask(NewGame);
    EXPECT_EQ(level, "7:1 with 2 lives");
    robot.Do("step");
    robot.Kill();
    // Kill has already started the game anew, so this answer comes from what was stored and not
    // from memory.
    EXPECT_EQ(robot.Ask(Current), level);
    EXPECT_EQ(robot.Ask([](app::Game& game) -> std::string {
        return std::to_string(robot::Stored<GenericStorage>(game).Hints) +
               (robot::Stored<SettingsStorage>(game).Vibration ? " shakes" : " is still");
    }),
              "17 is still");
}

TEST_F(Runs, WhatWasDownloadedServesARunWithoutANetwork) {
    // A login page takes the place of the third puzzle. It must be written before the robot
    // starts, or the good file from the fixture could be fetched.
    Serve("sets/7/2.json", "<html>please log in</html>");
    Robot robot(options);
    robot.ExpectComplaint("this is no puzzle");
    robot.Wait(4);
    EXPECT_EQ(robot.Ask(Current), "7:0 with 2 lives");
    robot.Restart();
    robot.Do("offline; wait 4");
    EXPECT_EQ(robot.Ask(NewGame), "7:1 with 2 lives");
    EXPECT_EQ(robot.Ask(NewGame), "6:2 with 2 lives") << "one that comes with the game stands in";
    // The page was never kept as a level, which is why index 2 fell back on set 6 above.
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json", "1.json"));
}

TEST_F(Runs, AKillInMidDownloadLeavesNothingHalf) {
    // The entry for 1.json delays its answer by 5, longer than the wait of 4, so that download is
    // still open when the kill comes.
    WriteFile(folder / "services/http.json",
              R"({"https://content.example/": "content",
                  "https://content.example/sets/7/1.json": {"body": "", "delay": 5}})");
    Robot robot(options);
    robot.Wait(4);
    // The next run reads this file. It is written while the game stands still, since `Kill` starts it anew,
    // and a game that starts deletes unfinished files.
    WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
    robot.Kill();
    // No time passes here, so the listing shows what the kill left behind before new downloads add
    // to it.
    robot.Wait(0);
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json"));
    robot.Wait(4);
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json", "1.json", "2.json"));
}

TEST_F(Runs, TheNetworkGoesAndComesBack) {
    // This robot has default options, so the files and remote settings of the fixture play no
    // part.
    Robot robot;
    const auto isOnline = [&] {
        return robot.Ask([](app::Game& game) -> std::string {
            return game.Services().Resolve<IInternetManager>().IsActive() ? "online" : "offline";
        });
    };
    robot.Wait(1);
    EXPECT_EQ(isOnline(), "online");
    robot.Do("offline; wait 0.1");
    EXPECT_EQ(isOnline(), "offline");
    robot.Do("wait 60; online; wait 0.5");
    EXPECT_EQ(isOnline(), "online");
}

TEST_F(Runs, TheGameStartsWithoutItsServices) {
    WriteFile(folder / "answers.json",
              R"({"firebase.checkDependencies": {"default": "UnavailableDisabled"}})");
    options.gameOptions = {"--answers", folder / "answers.json"};
    Robot robot(options);
    robot.Wait(4);
    EXPECT_EQ(robot.Ask(Current), "6:0 with 3 lives") << "with all that comes with the game";
    // The next run must start without the answers file. Its remote fetch is answered with an error
    // instead, so it still has to use set 6.
    robot.Options().gameOptions.clear();
    robot.Do("restart; answer remoteConfig.fetch '{\"error\": 1}'; wait 4");
    EXPECT_EQ(robot.Ask(NewGame), "6:1 with 3 lives");
    robot.Do("hide; show; wait 1");
    // The index runs on when the source changes: 0 and 1 came from set 6, and 2 comes from set 7.
    EXPECT_EQ(robot.Ask(NewGame), "7:2 with 2 lives") << "fetched when the player comes back";
}

TEST_F(Runs, AGameThatNeedsTheInternetWaitsForIt) {
    // This replaces the remote settings of the fixture as a whole, level and lives addresses
    // included.
    options.remote = R"({"require_internet_connection": true})";
    Robot robot(options);
    robot.Wait(4);
    EXPECT_FALSE(robot.Shows("no_network_dialog"));
    robot.Do("offline; until 'No connection'; wait 1; key escape");
    // The button is tapped after Escape, so the dialog must have outlived that key. Trying again
    // shows the loading sign for a while, but the dialog goes only once the network is back.
    robot.Tap("Try again");
    EXPECT_TRUE(robot.Shows("loading"));
    robot.Do("wait 1.2");
    EXPECT_FALSE(robot.Shows("loading"));
    robot.Do("online; gone no_network_dialog");
}

TEST_F(Runs, AHardUpdateHasNoWayOutButTheStore) {
    options.remote = R"({"force_update_settings": {"enabled": true, "type": "hard", "version": "99.0"}})";
    Robot robot(options);
    robot.Wait(4);
    robot.Do("key escape; wait 1");
    EXPECT_FALSE(robot.Shows("later"));
    EXPECT_FALSE(robot.Shows("force_update_dialog/close"));
    // Tapping here also shows that Escape did not close the dialog. The visit to the store is then
    // looked up in the log of services.
    robot.Tap("Update");
    EXPECT_TRUE(ReadFile(folder / "logs/services.log")->contains("market://details?id=com.example.sudoku"));
}

TEST(RunsWithoutANetwork, TheStoredSettingsHold) {
    Robot robot({.remote = R"({"require_internet_connection": true})"});
    // Only the first run can fetch the remote settings. The dialog in the second, offline run
    // therefore rests on the stored requirement.
    robot.Do("until how_to_play_dialog; restart; offline; wait 4");
    EXPECT_TRUE(robot.Shows("no_network_dialog"));
    EXPECT_EQ(robot.Ask([](app::Game& game) -> std::string {
        return robot::Stored<SettingsStorage>(game).ShowNumbersCount ? "counts" : "no counts";
    }),
              "counts");
}

}  // namespace
}  // namespace data
