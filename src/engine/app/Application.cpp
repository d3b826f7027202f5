#include "engine/app/Application.h"

#include <SDL.h>
#include <chrono>
#include <stdexcept>
#include <thread>

#include "engine/app/SingleInstance.h"
#include "engine/app/WindowEvents.h"
#include "engine/base/Clock.h"
#include "engine/render/Window.h"

namespace engine {

namespace {

void Sleep(double seconds) {
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

}  // namespace

Application::Application(StartOptions options, RunFolder folder, SingleInstance& instance)
    : _options(std::move(options)),
      _folder(std::move(folder)),
      _instance(instance),
      _input(_frames),
      _tweens(_frames) {
    _frames.At(FrameStep::Input).Subscribe(this, &Application::DeliverNotices);
    _screen.Resize({static_cast<float>(_options.width), static_cast<float>(_options.height)});
    if (_options.isHidden) return;
    // One finger would come twice, as itself and as a mouse.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    _window = std::make_unique<Window>(
        WindowOptions{.title = "Sudoku", .width = _options.width, .height = _options.height}, _screen);
    _events = std::make_unique<WindowEvents>(*this);
}

Application::~Application() = default;

void Application::Run() {
    double last = RealTime();
    while (!_hasQuit) {
        if (_events) _events->Read();
        ReadLinks();
        if (IsAsleep()) {
            Sleep(0.1);
            last = RealTime();
            continue;
        }
        const double now = RealTime();
        RunFrame(now - last);
        last = now;
        // Frames without news wait for no display.
        Sleep(now + _frameLength - RealTime());
    }
}

void Application::RunFrame(double seconds) {
    if (_window) _window->Update();
    _frames.RunFrame(seconds);
}

void Application::ReadLinks() {
    for (std::string& link : _instance.Receive()) {
        // Whoever starts the game wants to see it.
        if (_window) _window->Raise();
        SetVisible(true);
        if (!link.empty()) OpenLink(std::move(link));
    }
}

void Application::DeliverNotices() {
    const bool isHere = _isVisible && !_isQuitting;
    if (!_isFocused || !isHere) TellFocus(false);
    TellPause(!isHere);
    if (_isFocused && isHere) TellFocus(true);
    if (_isQuitting) {
        Quitting.RaiseAll();
        _exit.Cancel();
        _hasQuit = true;
    }
    for (const std::string& link : std::exchange(_links, {})) LinkOpened.RaiseAll(link);
}

void Application::TellFocus(bool isFocused) {
    if (std::exchange(_told.isFocused, isFocused) != isFocused) FocusChanged.RaiseAll(isFocused);
}

void Application::TellPause(bool isPaused) {
    if (std::exchange(_told.isPaused, isPaused) != isPaused) Paused.RaiseAll(isPaused);
}

void Application::SetFrameRate(int framesPerSecond) {
    if (framesPerSecond <= 0) throw std::invalid_argument("a frame rate must be above 0");
    _frameLength = 1.0 / framesPerSecond;
}

void Application::SetScreenSleep(bool isAllowed) {
    if (!_window) return;
    if (isAllowed) {
        SDL_EnableScreenSaver();
    } else {
        SDL_DisableScreenSaver();
    }
}

}  // namespace engine
