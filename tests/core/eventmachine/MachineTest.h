#pragma once

#include <filesystem>
#include <gtest/gtest.h>

#include "core/eventmachine/SampleEvents.h"
#include "engine/base/Log.h"

namespace core {

class MachineTest : public testing::Test {
protected:
    // Simulates a kill: the test goes on with what is on the disk at this moment. The features must be added
    // again.
    void Kill() {
        auto next = std::make_unique<TempFolder>();
        // The spare copy stays behind, since a worker may be replacing it right now.
        for (const char* name : {"prefs.db", "prefs.db-wal"}) {
            if (std::filesystem::exists(*folder / name)) std::filesystem::copy(*folder / name, *next / name);
        }
        const engine::DateTime now = game->clock.Time;
        game.reset();
        folder = std::move(next);
        game.emplace(*folder / "prefs.db");
        game->clock.Time = now;
    }
    int Errors() const { return log.Count(engine::LogKind::Exception) + log.Count(engine::LogKind::Error); }

    engine::LogCapture log;
    std::unique_ptr<TempFolder> folder = std::make_unique<TempFolder>();
    std::optional<MachineRun> game{std::in_place, *folder / "prefs.db"};
};

[[noreturn]] inline void Fail() {
    throw std::runtime_error("a feature failed");
}

}  // namespace core
