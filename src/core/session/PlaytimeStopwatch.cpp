#include "core/session/PlaytimeStopwatch.h"

#include "data/storage/GenericStorage.h"
#include "engine/async/Waits.h"

namespace core {

using namespace engine;

PlaytimeStopwatch::PlaytimeStopwatch(data::IDatabase& database)
    : _total(database.Get<data::GenericStorage>().TimeSpent) {}

Task<> PlaytimeStopwatch::Count() {
    const FrameLoop& frames = FrameLoop::Current();
    while (true) {
        co_await NextFrame();
        if (!_hasFocus || _pauseStatus) continue;
        _currentSession += frames.Delta();
        _total.SetValue(_total + frames.Delta());
    }
}

}  // namespace core
