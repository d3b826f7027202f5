#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/async/Waits.h"
#include "engine/data/preferences/Preferences.h"

namespace data {

// Brings all stored values safely to the disk when the game goes to the background, from where a phone may
// not let it return. It waits for the end of the frame, since others save their last state in this very
// moment.
class PreferencesSaver final : public core::IAppPauseListener, public engine::Owner {
public:
    explicit PreferencesSaver(engine::Preferences& preferences) : _preferences(preferences) {}

    void OnAppPause(bool isPaused) override {
        if (isPaused) Start(SaveAtEndOfFrame());
    }

private:
    engine::Task<> SaveAtEndOfFrame() {
        co_await engine::AtPoint(engine::FramePoint::EndOfFrame);
        _preferences.SaveToDisk();
    }

    engine::Preferences& _preferences;
};

}  // namespace data
