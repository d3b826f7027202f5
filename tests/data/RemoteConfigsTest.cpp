/*
 * Runs the game's remote settings end to end against simulated Firebase, attribution and web
 * servers. Restart builds a new container over the same preferences file, Load runs the loaders,
 * and Serve sets what the next fetch finds. Values are then read through the manager or the config
 * providers. Return fetches again only once TellLoaded was called, so tests that need a second
 * fetch call Load, TellLoaded and Return in this order. The last two tests do without the fixture
 * and check the shipped defaults and the number settings.
 */
#include <gtest/gtest.h>
#include <set>

#include "core/ProjectStage.h"
#include "core/WrittenLog.h"
#include "core/lifecycle/AppListeners.h"
#include "core/lifecycle/IAccountDeletionListener.h"
#include "data/device/DeviceInfoInstaller.h"
#include "data/firebase/FirebaseInstaller.h"
#include "data/firebase/FirebaseStorage.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/LivesSettings.h"
#include "data/settings/RecordSettings.h"
#include "data/settings/ShellRemoteConfigs.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/SavesInstaller.h"
#include "data/storage/SettingsStorage.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Log.h"
#include "engine/container/Container.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/ServiceTest.h"
#include "sdk/attribution/SimulatedAppsFlyer.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/firebase/Crashlytics.h"
#include "sdk/firebase/SimulatedFirebaseAnalytics.h"
#include "sdk/firebase/SimulatedFirebaseApp.h"
#include "sdk/firebase/SimulatedRemoteConfig.h"
#include "services/analytics/AnalyticsInstaller.h"
#include "services/analytics/EventData.h"
#include "services/analytics/FirebaseAnalyticsManager.h"
#include "services/analytics/attribution/AppsflyerConfig.h"
#include "services/analytics/attribution/AppsflyerManager.h"
#include "services/consent/IConsentLoader.h"

namespace data {
namespace {

using namespace engine;

constexpr auto Medium = model::ComplexityType::Medium;

// The task is already finished when it is returned, so nothing that waits for consent is held up.
struct Agreement final : consent::IConsentLoader {
    Task<core::LoadingResult> Load() override { return Finished(core::LoadingResult::Succeeded); }
};

struct Crashlytics final : sdk::ICrashlytics {
    void SetUserId(const std::string& id) override { userId = id; }
    std::string userId;
};

// Keeps the events of one destination.
struct Destination final : analytics::IAnalyticsSink {
    explicit Destination(analytics::AnalyticsType destination) : type(destination) {}
    analytics::AnalyticsType Type() const override { return type; }
    // Events are joined without a separator, so tests look for a part of the text and do not
    // compare the whole.
    void ReportEvent(const analytics::EventData& event) override { text += event.ToJson(); }
    void ReportUserProperty(const analytics::UserPropertyData&) override {}
    analytics::AnalyticsType type;
    std::string text;
};

// The game's settings with their server, over restarts.
class RemoteConfigsTest : public sdk::ServiceTest {
protected:
    RemoteConfigsTest() {
        CreateFolder(folder.Services() + "/documents");
        // The rest of an address is the path inside the folder, so a document may also lie in a
        // subfolder such as records.
        http.Answers().AddFolder("https://settings.example/", folder.Services() + "/documents");
        http.Sent.Subscribe(&owner, [this](const HttpRequest&) { ++downloads; });
        Restart();
    }

