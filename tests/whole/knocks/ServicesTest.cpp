/*
 * Lets outside services fail, hang or answer nonsense, and checks that the player still arrives
 * with his progress and his settings. Answer sets what the service calls return, Serve sets what
 * the web addresses return, and both have to be called before the robot that is to meet them is
 * built. The main test first makes one good start, which leaves five lives in the folder, and then
 * starts on that folder again with one fault after another. The last test has the setting arrive
 * late.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "app/Game.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/LivesSettings.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "robot/Survivor.h"

namespace robot {
namespace {

using namespace engine;
using testing::HasSubstr;

// All calls to outside services that a start makes.
const std::vector<std::string> Calls = {"online.initialize",          "consent.update",
                                        "consent.showFormIfRequired", "firebase.checkDependencies",
                                        "appsFlyer.conversion",       "remoteConfig.setDefaults",
                                        "remoteConfig.fetch",         "remoteConfig.activate"};

// The server has a setting that gives five lives instead of three, in a document of its own.
class BadServices : public testing::Test {
protected:
    BadServices() {
        // Serve writes its file into this folder, so it has to exist before.
        CreateFolder(folder / "services");
        options.remote = R"({
            "lives_settings": "https://content.example/lives.json",
            "levels_settings": {"easy_url": "https://content.example/7", "easy_levels_count": 9}})";
    }
    void Answer(const std::vector<std::string>& calls, const std::string& answer) {
        Json answers = Json::Object();
        // All the given calls get the same answer. The answers are built anew each time, so those
        // of an earlier call of this method are gone.
        for (const std::string& call : calls) answers[call] = Json::Object{{"default", Json::Parse(answer)}};
        options.answers = answers.ToText();
    }
    // Serves this answer at all addresses that the game knows.
    void Serve(const std::string& answer) {
        Json book = Json::Object();
        // Only the addresses are taken from the shipped file, and its usual answers are replaced.
        for (const auto& [address, usual] : Json::Parse(*ReadText("assets/services/http.json")).Members())
            book[address] = Json::Parse(answer);
        WriteFile(folder / "services/http.json", book.ToText());
    }
    static std::string Document(int delay) {
        // The body is itself JSON inside a string, hence the escaped quotes, and the doubled
        // braces are how fmt writes a single one. A delay of 0 gives {"body":
        // "{\"default_max_lives\": 5}", "delay": 0}.
        return fmt::format(R"({{"body": "{{\"default_max_lives\": 5}}", "delay": {}}})", delay);
    }
    static std::string MaxLives(app::Game& game) {
        auto& settings = game.Services().Resolve<data::IConfigProvider<data::LivesSettings>>().Get();
        return std::to_string(settings[model::ComplexityType::Easy]);
    }

    TempFolder folder;
    SessionOptions options{.folder = folder.Path(), .isNew = true};
};

TEST_F(BadServices, KeepNobodyFromWhatHeHad) {
    Serve(Document(0));
    std::string progress;
    {
        Robot robot(options);
        // The server answers with the same document for the levels, too.
        robot.AllowComplaint("this is no puzzle");
        Survivor(robot).Arrive();
        Survivor(robot).ComeToBoard();
        progress = Survivor(robot).Progress();
    }
    // The lambda reads options by reference, so each call starts with the answers and remote
    // settings that were set last. Five lives instead of the usual three show that the setting of
    // the good start is still in use.
    const auto check = [&](const char* logged) {
        SCOPED_TRACE(options.answers + *ReadText(folder / "services/http.json"));
        Robot robot(options);
        robot.AllowAllComplaints();
        Survivor survivor(robot);
        survivor.Arrive();
        EXPECT_EQ(survivor.Progress(), progress);
        EXPECT_EQ(robot.Ask(MaxLives), "5");
        EXPECT_THAT(survivor.Log(), HasSubstr(logged));
    };
    const struct {
        std::vector<std::string> calls;
        const char* answer;
        const char* logged;
    } services[] = {
        {Calls, R"("never")", "EngineServicesManager.LoadAsync was canceled"},
        {{"consent.showFormIfRequired"}, R"("never")", "The consent service did not answer in time"},
        {{"firebase.checkDependencies"}, R"("never")", "FirebaseManager.LoadAsync was canceled"},
        {{"remoteConfig.setDefaults"}, R"("never")", "took more than 15s"},
        {{"remoteConfig.activate"}, R"("never")", "took more than 15s"},
        {Calls, R"({"delay": 8})", "took more than 15s"},
        {Calls, R"({"error": 7, "message": "out of order"})", "out of order"},
        {Calls, R"([1, "no such answer"])", "An error occured"},
    };
    for (const auto& [calls, answer, logged] : services) {
        Answer(calls, answer);
        check(logged);
    }

    // With no calls named, the answers become an empty object, so the faults of the loop above are
    // gone and only the servers are at fault from here on.
    Answer({}, "0");
    // The address is a new one, so the document has to be downloaded again and the download can
    // fail. The other two values are broken in themselves: one is no JSON, and 1e99 fits no
    // integer.
    options.remote = R"({"lives_settings": "https://content.example/new.json",
                                                   "resource_settings": "<html>", "levels_cache_count": 1e99})";
    const std::pair<const char*, const char*> servers[] = {
        {R"({"delay": 1e9})", "took more than 15s"},
        {R"({"status": 500})", "new.json was not downloaded: HTTP status 500"},
        {R"({"body": "<html>Please log in</html>"})", "Remote config error \"lives_settings\""},
    };
    for (const auto& [answer, logged] : servers) {
        Serve(answer);
        check(logged);
    }
}

TEST_F(BadServices, ASettingThatComesAfterTheStartStillCounts) {
    // 25 seconds are more than the 15 that the start waits, so the player arrives with the usual
    // three lives. The 100 steps of 0.1 add 10 seconds, after which the document is there and
    // counts without a restart.
    Serve(Document(25));
    Robot robot(options);
    robot.ExpectComplaint("took more than 15s");
    robot.AllowComplaint("[Internet] timed out");
    Survivor(robot).Arrive();
    EXPECT_EQ(robot.Ask(MaxLives), "3");
    robot.Do("step 100 0.1");
    EXPECT_EQ(robot.Ask(MaxLives), "5");
}

}  // namespace
}  // namespace robot
