/*
 * Runs the analytics pipeline against a simulated collector, in a temporary folder and on stopped
 * clocks. A test calls Init, sends numbered events with Move and lets time pass with Step or Wait;
 * what has reached the collector is read back through Arrived and ArrivedMoves. Kill replaces the
 * pipeline while the folder, the preferences and the simulation live on, so that the next run
 * finds what the last one left. The constructor makes a pipeline but does not initialise it.
 */
#pragma once

#include <optional>

#include "TempFolder.h"
#include "core/lifecycle/MainThreadDispatcher.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/data/Files.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/collector/EventCollector.h"
#include "sdk/device/Device.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/pipeline/BiAnalytics.h"

namespace bi {

// The pipeline with its collector and without the game, over any number of runs. Its clocks are turned by
// hand.
struct PipelineStage : sdk::IDevice {
    // Kill comes last, since it builds the pipeline from the settings made here and the clocks
    // must stand by then.
    PipelineStage() {
        engine::StopClocks(engine::DateTime(2025, 3, 12, 9).Ticks());
        settings.AppId = "sudoku";
        settings.DefaultConfig = R"({"EventList": ["move"]})";
        AnswerCountry(R"({"country": "DE"})");
        Kill();
    }
    ~PipelineStage() override {
        // The pipeline must go before the other members: it holds references to them, and its
        // exception function counts in faults, which is declared later and would be destroyed
        // first.
        pipeline.reset();
        engine::ReleaseClocks();
    }
    // Follows the HTTP client, so that taking the client offline also changes what the pipeline is
    // told about the network.
    bool IsNetworkReachable() const override { return !http.IsOffline(); }
    bool HasPermission(std::string_view) const override { return true; }

    // Ends the run without telling the pipeline, and makes the pipeline of the next run.
    void Kill() {
        // Without this line the new pipeline would be made while the old one still lives, and both
        // would work on the same folder.
        pipeline.reset();
        pipeline =
            engine::MakeOwned<BiAnalytics>(settings, preferences, folder, http, *this, device, mainThread);
        pipeline->SetExceptionFunc([this](LogTag, const std::exception& error) {
            if (!dynamic_cast<const engine::HttpError*>(&error)) ++faults;
        });
    }
    void Init() { pipeline->Init({}, "install-1"); }
    void Restart() {
        Kill();
        Init();
    }
    void Step(double seconds = 0.1) {
        engine::AdvanceStoppedClocks(seconds);
        loop.RunFrame(seconds);
        // What the frame has handed to the workers is finished before the test looks at it,
        // whatever the speed of the threads.
        loop.Workers().WaitUntilDone();
    }
    void Wait(double seconds) {
        // Rounds up to whole tenths: 0.25 seconds make 3 steps.
        for (int tenth = 0; tenth < seconds * 10; ++tenth) Step();
    }
    void AnswerCountry(const std::string& body) {
        http.Answers().Add("https://geo.example/", {.response = engine::BookAnswer::ResponseOf(200, body)});
    }

    // Sends the next of a row of numbered events.
    void Move(std::size_t padding = 0) {
        // The numbers start at 0 and go on over restarts, so gaps, repeats and wrong order show in
        // ArrivedMoves. The padding makes an event as large as a test needs.
        pipeline->SendEvent("move", engine::Json::Object{{"n", moves++}, {"pad", std::string(padding, 'x')}});
    }
    std::vector<engine::Json> Arrived() const { return simulation.CallsOf("collector.event"); }
    std::vector<int> ArrivedMoves() const {
        std::vector<int> numbers;
        for (const engine::Json& document : Arrived()) {
            numbers.push_back(document["event_data"]["event_data"]["n"].As<int>());
        }
        return numbers;
    }
    std::string QueueFolder() const { return folder.Data() + "/BI/Events"; }
    std::int64_t QueueLength() const {
        std::int64_t length = 0;
        for (const std::string& name : engine::ListFiles(QueueFolder())) {
            length += engine::FileLength(QueueFolder() + "/" + name);
        }
        return length;
    }

    TempFolder root;
    engine::FrameLoop loop;
    engine::RunFolder folder{root.Path()};
    engine::Preferences preferences{folder.Preferences()};
    sdk::Simulation simulation{folder, "no shipped settings"};
    engine::HttpClient http;
    sdk::EventCollector collector{simulation, http};
    sdk::DeviceFacts device;
    core::MainThreadDispatcher mainThread;
    BiSettings settings;
    engine::Owned<BiAnalytics> pipeline;
    // Atomic, so that it can be counted on whichever thread the pipeline reports from.
    std::atomic<int> faults = 0;  // faults other than those of the network
    int moves = 0;
};

}  // namespace bi
