#pragma once

#include <atomic>
#include <functional>
#include <memory>

#include "engine/container/Container.h"

namespace core {

class IMainThreadDispatcher {
public:
    virtual ~IMainThreadDispatcher() = default;
    // Runs the action in the next update of the main thread, in the order of the calls. Any thread may call.
    virtual void Enqueue(std::function<void()> action) = 0;
};

// Passes work to the frame loop until its scope ends; what is still waiting then never runs.
class MainThreadDispatcher final : public IMainThreadDispatcher, public engine::IDisposable {
public:
    void Enqueue(std::function<void()> action) override;
    void Dispose() override { *_isOpen = false; }

private:
    std::shared_ptr<std::atomic<bool>> _isOpen = std::make_shared<std::atomic<bool>>(true);
};

}  // namespace core
