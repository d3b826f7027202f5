/*
 * Passes pause, focus and quit from the application on to lists of listeners. The lists start with
 * the listeners bound in the container and change as services add and remove themselves. All three
 * signals go through `TellAll`, which copes with changes to a list while it is being called.
 */
#include "core/lifecycle/LifecycleController.h"

#include "engine/app/Application.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Tweens.h"

namespace core {

using namespace engine;

namespace {

// A listener that another one removes meanwhile is not called any more.
template <class Listener, class Call>
void TellAll(const std::vector<Listener*>& listeners, const Call& call) {
    // The loop runs over a copy, because a listener may change the list during its call and that
    // would invalidate the iterators. If A removes B and adds D while A, B and C are being told, B
    // is skipped, C is called and D hears only the next signal.
    for (Listener* listener : std::vector(listeners)) {
        // The pointer is only compared here, not followed, since a removed listener may already be
        // destroyed.
        if (std::ranges::find(listeners, listener) == listeners.end()) continue;
        try {
            call(*listener);
        } catch (...) {
            LogException(std::current_exception(), "a listener of the application failed");
        }
    }
}

}  // namespace

LifecycleController::LifecycleController(Application& application,
                                         const All<IAppPauseListener>& pauseListeners,
                                         const All<IAppFocusListener>& focusListeners,
                                         const All<IAppQuitListener>& quitListeners) {
    // `Add` skips null and duplicates, so a bound listener that later adds itself is still called
    // once per signal.
    for (IAppPauseListener* listener : pauseListeners) AddPauseListener(listener);
    for (IAppFocusListener* listener : focusListeners) AddFocusListener(listener);
    for (IAppQuitListener* listener : quitListeners) AddQuitListener(listener);
    // The lists are filled before this, so the first signal already reaches the bound listeners.
    application.Paused.Subscribe(this, &LifecycleController::OnPause);
    application.FocusChanged.Subscribe(this, &LifecycleController::OnFocus);
    application.Quitting.Subscribe(this, &LifecycleController::OnQuit);
}

void LifecycleController::OnPause(bool isPaused) {
    LogInfo("[App] Application pause " + ToText(isPaused));
    TellAll(_pauseListeners, [&](IAppPauseListener& listener) { listener.OnAppPause(isPaused); });
}

void LifecycleController::OnFocus(bool hasFocus) {
    LogInfo("[App] Application focus " + ToText(hasFocus));
    // Tweens stand still while the game does not have the focus.
    Tweens::Current().SetTimeScale(hasFocus ? 1 : 0);
    // The time scale is already set at this point, so a listener that changes it here has the last
    // word.
    TellAll(_focusListeners, [&](IAppFocusListener& listener) { listener.OnAppFocus(hasFocus); });
}

void LifecycleController::OnQuit() {
    LogInfo("[App] Application quit");
    TellAll(_quitListeners, [](IAppQuitListener& listener) { listener.OnAppQuit(); });
}

}  // namespace core