    void Restart() {
        // The order matters. Replacing the owner ends the tasks and the subscription of the old
        // run, then the container goes, and only then are the preferences it refers to replaced.
        run = MakeOwned<Owner>();
        scope.reset();
        scope = std::make_unique<Container>();
        // Closes the old preferences and opens the file again, so a new run knows only what was
        // stored.
        preferences.emplace(folder.Preferences());
        scope->BindInstance(*preferences);
        scope->BindInstance(resources);
        scope->BindInstance(http);
        scope->BindInstance(device);
        scope->BindInstance(simulation);
        scope->BindInstance(log).As<core::ILoggerManager>();
        scope->BindInstance(crashlytics).As<sdk::ICrashlytics>();
        // Two sinks are bound to one interface, and their types keep the events for each apart.
        scope->BindInstance(reports).As<analytics::IAnalyticsSink>();
        scope->BindInstance(income).As<analytics::IAnalyticsSink>();
        // The simulated services are bound by type, so each container makes its own. What they
        // must remember over a restart is kept in simulation, which outlives the container.
        scope->Bind<sdk::SimulatedFirebaseApp>().As<sdk::IFirebaseApp>();
        scope->Bind<sdk::SimulatedRemoteConfig>().As<sdk::IFirebaseRemoteConfig>();
        scope->Bind<sdk::SimulatedFirebaseAnalytics>().As<sdk::IFirebaseAnalytics>();
        scope->Bind<sdk::SimulatedAppsFlyer>().As<sdk::IAppsFlyer>();
        scope->Bind<Agreement>().As<consent::IConsentLoader>();
        scope->Bind<analytics::AppsflyerConfig>();
        scope->Bind<analytics::AppsflyerComponents>();
        scope->Bind<analytics::AppsflyerManager>().As<analytics::IAppsflyerManager, core::IAsyncLoadable>();
        SavesInstaller().InstallBindings(*scope);
        DeviceInfoInstaller().InstallBindings(*scope);
        FirebaseInstaller().InstallBindings(*scope);
        analytics::AnalyticsInstaller().InstallBindings(*scope);
        scope->Start();
        manager = &scope->Resolve<IRemoteConfigsManager>();
        // The last argument keeps the action from running at once, so the count holds only real
        // changes. Restart does not reset it.
        manager->SubscribeToValuesChangedEvent(run.get(), [this] { ++changes; }, false);
    }
    // Starts all loaders, as the game does, and lets them end.
    void Load(int frames = 30) {
        constexpr auto load = [](core::IAsyncLoadable* loader) -> Task<> { co_await loader->Load(); };
        for (core::IAsyncLoadable* loader : scope->ResolveAll<core::IAsyncLoadable>()) {
            // All loaders are started before the first step, because some wait for what others
            // deliver, such as the settings for an id.
            run->Start(load(loader));
        }
        Finish(frames);
    }
    // Also lets files be read in the background.
    void Finish(int frames = 30) {
        for (int i = 0; i < frames; ++i) {
            // Waiting for the workers before each step makes a file read take the same number of
            // frames on every machine.
            loop.Workers().WaitUntilDone();
            Step();
        }
    }
    // Sets what the server answers from now on.
    void Serve(const std::string& settings) { WriteFile(folder.Services() + "/remote.json", settings); }
    void ServeDocument(const std::string& name, const std::string& text) {
        WriteFile(folder.Services() + "/documents/" + name, text);
    }
    // The player leaves the game and comes back, which fetches the settings again.
    void Return() {
        // The pause comes first and the return second, as when a player leaves and comes back.
        for (const bool isPaused : {true, false}) {
            for (auto* listener : scope->ResolveAll<core::IAppPauseListener>()) {
                listener->OnAppPause(isPaused);
            }
        }
        Finish();
    }
    void TellLoaded() { scope->Resolve<core::IAppLoadedListener>().OnAppLoaded(); }
    void TellMediaSource() {
        scope->Resolve<analytics::FirebaseAnalyticsManager>().ReportUserProperty(
            {"media_source", "a", false, analytics::AnalyticsType::Firebase});
    }
    int Lives() { return scope->Resolve<IConfigProvider<LivesSettings>>().Get()[Medium]; }
    bool Record() { return scope->Resolve<IConfigProvider<RecordSettings>>().Get().enabled; }
    // Counts over all restarts, because the simulation keeps its list of calls.
    std::size_t Fetches() const { return simulation.CallsOf("remoteConfig.fetch").size(); }

