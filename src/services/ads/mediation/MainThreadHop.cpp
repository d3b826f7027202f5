/*
 * Runs callbacks directly on the main thread, or posts them to the frame loop.
 */
#include "services/ads/mediation/MainThreadHop.h"

#include "engine/async/FrameLoop.h"
#include "engine/base/Log.h"

namespace ads {

using namespace engine;

void MainThreadHop::OnMainThread(std::function<void()> action) const {
    if (!FrameLoop::IsMainThread()) {
        return FrameLoop::Current().Post([life = std::weak_ptr(_life), action = std::move(action)] {
            // Checked when the frame runs, not when posting, because the hop may have ended in
            // between.
            if (!life.expired()) action();
        });
    }
    try {
        action();
    } catch (...) {
        LogException(std::current_exception(), "[Ads] a callback has failed");
    }
}

}  // namespace ads
