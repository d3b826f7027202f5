#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace ui {

class IScreen;

struct ScreenOpenOptions {
    // Opens the screen at once, without a transition.
    bool Immediate = false;
    // Options that are not set come from the screen's class.
    std::optional<ScreenLaunchMode> LaunchMode = {};
    std::optional<UILayer> Layer = {};

    static const ScreenOpenOptions PopTo;
};
inline const ScreenOpenOptions ScreenOpenOptions::PopTo{.LaunchMode = ScreenLaunchMode::PopTo};

// The stack of screens, of which the player sees the last one.
//
//     _screens.Open<StatisticsScreenView>();
//     _screens.Open<GameScreenView>(std::move(data));    // any `ScreenData`
//     co_await _screens.OpenAsync<ProfileScreenView>();  // until its movement has ended
//
// Nothing queues: the stack changes at once, also in the middle of an earlier transition.
class IScreensManager {
public:
    virtual ~IScreensManager() = default;

    virtual IScreen* CurrentScreen() const = 0;
    // Returns the screen that the last transition hid. The type is empty if there was none.
    virtual ActivityType PreviousScreenType() const = 0;
    // The screen that opens when the player goes back from the last one in the stack.
    virtual ActivityType DefaultScreenType() const = 0;
    virtual void SetDefaultScreenType(ActivityType type) = 0;

    template <class T>
    bool IsInStack() const {
        return IsInStack(ActivityType::Of<T>());
    }
    virtual bool IsInStack(ActivityType type) const = 0;

    template <class T>
    void Open(std::shared_ptr<ScreenData> data = {}, const ScreenOpenOptions& options = {}) {
        Open(ActivityType::Of<T>(), std::move(data), options);
    }
    template <class T, std::derived_from<ScreenData> Data>
    void Open(Data data, const ScreenOpenOptions& options = {}) {
        Open<T>(std::make_shared<Data>(std::move(data)), options);
    }
    template <class T>
    engine::Task<> OpenAsync(std::shared_ptr<ScreenData> data = {}, const ScreenOpenOptions& options = {}) {
        return OpenAsync(ActivityType::Of<T>(), std::move(data), options);
    }
    template <class T, std::derived_from<ScreenData> Data>
    engine::Task<> OpenAsync(Data data, const ScreenOpenOptions& options = {}) {
        return OpenAsync<T>(std::make_shared<Data>(std::move(data)), options);
    }
    virtual void Open(ActivityType type, std::shared_ptr<ScreenData> data,
                      const ScreenOpenOptions& options) = 0;
    // The task ends with the transition, which goes on even if nobody waits for it any more.
    virtual engine::Task<> OpenAsync(ActivityType type, std::shared_ptr<ScreenData> data,
                                     ScreenOpenOptions options) = 0;

    // Passes the back key to the current screen. Returns false if no screen is open.
    virtual bool Back() = 0;
};

}  // namespace ui
