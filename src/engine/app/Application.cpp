/*
 * Starts the engine, runs the loop and turns what happens outside into events for the game.
 * Setters such as `SetVisible` and `Quit` only store flags; `DeliverNotices`, subscribed to the
 * input step, compares them with `_told` and raises what has changed. `Run` gathers window events
 * and links, runs a frame and then waits until the next one is due, or longer once `_rest` has
 * begun. A hidden game starts without window, window events and loudspeaker, and draws only in
 * `TakePicture`.
 */
#include "engine/app/Application.h"

#include <SDL.h>
#include <chrono>
#include <malloc.h>
#include <stdexcept>
#include <thread>

#include "engine/app/SingleInstance.h"
#include "engine/app/SmoothFrames.h"
#include "engine/app/WindowEvents.h"
#include "engine/audio/AudioDevice.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"
#include "engine/render/Window.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Layout.h"

namespace engine {

namespace {

// This colour is seen only until the first view covers it.
constexpr Color Background{0.965f, 0.945f, 0.914f};

constexpr double FrameLengthAtRest = 0.05;  // a clock may tick that late, and a touch ends the wait

// The log of the last run stays beside the new one.
void OpenLog(const std::string& folder) {
    try {
        if (FileExists(folder + "/game.log")) ReplaceFile(folder + "/game.log", folder + "/last.log");
    } catch (const FileError& error) {
        // A failure costs only the old log, so the start goes on.
        LogException(error, "the log of the last run stays");
    }
    SetLogFile(folder + "/game.log");
}

void Sleep(double seconds) {
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

}  // namespace

Application::Application(StartOptions options, RunFolder folder, SingleInstance& instance)
    : _options(std::move(options)),
      _folder(std::move(folder)),
      _instance(instance),
      _input(_frames),
      _tweens(_frames),
      _ui(_screen, _input),
      _mixer(!_options.isHidden) {
    // The workers seldom allocate. With a heap of its own, each would keep the megabytes of its largest job.
    mallopt(M_ARENA_MAX, 1);
    OpenLog(_folder.Logs());
    DeleteUnfinishedFiles(_folder.Root());
    _frames.At(FrameStep::Input).Subscribe(this, &Application::DeliverNotices);
    _screen.Resize({static_cast<float>(_options.width), static_cast<float>(_options.height)});
    if (_options.isHidden) return;
    OpenWindow();
    PrepareSmoothFrames(_frames);
    _events = std::make_unique<WindowEvents>(*this, *_window);
    _loudspeaker = std::make_unique<AudioDevice>(_mixer);
    _frames.At(FrameStep::Draw).Subscribe(this, [this] {
        // `Draw` is called only when the draw order is stale, and only a finished picture is
        // presented. `EndFrame` is told in either case, since a frame without a picture sets its
        // count back to 0.
        const bool isDrawn = _ui.GetDrawOrder().IsStale() && Draw();
        if (isDrawn) _window->Present();
        _rest.EndFrame(RealTime(), isDrawn);
    });
}

Application::~Application() {
    SetLogFile({});
}

void Application::Run() {
    double last = RealTime();
    // The start counts as a touch, so the loop does not rest during the first second.
    _rest.Disturb(last);
    while (!_hasQuit) {
        const bool isTouched = _events && _events->Read();
        if (isTouched) _rest.Disturb(RealTime());
        if (_loudspeaker) _loudspeaker->Update(RealTime(), isTouched);
        ReadLinks();
        // This comes after `ReadLinks`, which may make the game visible again; a second start can
        // therefore wake a sleeping game.
        if (IsAsleep()) {
            Sleep(0.1);
            // Moving `last` along keeps the time asleep out of the next frame. After an hour away,
            // that frame does not get 3600 seconds at once.
            last = RealTime();
            continue;
        }
        const double now = RealTime();
        RunFrame(now - last);
        last = now;
        if (!_tweens.Running().empty()) _rest.Disturb(now);
        // A frame that draws nothing does not wait for the display, so the loop has to.
        if (_events && _rest.HasBegun(now)) {
            _events->WaitFor(FrameLengthAtRest);
        } else {
            // The time already spent is taken off: at 60 frames per second, a frame of 10 ms is
            // followed by a sleep of about 6.7 ms, and one of 20 ms by none, since `Sleep` ignores
            // negative times.
            Sleep(now + _frameLength - RealTime());
        }
    }
}

void Application::OpenWindow() {
    _window = std::make_unique<Window>(WindowOptions{.title = "Sudoku",
                                                     .icon = "assets/icon.png",
                                                     .width = _options.width,
                                                     .height = _options.height,
                                                     .isHidden = _options.isHidden},
                                       _screen);
    _painter = std::make_unique<Painter>(*_window);
}

bool Application::Draw() {
    _ui.GetDrawOrder().Draw(_painter->Begin(Background));
    return _painter->End();
}

Picture Application::TakePicture() {
    if (!_window) OpenWindow();
    _ui.GetLayout().ArrangeMarked();
    // What has moved since the last picture becomes sharp with the second one.
    while (Draw()) continue;
    return _window->Capture();
}

void Application::RunFrame(double seconds) {
    if (_window) _window->Update();
    _frames.RunFrame(_isCovered ? 0 : seconds);
}

void Application::ReadLinks() {
    for (std::string& link : _instance.Receive()) {
        // The player has started the game a second time, so the running one comes to the front.
        if (_window) _window->Raise();
        SetVisible(true);
        if (!link.empty()) OpenLink(std::move(link));
    }
}

// Exactly one of the two focus calls applies in a frame, and repeats raise nothing. Covering a
// focused game makes `isHere` false, which gives `FocusChanged(false)` and then `Paused(true)`.
// Quitting takes the same path, so the game has been told both before `Quitting` is raised.
void Application::DeliverNotices() {
    const bool isHere = _isVisible && !_isCovered && !_isQuitting;
    if (!_isFocused || !isHere) TellFocus(false);
    TellPause(!isHere);
    if (_isFocused && isHere) TellFocus(true);
    if (_isQuitting) {
        Quitting.RaiseAll();
        // The handlers of `Quitting` have run by now, before the cancellation. `_hasQuit` ends
        // `Run` only after the current frame.
        _frames.Exit().Cancel();
        _hasQuit = true;
    }
    // The list is emptied before the events go out, so a link that a handler opens waits for the
    // next frame and does not change the list being walked.
    for (const std::string& link : std::exchange(_links, {})) LinkOpened.RaiseAll(link);
}

void Application::TellFocus(bool isFocused) {
    if (std::exchange(_told.isFocused, isFocused) != isFocused) FocusChanged.RaiseAll(isFocused);
}

void Application::TellPause(bool isPaused) {
    if (std::exchange(_told.isPaused, isPaused) == isPaused) return;
    // `_away` is set or cleared before the event, so the handlers of `Paused` find it matching the
    // new state.
    if (isPaused) {
        _away.emplace();
    } else {
        _away.reset();
    }
    Paused.RaiseAll(isPaused);
}

void Application::SetFrameRate(int framesPerSecond) {
    if (framesPerSecond <= 0) throw std::invalid_argument("a frame rate must be above 0");
    // A rate of 30 gives about 33 ms. The check above keeps out 0, which would make the length
    // infinite.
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
