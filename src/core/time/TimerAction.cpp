/*
 * Runs an action after a delay by means of a separate run object for each start. The run and its
 * task share ownership, so the timer can let go of a run while its action is still at work.
 */
#include "core/time/TimerAction.h"

#include <stdexcept>
#include <utility>

#include "engine/async/Waits.h"

namespace core {

using namespace engine;

struct TimerAction::Run : Owner {
    bool isOver = false;

    // The task holds no reference to the timer, which may be gone after the action.
    static Task<> Go(std::shared_ptr<Run> run, std::function<void()> action, double delay, bool isLoop) {
        while (!run->isOver) {
            co_await Delay(delay);
            action();
            // Set only after the action, so a single run still counts as running during it.
            run->isOver = !isLoop;
        }
    }
};

TimerAction::TimerAction(std::function<void()> executeAction, float delay, bool isLoop)
    : _executeAction(std::move(executeAction)),
      _delay(static_cast<int>(delay * 1000) / 1000.0),
      _isLoop(isLoop) {
    if (!_executeAction) throw std::invalid_argument("executeAction");
}

void TimerAction::Start() {
    // Without this the earlier run would go on beside the new one.
    Stop();
    _run = std::make_shared<Run>();
    _run->Start(Run::Go(_run, _executeAction, _delay, _isLoop));
}

void TimerAction::Stop() {
    if (const auto run = std::exchange(_run, nullptr)) run->EndLifetime();
}

bool TimerAction::IsRunning() const {
    return _run && !_run->isOver;
}

}  // namespace core
