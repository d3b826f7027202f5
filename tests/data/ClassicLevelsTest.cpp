/*
 * Tests how classic levels are dealt from built-in packs and downloaded sets, and how the level in
 * play survives a restart. The fixture writes packs into a temporary folder and lets the HTTP
 * client answer from another one, so no network is needed. Serve() puts a set on this server, and
 * Finish() runs the downloads and returns the files that were asked for. Levels are named as
 * version and index, with 6 for the built-in ones and 7 for the served set. The second fixture
 * adds the installers and a container that can be rebuilt on the same preferences.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/FixedConfig.h"
#include "data/FixedRemoteConfigs.h"
#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/ILevelsHistoryService.h"
#include "data/levels/LevelInfosConfig.h"
#include "data/levels/LevelInfosManager.h"
#include "data/levels/LevelPerksComponent.h"
#include "data/levels/LevelsInstaller.h"
#include "data/levels/LocalCoreLevelsProvider.h"
#include "data/levels/RemoteCoreLevelsProvider.h"
#include "data/levels/RemoteLevelsLoader.h"
#include "data/settings/LevelsSettings.h"
#include "data/settings/LivesSettings.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SavesInstaller.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/RunFolder.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "model/LevelDefinition.h"
#include "model/LevelLivesComponent.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"

using enum model::ComplexityType;

namespace data {
namespace {

using namespace engine;

constexpr const char* Puzzle = R"({"problem":"1000","solution":"1221"})";

class ClassicLevelsTest : public testing::Test {
protected:
    ClassicLevelsTest() {
        CreateFolder(folder / "assets/Levels");
        std::string levels;
        // All levels are the same puzzle, so tests tell them apart by version and index, never by
        // content.
        for (int i = 0; i < 9; ++i) levels += std::string(Puzzle) + "\n";
        for (const char* difficulty : {"Easy", "Expert"}) {
            WriteFile(folder / "assets/Levels/" + difficulty + ".pack", levels);
        }
        // Easy announces just 3 of the 9 levels in its pack, so a test can use them up quickly.
        config.amountLevelsMap = {{Easy, 3}, {Expert, 9}};
        CreateFolder(folder / "server/7");
        http.Answers().AddFolder("https://levels.example/", folder / "server");
        http.Sent.Subscribe(&owner, [this](const HttpRequest& request) {
            // Only the file name is noted: a request for level 4 of the set adds "4.json ".
            requests += request.address.substr(request.address.rfind('/') + 1) + " ";
        });
    }

    // Puts levels on the server and names their set in the settings.
    void Serve(int count) {
        // The files are numbered from 0, so Serve(2) gives 0.json and 1.json. The last part of the
        // address, 7, becomes the version of the set.
        for (int i = 0; i < count; ++i) WriteFile(folder / "server/7/" + std::to_string(i) + ".json", Puzzle);
        served.settings.Parse(R"({"expert_url":"https://levels.example/7","expert_levels_count":)" +
                              std::to_string(count) + "}");
    }
    // Runs frames until the downloads have ended.
    std::string Finish() {
        // One download can lead to the next, so a single round is not enough. In each round the
        // workers finish first, and the frame then lets the waiting code go on. The number of
        // rounds is fixed, so a much longer chain of downloads would need more.
        for (int i = 0; i < 40; ++i) {
            loop.Workers().WaitUntilDone();
            loop.RunFrame(0.01);
        }
        // The list is emptied as it is returned, so the next call tells of new requests alone.
        return std::exchange(requests, {});
    }
    // Returns "7:3" for level 3 of set 7.
    std::string Next(model::ComplexityType difficulty) { return Name(levels->GetNext(difficulty)); }
    static std::string Name(const std::shared_ptr<model::LevelInfo>& level) {
        return level ? level->Definition()->version + ":" + std::to_string(level->index) : "none";
    }

    TempFolder folder;
    FrameLoop loop;
    Owner owner;
    RunFolder run{folder / "run"};
    Resources resources{folder / "assets"};
    Preferences preferences{folder / "prefs.db"};
    PreferencesStorage storage{preferences};
    HttpClient http;
    std::string requests;

    LevelInfosConfig config;
    FixedConfig<LevelsSettings> served;
    FixedRemoteConfigs remoteConfigs;
    LocalCoreLevelsProvider local{config, resources};
    // The provider below gets a reference to this one, so it must be declared first.
    Owned<RemoteCoreLevelsProvider> remote = MakeOwned<RemoteCoreLevelsProvider>(run, http);
    Owned<CoreLevelsProvider> levels =
        MakeOwned<CoreLevelsProvider>(local, *remote, served, remoteConfigs, storage);
};

TEST_F(ClassicLevelsTest, DealsTheBuiltInLevelsInOrderAndThenAnyOfThem) {
    EXPECT_EQ(Next(Easy) + Next(Easy) + Next(Easy), "6:06:16:2");
    // The three announced levels are used up, so which one comes now is open. The index still goes
    // on, to 4.
    EXPECT_NE(Next(Easy), "none");
    EXPECT_EQ(levels->GetIndex(Easy), 4);
    EXPECT_EQ(preferences.GetString("current_easy_level_version"), "6");
    EXPECT_EQ(preferences.GetInt("easy_6_index_level_db"), 4);
    EXPECT_EQ(Next(Expert), "6:0");
    const LogCapture log;
    // Hard has neither an amount nor a pack here, so there is nothing to deal.
    EXPECT_EQ(Next(Hard), "none");
}

TEST_F(ClassicLevelsTest, DownloadsAheadAndCarriesProgressOver) {
    // Four built-in levels move the index to 4. The new set goes on from there, which is why the
    // downloads begin with 4.json.
    for (int i = 0; i < 4; ++i) Next(Expert);
    Serve(9);
    // The provider is a parameter and not a capture, because the lambda is gone after this line
    // while its coroutine still runs; parameters are kept in the coroutine itself.
    owner.Start([](CoreLevelsProvider& provider) -> Task<> { co_await provider.Load(); }(*levels));
    // Three levels are fetched ahead. Once level 4 is dealt, 5 and 6 are still there and just
    // 7.json is missing.
    EXPECT_EQ(Finish(), "4.json 5.json 6.json ");
    EXPECT_EQ(Next(Expert), "7:4");
    EXPECT_EQ(Finish(), "7.json ");

    // A level that is not downloaded yet is replaced by a built-in one, and the set goes on after it.
    levels->SetIndex(Expert, 8);
    EXPECT_EQ(Next(Expert), "6:8");
    Finish();
    EXPECT_EQ(levels->GetIndex(Expert), 9);
    // With this setting the index reads 8 and not 9, so level 8 of the downloaded set is dealt
    // after all. It is the last of nine, so no request follows.
    served.settings.resetProgressOnVersionChange = true;
    EXPECT_EQ(levels->GetIndex(Expert), 8);
    EXPECT_EQ(Next(Expert), "7:8");
    EXPECT_EQ(Finish(), "");
}

TEST_F(ClassicLevelsTest, FindsLevelsThatWerePlayedBefore) {
    Serve(2);
    levels->DownloadRemoteLevels();
    Finish();
    EXPECT_EQ(Name(levels->Get(Expert, 1, "7")), "7:1");
    // Set 7 has only the levels 0 and 1, so the built-in level with the same index stands in for
    // level 2.
    EXPECT_EQ(Name(levels->Get(Expert, 2, "7")), "6:2");
    EXPECT_EQ(Name(levels->Get(Expert, 1, "6")), "6:1");
    EXPECT_EQ(Name(levels->Get(Expert, 1, "")), "none");
    const LogCapture log;
    // A version that names no set gets no built-in level in its place, but none at all and an
    // entry in the log.
    EXPECT_EQ(Name(levels->Get(Expert, 1, "../..")), "none");
    EXPECT_TRUE(log.Has("there is no level"));
}

TEST_F(ClassicLevelsTest, TakesNothingButLevelsFromTheWeb) {
    Serve(3);
    // The first file is not JSON, and in the second the solution is shorter than the problem. Both
    // are requested like the third, but neither may reach the disk.
    WriteFile(folder / "server/7/0.json", "<html>please log in</html>");
    WriteFile(folder / "server/7/1.json", R"({"problem":"1000","solution":"1"})");
    const LogCapture log;
    levels->DownloadRemoteLevels();
    EXPECT_EQ(Finish(), "0.json 1.json 2.json ");
    EXPECT_THAT(ListFiles(run.Data() + "/Levels/Expert/7"), testing::ElementsAre("2.json"));
}

TEST_F(ClassicLevelsTest, KeepsForTheRunWhatCannotBeWritten) {
    CreateFolder(run.Data());
    // A file with the name of the folder makes it impossible to create the folder, so the download
    // cannot be stored. The level must still be dealt from memory.
    WriteFile(run.Data() + "/Levels", "a file where the folder should be");
    Serve(1);
    const LogCapture log;
    levels->DownloadRemoteLevels();
    Finish();
    EXPECT_EQ(Next(Expert), "7:0");
    // A set of another version has none of these levels.
    EXPECT_FALSE(remote->GetByVersion("8", {Expert, 0}).IsValid());
}

TEST(LevelsSettings, LeavesOutSetsThatCannotBeStored) {
    const LogCapture log;
    LevelsSettings settings;
    settings.Parse(R"({"on_version_change":"reset_progress","easy_url":"https://a/..","easy_levels_count":5,
        "hard_url":"https://a/b/","hard_levels_count":5,"medium_url":"https://a/7","expert_url":"https://a/9.zip",
        "expert_levels_count":2})");
    // Only Expert is left of four sets. The address of Easy ends in "..", that of Hard in a slash,
    // and Medium has no count. Two of these three leave an exception in the log.
    ASSERT_EQ(settings.complexityItems.size(), 1);
    EXPECT_EQ(settings.complexityItems.at(Expert).version, "9.zip");
    EXPECT_TRUE(settings.resetProgressOnVersionChange);
    EXPECT_EQ(log.Count(LogKind::Exception), 2);
}

TEST_F(ClassicLevelsTest, DeletesOldSets) {
    // The loader counts its downloads instead of making them, and the using declaration opens
    // RemoveDirectories() to the test.
    struct Loader final : RemoteLevelsLoader {
        Loader(IRemoteConfigsManager& rcManager, HttpClient& http) : RemoteLevelsLoader(rcManager, http) {}
        using RemoteLevelsLoader::RemoveDirectories;
        void Download() override { ++downloads; }
        int downloads = 0;
    };
    const auto loader = MakeOwned<Loader>(remoteConfigs, http);
    // Creating the loader starts nothing; the signal for changed configs does.
    EXPECT_EQ(loader->downloads, 0);
    remoteConfigs.changed.Raise();
    EXPECT_EQ(loader->downloads, 1);

    for (const char* set : {"Expert/7", "Expert/6", "Easy/7"}) CreateFolder(folder / set);
    const ComplexityItems keep = {{Expert, {"https://levels.example/7", 1}}};
    // Without a list nothing is deleted. With one, Expert keeps the set named by the end of its
    // address, 7, and loses 6, while Easy is not listed and loses all its sets.
    Loader::RemoveDirectories(folder.Path(), nullptr);
    EXPECT_TRUE(FolderExists(folder / "Easy/7"));
    Loader::RemoveDirectories(folder.Path(), &keep);
    EXPECT_THAT(ListFolders(folder / "Expert"), testing::ElementsAre("7"));
    EXPECT_THAT(ListFolders(folder / "Easy"), testing::ElementsAre());
}

TEST_F(ClassicLevelsTest, CountsTheBuiltInLevels) {
    // An amount of 0 is replaced by the number of levels in the pack, 9. Hard has an amount but no
    // pack yet, and keeps its 7.
    config.amountLevelsMap = {{Easy, 0}, {Hard, 7}};
    const LogCapture log;
    EXPECT_TRUE(config.Validate(resources));
    EXPECT_EQ(config.amountLevelsMap.at(Easy), 9);
    EXPECT_EQ(config.amountLevelsMap.at(Hard), 7);
    // The second line is JSON but no level, so the check fails and names index 1, counted from 0.
    WriteFile(folder / "assets/Levels/Hard.pack", std::string(Puzzle) + "\n{}\n");
    EXPECT_FALSE(config.Validate(Resources(folder / "assets")));
    EXPECT_TRUE(log.Has("Not valid level info! Index: 1"));
}

TEST(LevelInfosConfig, KnowsHowManyLevelsTheGameBrings) {
    EnterClass<LevelInfosConfig>();
    Library library;
    auto& config = library.GetAsset<LevelInfosConfig>("settings/LevelInfosConfig");
    const auto amounts = config.amountLevelsMap;
    EXPECT_TRUE(config.Validate(Resources()));
    // Equal amounts mean that Validate() had nothing to fill in for the levels the game ships
    // with.
    EXPECT_EQ(config.amountLevelsMap, amounts);
    EXPECT_EQ(amounts.size(), 5u);
}

// Tests the manager that keeps the level in play, across restarts of the game.
class LevelInfosManagerTest : public ClassicLevelsTest {
protected:
    LevelInfosManagerTest() { Restart(); }

    void Restart() {
        // The old container is destroyed here, before anything new is bound. The preferences and
        // the history belong to the fixture and outlive it, so what the new manager knows of the
        // level must come from the storage.
        scope = std::make_unique<Container>();
        scope->BindInstance(analyticsManager).As<analytics::IAnalyticsManager>();
        scope->BindInstance(history).As<data::ILevelsHistoryService>();
        scope->BindInstance(remoteConfigs).As<IRemoteConfigsManager>();
        scope->BindInstance(served).As<IConfigProvider<LevelsSettings>>();
        scope->BindInstance(lives).As<IConfigProvider<LivesSettings>>();
        scope->BindInstance(preferences);
        scope->BindInstance(device);
        scope->BindInstance(config);
        scope->BindInstance(resources);
        scope->BindInstance(run);
        scope->BindInstance(http);
        scope->Bind<analytics::AnalyticEvents>();
        SavesInstaller().InstallBindings(*scope);
        LevelsInstaller().InstallBindings(*scope);
        scope->Start();
        // The pointer belongs to the container and is valid until the next restart, so it is
        // fetched anew each time.
        manager = &scope->Resolve<ILevelInfosManager>();
    }
    std::string Current() { return Name(manager->CurrentLevelInfo()); }

    struct Silent final : analytics::IAnalyticsManager {
        void Report(const analytics::EventData&) override {}
        void Report(const analytics::UserPropertyData&) override {}
    } analyticsManager;
    struct History final : data::ILevelsHistoryService {
        bool Available() const override { return true; }
        int StartedLevels() const override { return 0; }
        int FinishedLevels() const override { return 0; }
        // Only the indexes are noted, as in "0 " for the first level, which is enough to see when
        // a level enters the history.
        void AddLevelToHistory(const model::LevelInfo& level) override {
            added += std::to_string(level.index) + " ";
        }
        void RemoveLevelFromHistory(const model::LevelInfo&) override {}
        void CompleteHistoryLevel(const model::LevelInfo&) override {}
        std::string added;
    } history;
    FixedConfig<LivesSettings> lives{R"({"default_max_lives":3})"};
    sdk::DeviceFacts device;
    // This is declared after the objects bound into it, so it is destroyed before them.
    std::unique_ptr<Container> scope;
    ILevelInfosManager* manager = nullptr;
};

TEST_F(LevelInfosManagerTest, KeepsTheLevelInPlayOverRestarts) {
    EXPECT_EQ(Current(), "none");
    manager->GenerateNewLevelInfoWithSave(Easy);
    const auto level = manager->CurrentLevelInfo();
    EXPECT_EQ(model::HasLives(*level)->LivesLeft(), 3);
    // One mistake takes one of the three lives, so two must be left after the restart.
    level->Mistake();
    GetOrAddPerksComponent(*level).UsedHints = 1;
    manager->UpdateCurrentLevelInfo(level, true);
    Restart();
    EXPECT_EQ(Current(), "6:0");
    EXPECT_EQ(model::HasLives(*manager->CurrentLevelInfo())->LivesLeft(), 2);
    EXPECT_TRUE(PerkHintsDepleted(*manager->CurrentLevelInfo()));
    // A restart adds nothing to the history. The unfinished level 0 enters it once a new level
    // takes its place.
    EXPECT_EQ(history.added, "");
    manager->GenerateNewLevelInfoWithSave(Easy);
    EXPECT_EQ(Current(), "6:1");
    EXPECT_EQ(history.added, "0 ");

    // A solved level leaves nothing behind.
    for (model::LevelCell& cell : manager->CurrentLevelInfo()->AllGrids()[0].Cells()) {
        // A hint in each cell solves the level without any move by the player.
        manager->CurrentLevelInfo()->ApplyHint(cell);
    }
    manager->UpdateCurrentLevelInfo(nullptr, true);
    // Unlike the replaced level, the solved one is not added here, so the text stays as it was.
    EXPECT_EQ(history.added, "0 ");
    Restart();
    EXPECT_EQ(Current(), "none");
}

TEST_F(LevelInfosManagerTest, KeepsWhatIsStoredWhenALevelCannotBeWritten) {
    manager->GenerateNewLevelInfoWithSave(Easy);
    const LogCapture log;
    // An empty level cannot be written. The failure must leave the stored one alone, so the
    // restart brings back 6:0.
    manager->UpdateCurrentLevelInfo(std::make_shared<model::LevelInfo>(), false);
    EXPECT_TRUE(log.Has("the level was not saved"));
    Restart();
    EXPECT_EQ(Current(), "6:0");
}

}  // namespace
}  // namespace data
