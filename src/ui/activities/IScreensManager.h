#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "ui/activities/ActivityData.h"

namespace ui {

class IScreen;

enum class ScreenLaunchMode { PushReference = 0, PopTo = 1, SingleTop = 2, PushNew = 4 };

// What is left out is as the screen itself wants it.
struct ScreenOpenOptions {
    bool immediate = false;  // without an animation
    std::optional<ScreenLaunchMode> launchMode = {};
    std::optional<UILayer> layer = {};

    static ScreenOpenOptions PopTo() { return {.launchMode = ScreenLaunchMode::PopTo}; }
};

// The stack of screens, of which the player sees the top one. It changes at once, whatever animations still
// run: `screens.Open<MainScreenView>()`.
class IScreensManager {
public:
    virtual ~IScreensManager() = default;
    // The top one, or none.
    virtual IScreen* CurrentScreen() const = 0;
    virtual ActivityClass PreviousScreenType() const = 0;
    // Opens when the player goes back from the last screen.
    virtual ActivityClass DefaultScreenType() const = 0;
    virtual void SetDefaultScreenType(ActivityClass screen) = 0;

    virtual bool IsInStack(ActivityClass screen) const = 0;
    virtual void Open(ActivityClass screen, std::shared_ptr<ScreenData> data, ScreenOpenOptions options) = 0;
    // Ends with the transition.
    virtual engine::Task<> OpenAsync(ActivityClass screen, std::shared_ptr<ScreenData> data,
                                     ScreenOpenOptions options) = 0;
    // False only when no screen is open.
    virtual bool Back() = 0;

    template <class T>
    bool IsInStack() const {
        return IsInStack(ActivityClass::Of<T>());
    }
    template <class T>
    void Open(std::shared_ptr<ScreenData> data = nullptr, ScreenOpenOptions options = {}) {
        Open(ActivityClass::Of<T>(), std::move(data), options);
    }
    template <class T>
    engine::Task<> OpenAsync(std::shared_ptr<ScreenData> data = nullptr, ScreenOpenOptions options = {}) {
        return OpenAsync(ActivityClass::Of<T>(), std::move(data), options);
    }
};

}  // namespace ui