    Owner owner;
    Owned<Owner> run;  // lives until the next restart
    Resources resources;
    HttpClient http;
    sdk::DeviceFacts device;
    core::WrittenLog log;
    Crashlytics crashlytics;
    Destination reports{analytics::AnalyticsType::AppMetric};
    Destination income{analytics::AnalyticsType::BI};
    std::optional<Preferences> preferences;
    // Declared after preferences, so the container is destroyed first.
    std::unique_ptr<Container> scope;
    IRemoteConfigsManager* manager = nullptr;
    int downloads = 0;
    int changes = 0;
};

TEST_F(RemoteConfigsTest, TheServersSettingsCountAndSurviveAnOfflineRestart) {
    EXPECT_EQ(Lives(), 3) << "the game's own";
    // The count is sent as text and still read as the number 7. Three settings arrive together and
    // raise one change.
    Serve(R"({"lives_settings": {"default_max_lives": 5}, "levels_cache_count": "7", "cheat_panel": true})");
    Load();
    EXPECT_EQ(Lives(), 5);
    EXPECT_EQ(manager->LevelsCacheCount(), 7);
    EXPECT_TRUE(manager->CheatPanel());
    EXPECT_EQ(changes, 1);
    EXPECT_NE(crashlytics.userId, "");

    simulation.SetOffline(true);
    Restart();
    EXPECT_EQ(Lives(), 3) << "before the start";
    Load();
    EXPECT_EQ(Lives(), 5);
    EXPECT_TRUE(manager->CheatPanel());
    // Still the one from the first run: reading stored settings again is not announced as a
    // change.
    EXPECT_EQ(changes, 1);
    EXPECT_TRUE(log.lines.contains("FetchAsync: LastFetchStatus Failure"));
}

TEST_F(RemoteConfigsTest, WhoUnsubscribesHearsOfNoChange) {
    Serve(R"({"tutorial_fact_frequency": 4})");
    // Only the notice is lost. The value itself still arrives.
    manager->UnsubscribeFromValuesChangedEvent(run.get());
    Load();
    EXPECT_EQ(manager->TutorialFactFrequency(), 4);
    EXPECT_EQ(changes, 0);
}

TEST_F(RemoteConfigsTest, ARefusedSettingKeepsItsValueAndIsReported) {
    Serve(R"({"lives_settings": {"default_max_lives": 5}, "levels_cache_count": 7})");
    Load();
    TellLoaded();
    // This reference is held through both returns below, of which the first refuses the new lives
    // and the second replaces them.
    const auto& old = scope->Resolve<IConfigProvider<LivesSettings>>().Get();
    // Three settings are refused here: text that is not JSON, a count of 1000 and a word where
    // true or false belongs. The fourth is good and must count all the same.
    Serve(R"({"lives_settings": "<html>", "levels_cache_count": 1000, "cheat_panel": "yes",
              "record_settings": {"enabled": false}})");
    const LogCapture errors;
    Return();
    EXPECT_EQ(Lives(), 5);
    EXPECT_EQ(manager->LevelsCacheCount(), 7);
    EXPECT_FALSE(manager->CheatPanel());
    EXPECT_FALSE(Record()) << "the others count";
    EXPECT_TRUE(errors.Has("Remote config error \"lives_settings\"\nRemoteValue: <html>\nError: "));
    EXPECT_TRUE(reports.text.contains(
        R"json({"config_validation":{"1.40.0 (140)":{"levels_cache_count":{"1000":"ParseRemoteDataException"}}}})json"));
    // The last accepted text stays stored, so a later start does not read the refused one. It is
    // written compactly, without the space after the colon that the server sent.
    EXPECT_EQ(preferences->GetString("lives_settings"), R"({"default_max_lives":5})");

