#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/Game.h"
#include "core/loading/Loader.h"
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
#include "robot/Robot.h"

// What the game keeps and fetches, over whole runs that end as they do on a phone.
namespace data {
namespace {

using namespace engine;
using robot::Robot;
using enum model::ComplexityType;

constexpr const char* Puzzle = R"({"problem":"1000","solution":"1221"})";

class Runs : public testing::Test {
protected:
    Runs() {
        CreateFolder(folder / "services/content/sets/7");
        for (int i = 0; i < 3; ++i) {
            Serve("sets/7/" + std::to_string(i) + ".json", Puzzle);
        }
        Serve("lives-2.json", R"({"default_max_lives": 2})");
        WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
        Settings(
            R"({"levels_settings": {"easy_url": "https://content.example/sets/7", "easy_levels_count": 3},
                     "lives_settings": "https://content.example/lives-2.json"})");
    }
    void Serve(const std::string& file, const std::string& text) {
        WriteFile(folder / "services/content/" + file, text);
    }
    void Settings(const std::string& text) { WriteFile(folder / "services/remote.json", text); }

    // Lets all start-up work end.
    static void Load(Robot& robot) {
        robot.Ask([](core::Game& game) -> std::string {
            game.Start(game.Services().Resolve<core::Loader>().Load());
            return {};
        });
        robot.Wait(2);
    }
    // Begins the next easy level and tells its set and index, and its lives.
    static std::string NewGame(core::Game& game) {
        auto& levels = game.Services().Resolve<ILevelInfosManager>();
        levels.GenerateNewLevelInfoWithSave(Easy);
        return Current(game);
    }
    static std::string Current(core::Game& game) {
        const auto level = game.Services().Resolve<ILevelInfosManager>().CurrentLevelInfo();
        if (!level) return "none";
        return level->Definition()->version + ":" + std::to_string(level->index) + " with " +
               std::to_string(model::HasLives(*level)->LivesLeft()) + " lives";
    }

    TempFolder folder;
};

TEST_F(Runs, ValuesAndTheLevelInPlaySurviveAKill) {
    Robot robot({.folder = folder.Path()});
    Load(robot);
    const std::string level = robot.Ask(NewGame);
    EXPECT_EQ(level, "7:0 with 2 lives");
    robot.Ask([](core::Game& game) -> std::string {
        auto& database = game.Services().Resolve<IDatabase>();
        database.Get<GenericStorage>().Hints.SetValue(17);
        database.Get<SettingsStorage>().Vibration.SetValue(false);
        return {};
    });
    robot.Do("step");
    robot.Kill();
    EXPECT_EQ(robot.Ask(Current), level);
    EXPECT_EQ(robot.Ask([](core::Game& game) -> std::string {
        auto& database = game.Services().Resolve<IDatabase>();
        return std::to_string(database.Get<GenericStorage>().Hints) +
               (database.Get<SettingsStorage>().Vibration ? " shakes" : " is still");
    }),
              "17 is still");
}

TEST_F(Runs, WhatWasDownloadedServesARunWithoutANetwork) {
    Serve("sets/7/1.json", "<html>please log in</html>");
    Robot robot({.folder = folder.Path()});
    Load(robot);
    robot.Do("offline");
    robot.Restart();
    robot.Do("offline");
    Load(robot);
    EXPECT_EQ(robot.Ask(NewGame), "7:0 with 2 lives");
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json", "2.json"));
}

TEST_F(Runs, AKillInMidDownloadLeavesNothingHalf) {
    WriteFile(folder / "services/http.json",
              R"({"https://content.example/": "content",
                  "https://content.example/sets/7/1.json": {"body": "", "delay": 5}})");
    Robot robot({.folder = folder.Path()});
    Load(robot);
    robot.Kill();
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json"));
    WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
    robot.Kill();
    Load(robot);
    EXPECT_THAT(ListFiles(folder / "data/Levels/Easy/7"), testing::ElementsAre("0.json", "1.json", "2.json"));
}

TEST_F(Runs, TheNetworkGoesAndComesBack) {
    Robot robot;
    const auto isOnline = [&] {
        return robot.Ask([](core::Game& game) -> std::string {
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

}  // namespace
}  // namespace data
