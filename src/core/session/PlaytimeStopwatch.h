#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/storage/ValueContainers.h"
#include "engine/async/Task.h"

namespace data {
class IDatabase;
}

namespace core {

// How long the player has played, in seconds.
class IPlaytimeStopwatch {
public:
    virtual ~IPlaytimeStopwatch() = default;
    virtual double CurrentSession() const = 0;
    virtual double Total() const = 0;  // since the install
};

// Counts while the player looks at the game, from the end of the start-up on.
class PlaytimeStopwatch final : public IPlaytimeStopwatch,
                                public IAppLoadedListener,
                                public IAppPauseListener,
                                public IAppFocusListener,
                                public engine::Owner {
public:
    explicit PlaytimeStopwatch(data::IDatabase& database);

    double CurrentSession() const override { return _currentSession; }
    double Total() const override { return _total + _notStored; }

    void OnAppLoaded() override { Start(Count()); }
    void OnAppPause(bool isPaused) override;
    void OnAppFocus(bool hasFocus) override { _hasFocus = hasFocus; }

private:
    engine::Task<> Count();
    void Store();

    data::IValueContainer<double>& _total;
    double _notStored = 0;  // seconds that `_total` lacks
    double _currentSession = 0;
    bool _hasFocus = true;
    bool _pauseStatus = false;
};

}  // namespace core
