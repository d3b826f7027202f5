/*
 * Wraps each action with a shared flag that is read when the action runs, not when it is posted.
 */
#include "core/lifecycle/MainThreadDispatcher.h"

#include "engine/async/FrameLoop.h"

namespace core {

void MainThreadDispatcher::Enqueue(std::function<void()> action) {
    if (!action) return;
    engine::FrameLoop::Current().Post([isOpen = _isOpen, action = std::move(action)] {
        if (*isOpen) action();
    });
}

}  // namespace core
