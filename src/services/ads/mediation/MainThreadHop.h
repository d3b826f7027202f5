#pragma once

#include <functional>
#include <memory>

namespace ads {

// Brings the callbacks of an ad service to the main thread. What still waits when this object ends never
// runs.
class MainThreadHop {
public:
    // Runs the action at once on the main thread; from any other, in the next frame and in the order of the
    // calls. An error in it is logged and never reaches the service.
    void OnMainThread(std::function<void()> action) const;

private:
    const std::shared_ptr<const bool> _life = std::make_shared<const bool>();
};

}  // namespace ads
