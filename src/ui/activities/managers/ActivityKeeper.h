#pragma once

#include <memory>

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

namespace ui {

struct ActivityConfig;

// Sits on the view of an activity and owns what was made beside it, so that all of it ends with the view.
class ActivityKeeper final : public engine::Component {
public:
    const ActivityConfig* config = nullptr;

    // Keeps the scope in which the view was made, if it has one of its own.
    void KeepServices(std::unique_ptr<engine::Container> services);
    // Keeps an activity that is not its own view.
    void KeepActivity(engine::Owned<engine::Owner> activity) { _activity = std::move(activity); }
    // Ends the kept activity. Its memory stays until the end of the frame, since it may be running.
    void ReleaseActivity();
    // Returns whether the view can be given to another activity.
    bool CanServeAgain() const { return !_services || !_activity; }

private:
    void WhenDestroyed() override;

    std::unique_ptr<engine::Container> _services;
    engine::Owned<engine::Owner> _activity;
};

}  // namespace ui