    Serve(R"({"lives_settings": {"default_max_lives": 4}})");
    Return();
    EXPECT_EQ(Lives(), 4);
    EXPECT_EQ(old[Medium], 5) << "who holds the old object still can use it";
}

TEST_F(RemoteConfigsTest, AStoredTextThatCannotBeReadIsReplacedByTheDefault) {
    preferences->SetString("lives_settings", "{");
    // Offline, so that no answer from the server can hide what happens to the damaged text.
    simulation.SetOffline(true);
    const LogCapture errors;
    Load();
    EXPECT_EQ(Lives(), 3);
    EXPECT_TRUE(preferences->GetString("lives_settings").contains("\"default_max_lives\": 3"));
}

TEST_F(RemoteConfigsTest, DocumentsAreDownloadedOnceAndKept) {
    ServeDocument("1.json", R"({"default_max_lives": 4})");
    CreateFolder(folder.Services() + "/documents/records");
    ServeDocument("records/1.json", R"({"enabled": false})");
    // Both documents are called 1.json and differ only in their folder, so a store that went by
    // file name alone would mix them up.
    Serve(R"({"lives_settings": "https://settings.example/1.json?version=140",
              "record_settings": "https://settings.example/records/1.json"})");
    Load();
    EXPECT_EQ(Lives(), 4);
    EXPECT_FALSE(Record()) << "a file of the same name that belongs to another setting";
    EXPECT_EQ(downloads, 2);

    simulation.SetOffline(true);
    Restart();
    Load();
    EXPECT_EQ(Lives(), 4);
    // The settings are fetched again but name the same addresses, so the kept documents are used
    // and the number of downloads stays at 2.
    simulation.SetOffline(false);
    TellLoaded();
    Return();
    EXPECT_EQ(Lives(), 4);
    EXPECT_EQ(downloads, 2);
}

