/*
 * Gives each service test a stopped clock, a frame loop, a run folder of its own and a simulation
 * that works on it. Time passes only in Step, so delays are exact and take no real waiting.
 */
#pragma once

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/data/RunFolder.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Presses the button that the test chose.
class PressedButton final : public IServicePanels {
public:
    // The answer is set before the call returns, so no frame is needed for the panel itself.
    engine::Completion<int> Choose(std::string title, std::vector<std::string>) override {
        titles.push_back(std::move(title));
        const engine::Completion<int> choice;
        choice.TrySet(button);
        return choice;
    }
    int button = 0;
    std::vector<std::string> titles;
};

// Frames, clocks and a fresh run folder.
class ServiceTest : public testing::Test {
protected:
    ServiceTest() { engine::StopClocks(engine::DateTime(2024, 3, 5, 12, 0, 0).Ticks()); }
    ~ServiceTest() override {
        engine::ReleaseClocks();
        std::filesystem::remove_all(folder.Root());
    }

    void Step(int frames = 1, double seconds = 0.1) {
        for (int i = 0; i < frames; ++i) {
            // The clocks move first, so the frame already sees the new time.
            engine::AdvanceStoppedClocks(seconds);
            loop.RunFrame(seconds);
        }
    }

    engine::FrameLoop loop;
    // The process id keeps tests that run at the same time out of each other's folders.
    engine::RunFolder folder{"/tmp/sudoku-services-" + std::to_string(getpid())};
    Simulation simulation{folder, "no shipped settings"};
    PressedButton panels;
};

}  // namespace sdk
