/*
 * Gathers frame time in memory and moves it to the stored total about once a second and on a
 * pause.
 */
#include "core/session/PlaytimeStopwatch.h"

#include <utility>

#include "data/storage/GenericStorage.h"
#include "engine/async/Waits.h"

namespace core {

using namespace engine;

PlaytimeStopwatch::PlaytimeStopwatch(data::IDatabase& database)
    : _total(database.Get<data::GenericStorage>().TimeSpent) {}

Task<> PlaytimeStopwatch::Count() {
    const FrameLoop& frames = FrameLoop::Current();
    while (true) {
        // Waiting comes first, so the loop also yields when the rest is skipped.
        co_await NextFrame();
        if (!_hasFocus || _pauseStatus) continue;
        _currentSession += frames.Delta();
        _notStored += frames.Delta();
        if (_notStored >= 1) Store();
    }
}

void PlaytimeStopwatch::OnAppPause(bool isPaused) {
    _pauseStatus = isPaused;
    if (isPaused) Store();
}

void PlaytimeStopwatch::Store() {
    // Empties the remainder as it is added, so Total stays the same.
    _total.SetValue(_total + std::exchange(_notStored, 0));
}

}  // namespace core