TEST_F(RemoteConfigsTest, WhatIsNoDocumentChangesNothing) {
    ServeDocument("1.json", R"({"default_max_lives": 4})");
    // A valid document with its own number, so that 2 lives would show that the version in the
    // address was ignored.
    ServeDocument("newer.json", R"({"default_max_lives": 2})");
    ServeDocument("portal.json", "<html>please log in</html>");
    Serve(R"({"lives_settings": "https://settings.example/1.json"})");
    Load();
    TellLoaded();
    const LogCapture errors;
    // The app's build is 140. The first address asks for 141. The second would pass with 0 but
    // asks for 150 on Android. The third gives a login page, and the last is no valid address.
    for (const char* address : {"https://settings.example/newer.json?version=141",
                                "https://settings.example/newer.json?version=0&version_android=150",
                                "https://settings.example/portal.json", "https://no address"}) {
        Serve(R"({"lives_settings": ")" + std::string(address) +
              R"(", "record_settings": {"enabled": false}})");
        Return();
        EXPECT_EQ(Lives(), 4) << address;
        EXPECT_FALSE(Record()) << "the others are not held up by " << address;
    }
    // The address is the same as in the loop and only the content is good now, so a kept copy of
    // the login page would show.
    ServeDocument("portal.json", R"({"default_max_lives": 5})");
    Serve(R"({"lives_settings": "https://settings.example/portal.json"})");
    Return();
    EXPECT_EQ(Lives(), 5) << "a document that was refused is fetched again";
    // A missing document leaves the old one in use until the next start.
    Serve(R"({"lives_settings": "https://settings.example/later.json"})");
    Return();
    EXPECT_EQ(Lives(), 5);
    ServeDocument("later.json", R"({"default_max_lives": 1})");
    Restart();
    Load();
    EXPECT_EQ(Lives(), 1);
}

TEST_F(RemoteConfigsTest, TheServerIsAskedAgainWhenThePlayerReturnsOrHisSourceIsKnown) {
    Load();
    EXPECT_EQ(Fetches(), 1);
    Return();
    EXPECT_EQ(Fetches(), 1) << "not before the game is loaded";
    TellLoaded();
    Return();
    EXPECT_EQ(Fetches(), 2);
    // The source is reported twice, but only the first report leads to a fetch, which raises the
    // number from 2 to 3.
    for (int i = 0; i < 2; ++i) TellMediaSource();
    Finish();
    EXPECT_EQ(Fetches(), 3);
    // Once the deletion of the account has started, a return to the game must not ask the server
    // any more.
    for (auto* listener : scope->ResolveAll<core::IAccountDeletionListener>()) {
        listener->OnAccountDeletionStarted();
    }
    Return();
    EXPECT_EQ(Fetches(), 3);
}

TEST_F(RemoteConfigsTest, ASlowDocumentDoesNotKeepThePlayersSourceFromCounting) {
    // The delay of 20 seconds is far longer than the 3 seconds of Load, so the document is still
    // on its way when the source is reported.
    http.Answers().Add("https://settings.example/slow.json",
                       {.response = BookAnswer::ResponseOf(200, R"({"default_max_lives": 4})"), .delay = 20});
    Serve(R"({"lives_settings": "https://settings.example/slow.json"})");
    const LogCapture warnings;
    Load();
    TellMediaSource();
    Serve(R"({"lives_settings": {"default_max_lives": 2}})");
    // Now 24 seconds have passed since Load began, more than the document needs. The 2 lives show
    // that its 4 did not win over the newer settings.
    Finish(210);
    EXPECT_EQ(Fetches(), 2);
    EXPECT_EQ(Lives(), 2);
}

TEST_F(RemoteConfigsTest, SettingsComeWithALateAttributionId) {
    // The settings wait for this id. After 19 seconds it is still missing, although a start gives
    // up waiting after 15. After 21 seconds it is there, and the settings must still be applied.
    simulation.PrepareNext("appsFlyer.getId", Json::Object{{"delay", 20}});
    Serve(R"({"lives_settings": {"default_max_lives": 5}})");
    const LogCapture warnings;
    Load(190);
    EXPECT_EQ(Lives(), 3);
    Finish(20);
    EXPECT_EQ(Lives(), 5);
}

TEST_F(RemoteConfigsTest, AServiceThatWasSilentIsAskedAgain) {
    for (const char* call : {"remoteConfig.setDefaults", "remoteConfig.fetch", "remoteConfig.activate"}) {
        Restart();
        Serve(R"({"lives_settings": {"default_max_lives": 5}})");
        // Only the next call stays without an answer, so the same call succeeds when the player
        // returns.
        simulation.PrepareNext(call, "never");
        const LogCapture warnings;
        // 31 seconds, during which the silent call must not bring any settings.
        Load(310);
        EXPECT_EQ(Lives(), 3) << call;
        TellLoaded();
        Return();
        EXPECT_EQ(Lives(), 5) << call;
        EXPECT_NE(manager->RewardedAdUnitId(), "") << "the server does not name it";
        // Clears both the stored settings and what the simulated service remembers. Otherwise the
        // next round would start with 5 lives and its first check would fail.
        preferences->DeleteAll();
        simulation.Remember("remote_config", nullptr);
    }
}

TEST_F(RemoteConfigsTest, ANewPlayerGetsTheStartAmounts) {
    const auto counts = [this] {
        auto& storage = scope->Resolve<IDatabase>().Get<GenericStorage>();
        return std::vector<int>{storage.Hints, storage.BonusLives, storage.AllNotesCount};
    };
    Serve(R"({"resource_settings": {"hint": {"start_amount": 4}, "bonus_live": {"start_amount": -3}},
              "show_numbers_count": false})");
    Load();
    // Hints take the 4 from the server. The start amount of -3 is refused, so bonus lives stay at
    // 1, and notes have no amount here and stay at 0.
    EXPECT_EQ(counts(), std::vector({4, 1, 0}));
    EXPECT_TRUE(income.text.contains(R"("source_name":"start_amount","currency":"hint")")) << income.text;
    auto& settings = scope->Resolve<IDatabase>().Get<SettingsStorage>();
    EXPECT_FALSE(settings.ShowNumbersCount);

    // The new run reads these two values. No hints is a valid count and must not be filled up to 4
    // again, while -2 lives cannot be and become 1.
    preferences->SetInt("hints_db", 0);
    preferences->SetInt("bonus_lives_db", -2);
    Restart();
    Load();
    EXPECT_EQ(counts(), std::vector({0, 1, 0})) << "spent ones stay spent, broken counts are repaired";
}

TEST_F(RemoteConfigsTest, AStartNeverWaitsForEver) {
    // Only the settings start, so the id that they wait for is never reported.
    constexpr auto watch = [](IRemoteConfigsManager& configs, core::LoadingResult& result) -> Task<> {
        result = co_await configs.Load();
    };
    core::LoadingResult result = core::LoadingResult::Pending;
    const LogCapture warnings;
    run->Start(watch(*manager, result));
    // The limit is 15 seconds. 14.8 have passed here and 15.3 after the next steps, so the result
    // must change in between.
    Step(148);
    EXPECT_EQ(result, core::LoadingResult::Pending);
    Step(5);
    // Giving up counts as a success, so that the game goes on with the settings it has.
    EXPECT_EQ(result, core::LoadingResult::Succeeded);
    EXPECT_TRUE(warnings.Has("FirebaseRemoteConfigsManager.LoadAsync took more than 15s. Aborting loading"));
    EXPECT_EQ(Fetches(), 0);

    // Without Firebase the stored settings are used.
    preferences->SetString("lives_settings", R"({"default_max_lives": 5})");
    for (const bool isSwitchedOff : {false, true}) {
        simulation.PrepareNext("firebase.checkDependencies", "UnavailableUpdating");
        Restart();
        // Set between Restart and Load, because Restart makes a new storage and Load starts
        // Firebase. In the first round Firebase fails its check, in the second it is switched off,
        // and both times the stored 5 lives are used.
        scope->Resolve<IDatabase>().Get<FirebaseStorage>().InitializeFirebase.SetValue(!isSwitchedOff);
        Load();
        EXPECT_EQ(Lives(), 5);
        EXPECT_EQ(Fetches(), 0);
    }
    EXPECT_TRUE(log.lines.contains("CheckAndFixDependenciesAsync UnavailableUpdating"));
}

// This checks the settings of all features, as the game is shipped.
TEST(RemoteConfigs, EveryDefaultIsAcceptedAndEveryKeyIsUsedOnce) {
    core::ProjectStage stage;
    std::set<std::string> keys;
    for (const ShellRemoteConfig* shell : stage.services.ResolveAll<ShellRemoteConfig>()) {
        // The insertion fails for a key that is already there, so two settings that share a key
        // are reported by name.
        EXPECT_TRUE(keys.insert(shell->NameKey).second) << shell->NameKey;
    }
    // Begins before SetDefaults, so that an error logged there is seen below.
    const LogCapture log;
    EXPECT_GT(stage.Get<ShellRemoteConfigs>().SetDefaults().size(), keys.size());
    EXPECT_FALSE(log.Has("Remote config error"));
}

TEST(NumberSettings, AreCheckedAsWrittenAndConvertedAfterwards) {
    core::ProjectStage stage;
    const LogCapture log;
    auto& analytics = stage.Get<analytics::AnalyticEvents>();
    ShellList all;
    // The limits apply to the number as written and the bias is added afterwards: 11 is refused,
    // while 10 is accepted and becomes 12, although that is above the maximum.
    IntShellRemoteConfig count("count", 5, {.min = 1, .max = 10, .bias = 2}, analytics, all);
    EXPECT_FALSE(count.TryParse("11", false));
    // Parsing alone does not change the value. UpdateState puts it into use, so it has to come
    // second.
    EXPECT_TRUE(count.TryParse("10", false) && count.UpdateState());
    EXPECT_EQ(count.Value(), 12);
    // A number below the range is raised to the minimum, here without the bias.
    EXPECT_EQ(count.CheckValid(-4), 1);

    // The number is multiplied by 0.01 after it is read, so 50 becomes 0.5 and 12.5 becomes 0.125.
    // Empty text is refused and not taken as zero.
    FloatShellRemoteConfig share("share", 50, 0.01F, analytics, all);
    EXPECT_FLOAT_EQ(share.Value(), 0.5F);
    EXPECT_FALSE(share.TryParse("", false));
    EXPECT_TRUE(share.TryParse("12.5", false) && share.UpdateState());
    EXPECT_FLOAT_EQ(share.Value(), 0.125F);
}

}  // namespace
}  // namespace data
