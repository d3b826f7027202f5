/*
 * Leads a component through its life: injection, creation, being switched on and off, and
 * destruction. Flags let creation and destruction run once, and every change of activity goes
 * through `FollowActivity`. Exceptions from hooks are logged, so that one component does not stop
 * the others.
 */
#include "engine/scene/Component.h"

#include "engine/base/Log.h"
#include "engine/scene/Changes.h"
#include "engine/scene/Classes.h"
#include "engine/scene/World.h"

namespace engine {

void Component::SetEnabled(bool isEnabled) {
    if (isEnabled == _isEnabled) return;
    _isEnabled = isEnabled;
    FollowActivity();
}

void Component::Inject(Container& container) {
    // The flag is set before injecting, so an injection that throws is not tried again.
    if (std::exchange(_wasInjected, true)) return;
    if (!_class) _class = &ClassOf(*this);
    _class->inject(*this, container);
}

void Component::Destroy() {
    if (_wasDestroyed) return;
    // Switching off first lets `WhenDisabled` run before `WhenDestroyed`. Deletion waits, since
    // the component's own code may still be running.
    _isEnabled = false;
    FollowActivity();
    CallDestroyed();
    EndLifetime();
    World::Current().DeleteLater(*this);
}

// This runs only for a class that does not override `Update`, and takes the component off the update list.
void Component::Update() {
    _hasUpdate = false;
}

void Component::LateUpdate() {
    _hasLateUpdate = false;
}

void Component::Call(Hook hook) {
    try {
        (this->*hook)();
    } catch (...) {
        LogException(std::current_exception(), "a component on '" + _node->Name() + "' failed");
    }
}

void Component::CallCreated() {
    if (_wasCreated || _wasDestroyed) return;
    _wasCreated = true;
    Call(&Component::WhenCreated);
}

void Component::CallDestroyed() {
    if (_wasDestroyed) return;
    _wasDestroyed = true;
    Call(&Component::WhenDestroyed);
}

void Component::FollowActivity() {
    // Before `CallCreated` has run, enabling has no effect here.
    const bool isActive = _isEnabled && _wasCreated && _node->_isActiveInHierarchy;
    if (isActive == _isActive) return;
    _isActive = isActive;
    ++changes.order;
    if (isActive) {
        World::Current().Enter(*this);
        Call(&Component::WhenEnabled);
    } else {
        World::Current().Leave(*this);
        Call(&Component::WhenDisabled);
    }
}

}  // namespace engine
