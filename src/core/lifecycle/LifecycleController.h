#pragma once

#include <algorithm>
#include <vector>

#include "core/lifecycle/AppListeners.h"
#include "engine/container/Container.h"

namespace engine {
class Application;
}

namespace core {

// Lets short-lived services, such as the level in play or a running race, add and remove themselves as
// listeners.
class ILifecycleController {
public:
    virtual ~ILifecycleController() = default;
    virtual void AddPauseListener(IAppPauseListener* listener) = 0;
    virtual void RemovePauseListener(IAppPauseListener* listener) = 0;
    virtual void AddQuitListener(IAppQuitListener* listener) = 0;
    virtual void RemoveQuitListener(IAppQuitListener* listener) = 0;
    virtual void AddFocusListener(IAppFocusListener* listener) = 0;
    virtual void RemoveFocusListener(IAppFocusListener* listener) = 0;
};

// Tells every listener of pause, focus and quit, so that no service needs to watch the application itself. A
// listener that throws is logged and the others still hear of it.
class LifecycleController final : public ILifecycleController, public engine::Owner {
public:
    LifecycleController(engine::Application& application,
                        const engine::All<IAppPauseListener>& pauseListeners,
                        const engine::All<IAppFocusListener>& focusListeners,
                        const engine::All<IAppQuitListener>& quitListeners);

    void AddPauseListener(IAppPauseListener* listener) override { Add(_pauseListeners, listener); }
    void RemovePauseListener(IAppPauseListener* listener) override { std::erase(_pauseListeners, listener); }
    void AddQuitListener(IAppQuitListener* listener) override { Add(_quitListeners, listener); }
    void RemoveQuitListener(IAppQuitListener* listener) override { std::erase(_quitListeners, listener); }
    void AddFocusListener(IAppFocusListener* listener) override { Add(_focusListeners, listener); }
    void RemoveFocusListener(IAppFocusListener* listener) override { std::erase(_focusListeners, listener); }

    void OnPause(bool isPaused);
    void OnFocus(bool hasFocus);
    void OnQuit();

private:
    template <class Listener>
    static void Add(std::vector<Listener*>& listeners, Listener* listener) {
        if (listener && std::ranges::find(listeners, listener) == listeners.end())
            listeners.push_back(listener);
    }

    std::vector<IAppPauseListener*> _pauseListeners;
    std::vector<IAppFocusListener*> _focusListeners;
    std::vector<IAppQuitListener*> _quitListeners;
};

}  // namespace core
