/*
 * Runs the whole game hidden, in a temporary folder, with clocks that move only when a frame is
 * run. The constructor stops the clocks, builds the application, stores two answers through the
 * same preferences file and only then builds the game on top of it. Frame moves the clocks and the
 * application by the same step, and both Rest and RunToFirstScreen are loops over it.
 */
#pragma once

#include <optional>
#include <stdexcept>

#include "TempFolder.h"
#include "app/Game.h"
#include "data/settings/SkillCheckStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/data/preferences/Preferences.h"
#include "services/consent/ConsentSettings.h"
#include "ui/activities/IScreensManager.h"

// The game of a player who is asked nothing before its first screen. Its clocks are turned by hand.
struct HiddenGame {
    static constexpr double FrameLength = 1.0 / 60;

    HiddenGame() {
        engine::StopClocks(engine::DateTime(2025, 3, 12, 9).Ticks());
        application.emplace(engine::StartOptions{.isHidden = true}, engine::RunFolder(folder.Path()),
                            instance);
        {
            // These values are written before the game exists, so it finds them at its start. The
            // block ends the local preferences before the game is built.
            engine::Preferences preferences(application->Folder().Preferences());
            consent::ConsentSettings(preferences).SetTermsUseConfirm(true);
            data::PreferencesStorage storage(preferences);
            data::SkillCheckStorage(storage).State.SetValue(data::SkillCheckState::Skipped);
        }
        game.emplace(*application);
    }
    ~HiddenGame() {
        // The game was built on the application, so it goes first. Both are reset by hand because
        // the clocks may run again only after them.
        game.reset();
        application.reset();
        engine::ReleaseClocks();
    }

    template <class T>
    T& Get() {
        return game->Services().Resolve<T>();
    }
    void Frame() {
        engine::AdvanceStoppedClocks(FrameLength);
        application->RunFrame(FrameLength);
    }
    void Rest() {
        for (int i = 0; i < 60; ++i) Frame();
    }
    // Returns the seconds that the player waits.
    double RunToFirstScreen() {
        const auto& screens = Get<ui::IScreensManager>();
        double seconds = 0;
        for (; !screens.CurrentScreen(); seconds += FrameLength) {
            if (seconds > 15) throw std::runtime_error("the game opens no screen");
            Frame();
            // The clocks stand still meanwhile, so slow background work adds no frames to the
            // result.
            application->Frames().Workers().WaitUntilDone();
        }
        return seconds;
    }

    // The order matters: the instance is built from the path of the folder.
    TempFolder folder;
    engine::SingleInstance instance{folder.Path()};
    std::optional<engine::Application> application;
    std::optional<app::Game> game;
};
