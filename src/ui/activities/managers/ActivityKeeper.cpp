/*
 * Ends what belongs to a view: the activity on release or with the view, the services only with
 * the view.
 */
#include "ui/activities/managers/ActivityKeeper.h"

#include "engine/async/FrameLoop.h"

namespace ui {

using namespace engine;

void ActivityKeeper::KeepServices(std::unique_ptr<Container> services) {
    if (!services) return;
    _services = std::move(services);
    FrameLoop::Current().At(FrameStep::Ticks).Subscribe(this, [this] { _services->Tick(); });
}

void ActivityKeeper::ReleaseActivity() {
    if (!_activity) return;
    _activity->EndLifetime();
    FrameLoop::Current().DeleteAtEndOfFrame(std::shared_ptr<Owner>(std::move(_activity)));
}

void ActivityKeeper::WhenDestroyed() {
    // The activity goes first, since it may have been made from these services.
    ReleaseActivity();
    if (_services) _services->End();
}

}  // namespace ui
