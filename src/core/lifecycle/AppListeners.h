#pragma once

namespace core {

// The listener is called with true when the game goes to the background and with false when it comes back.
class IAppPauseListener {
public:
    virtual ~IAppPauseListener() = default;
    virtual void OnAppPause(bool isPaused) = 0;
};

class IAppFocusListener {
public:
    virtual ~IAppFocusListener() = default;
    virtual void OnAppFocus(bool hasFocus) = 0;
};

class IAppQuitListener {
public:
    virtual ~IAppQuitListener() = default;
    virtual void OnAppQuit() = 0;
};

// The listener is called once per run, when the start-up work has ended and before the first screen opens.
class IAppLoadedListener {
public:
    virtual ~IAppLoadedListener() = default;
    virtual void OnAppLoaded() = 0;
};

}  // namespace core
