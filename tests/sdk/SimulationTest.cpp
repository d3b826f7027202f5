/*
 * Checks the simulation behind the services: prepared answers, settings, callbacks on other
 * threads and the log of calls. Remote config, metrics and crash reports are then tried on top of
 * it. Answers come from a queue for each call and then from a default, and they arrive in a later
 * frame. Files in the run folder carry state from one instance to the next, so several tests build
 * a second instance or read the files themselves.
 */
#include <thread>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "sdk/ServiceTest.h"
#include "sdk/firebase/CrashReporter.h"
#include "sdk/firebase/SimulatedRemoteConfig.h"
#include "sdk/metrica/SimulatedAppMetrica.h"

namespace sdk {
namespace {

using namespace engine;

class SimulationTest : public ServiceTest {
protected:
    // Starts the call and returns its pending answer.
    Completion<Answer> Ask(const char* call) { return Share(asker, simulation.Ask(call)); }

    // Pending answers are shared on behalf of this owner, so it lives as long as the test.
    Owner asker;
};

TEST_F(SimulationTest, AnswersAsPreparedAndNeverInsideTheCall) {
    // The first call gets error 204 after two seconds, the second gets no answer, and the third
    // finds the queue empty and takes the default. The star serves calls without an entry of their
    // own, such as ads.show.
    simulation.Prepare(Json::Parse(
        R"({"ads.load": {"default": {"revenue": 0.5}, "next": [{"error": 204, "delay": 2}, "never"]},
            "*": {"default": {"error": 7}}})"));
    const auto first = Ask("ads.load");
    const auto second = Ask("ads.load");
    const auto third = Ask("ads.load");
    EXPECT_FALSE(third.IsDone());
    Step();
    ASSERT_TRUE(third.IsDone());
    EXPECT_EQ(third.Get().Get("revenue", 0.0), 0.5);
    EXPECT_FALSE(first.IsDone());
    // Thirty frames are three seconds, which is past the delay of two. The second call is still
    // open after them.
    Step(30);
    ASSERT_TRUE(first.IsDone());
    EXPECT_EQ(first.Get().Error(), 204);
    EXPECT_FALSE(second.IsDone());
    EXPECT_EQ(simulation.CallsOf("ads.load").size(), 3u);
    EXPECT_EQ(simulation.TakeAnswer("ads.show").Error(), 7);
    EXPECT_TRUE(ReadText(folder.Logs() + "/services.log")->contains("ads.load"));
    // A file that is named outright must exist, so a mistyped name is an error and not an empty
    // preparation.
    EXPECT_THROW(simulation.PrepareFile(folder.Root() + "/mistyped.json"), FileError);
}

TEST_F(SimulationTest, ReadsSettingsOfTheRunOverTheShippedOnes) {
    CreateFolder(folder.Root() + "/shipped");
    WriteFile(folder.Root() + "/shipped/remote.json", R"({"a": 1, "b": 2})");
    // The files are joined key by key: b is replaced by 3, while a keeps the shipped 1.
    WriteFile(folder.Services() + "/remote.json", R"({"b": 3})");
    // Broken JSON must not stop the start. It is logged with the name of the file, so the capture
    // has to begin before the simulation is built.
    WriteFile(folder.Services() + "/answers.json", "{cut");
    const LogCapture log;
    const Simulation other(folder, folder.Root() + "/shipped");
    EXPECT_EQ(other.Settings("remote").ToText(), R"({"a":1,"b":3})");
    EXPECT_TRUE(log.Has("answers.json"));
}

TEST_F(SimulationTest, CallsBackOnAnotherThreadAndSurvivesErrorsThere) {
    const LogCapture log;
    bool wasMain = true;
    // The flag is read right after the call without a lock, so CallBack has to return only when
    // its thread has finished.
    Simulation::CallBack(Answer(), Simulation::Thread::Worker, [&] {
        wasMain = FrameLoop::IsMainThread();
        throw std::runtime_error("broken callback");
    });
    EXPECT_FALSE(wasMain);
    EXPECT_TRUE(log.Has("broken callback"));
}

TEST_F(SimulationTest, RemoteConfigGivesFetchedTextsOnceActivated) {
    const auto write = [&](const char* json) { WriteFile(folder.Services() + "/remote.json", json); };
    // A fetch alone changes no value. It needs a frame to end before the activation, whose result
    // tells whether the active texts have changed.
    const auto activate = [&](SimulatedRemoteConfig& config) {
        config.FetchAsync(0);
        Step();
        const auto changed = config.ActivateAsync();
        Step();
        return changed.Get();
    };
    write(R"({"lives": {"max": 3}, "name": "x"})");
    SimulatedRemoteConfig config(simulation);
    config.SetDefaultsAsync({{"lives", "none"}, {"other", "default"}});
    Step();
    EXPECT_EQ(config.GetValue("lives"), "none");
    EXPECT_TRUE(activate(config));
    // An object is handed out as compact JSON text, while the plain text "x" comes without quotes.
    EXPECT_EQ(config.GetValue("lives"), R"({"max":3})");
    EXPECT_EQ(config.GetValue("other"), "default");
    EXPECT_EQ(config.GetValue("missing"), "");
    EXPECT_FALSE(activate(config)) << "nothing has changed";

    write(R"({"name": "y"})");
    // The new name is on disk but cannot be fetched, so the last activated "x" stays, also for a
    // new instance.
    simulation.SetOffline(true);
    EXPECT_FALSE(activate(config));
    EXPECT_EQ(config.GetLastFetchStatus(), LastFetchStatus::Failure);
    EXPECT_EQ(SimulatedRemoteConfig(simulation).GetValue("name"), "x") << "active texts survive a restart";
}

TEST_F(SimulationTest, AppMetricaKeepsEventsBackUntilItsSessionRuns) {
    SimulatedAppMetrica metrica(simulation);
    metrica.ReportEvent("start", R"({"a":{"b":1}})");
    EXPECT_TRUE(simulation.CallsOf("appMetrica.reportEvent").empty());
    metrica.ResumeSession();
    metrica.ReportUserProfile({"points", AppMetricaProfileUpdate::Counter{5}});
    // The event that was held back is sent before the profile, so the order of reporting is kept.
    ASSERT_EQ(simulation.Calls().size(), 3u);
    EXPECT_EQ(simulation.Calls()[1].arguments.ToText(), R"({"name":"start","parameters":{"a":{"b":1}}})");
    EXPECT_EQ(simulation.Calls()[2].arguments.ToText(), R"({"name":"points","value":{"delta":5.0}})");
    const auto id = [&] {
        const auto answer = metrica.RequestStartupParams({"appmetrica_device_id_hash"});
        Step();
        return answer.Get().DeviceIdHash;
    };
    EXPECT_EQ(id().size(), 32u);
    EXPECT_EQ(id(), id());
}

TEST_F(SimulationTest, ACrashLeavesAReport) {
    // The reporter is created inside the death test and so only in the child process that dies.
    // The report is a file, which the surviving test process can read.
    const auto crash = [&](const std::function<void()>& end) {
        CrashReporter reporter(simulation, folder);
        reporter.SetUserId("player 7");
        end();
    };
    const auto lastReport = [&] {
        // The last file of the list is taken as the newest, so later reports must sort behind
        // earlier ones.
        const auto files = ListFiles(folder.Logs() + "/crashes");
        return files.empty() ? "" : ReadText(folder.Logs() + "/crashes/" + files.back()).value_or("");
    };
    EXPECT_DEATH(crash([] { ForceCrash(ForcedCrash::Abort); }), "");
    EXPECT_TRUE(lastReport().starts_with("abort\nuser: player 7\n")) << lastReport();
    // The clocks are stopped, so time is moved on by hand to give the next report a later moment
    // than this one.
    AdvanceStoppedClocks(5);
    EXPECT_DEATH(crash([] { ForceCrash(ForcedCrash::AccessViolation); }), "");
    EXPECT_TRUE(lastReport().starts_with("access violation\n")) << lastReport();
    AdvanceStoppedClocks(5);
    // An exception that leaves a thread ends the process, and join never returns. The report
    // begins with the text of that exception.
    EXPECT_DEATH(crash([] { std::thread([] { throw std::runtime_error("nobody catches this"); }).join(); }),
                 "");
    EXPECT_TRUE(lastReport().starts_with("nobody catches this\n")) << lastReport();
}

}  // namespace
}  // namespace sdk
