#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/app/Input.h"
#include "engine/app/Rest.h"
#include "engine/app/StartOptions.h"
#include "engine/async/FrameLoop.h"
#include "engine/audio/AudioMixer.h"
#include "engine/base/Clock.h"
#include "engine/base/Event.h"
#include "engine/data/RunFolder.h"
#include "engine/render/Screen.h"
#include "engine/scene/World.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Ui.h"

namespace engine {

struct Picture;
class AudioDevice;
class Painter;
class SingleInstance;
class Window;
class WindowEvents;

// The running program: it owns the engine's single instances, drives the frames and tells the game what
// happens to it.
//
// The events come at the beginning of a frame. When the player leaves, the game first loses the focus and
// then pauses; coming back is the reverse. While it is paused no frames run, unless it is only covered.
class Application final : public Owner {
public:
    // Throws `std::runtime_error` with a sentence for the player when the game cannot run here.
    Application(StartOptions options, RunFolder folder, SingleInstance& instance);
    ~Application() override;

    Event<bool> Paused;
    Event<bool> FocusChanged;
    Event<> Quitting;
    Event<const std::string&> LinkOpened;

    // Runs frames until the game quits.
    void Run();
    // Runs one frame. Tests and the robot call this to step by hand.
    void RunFrame(double seconds);
    bool HasQuit() const { return _hasQuit; }
    // Returns true while the game is paused and out of sight: no frame runs until the player comes back.
    bool IsAsleep() const { return _told.isPaused && !_isVisible && !_isQuitting; }

    // These take effect at the beginning of the next frame.
    void Quit() { _isQuitting = true; }
    void SetVisible(bool isVisible) { _isVisible = isVisible; }
    void SetFocused(bool isFocused) { _isFocused = isFocused; }
    // Something that is not the game fills its window, such as a video. The game is paused and its clock
    // stands, but frames go on for the cover, which moves by the real clock.
    void SetCovered(bool isCovered) { _isCovered = isCovered; }
    void OpenLink(std::string address) { _links.push_back(std::move(address)); }

    // The address that started the game; empty when it was started without one.
    const std::string& LaunchLink() const { return _options.link; }
    const StartOptions& Options() const { return _options; }
    void SetFrameRate(int framesPerSecond);
    void SetScreenSleep(bool isAllowed);

    // Returns what is on the screen now. A game without a window draws only when this is called.
    Picture TakePicture();

    const RunFolder& Folder() const { return _folder; }
    FrameLoop& Frames() { return _frames; }
    Tweens& GetTweens() { return _tweens; }
    Input& GetInput() { return _input; }
    Screen& GetScreen() { return _screen; }

private:
    // The focus and pause state that was last reported to the game.
    struct Told {
        bool isPaused = false;
        bool isFocused = true;
    };

    void ReadLinks();
    void OpenWindow();
    bool Draw();
    void DeliverNotices();
    void TellFocus(bool isFocused);
    void TellPause(bool isPaused);

    StartOptions _options;
    RunFolder _folder;
    SingleInstance& _instance;
    FrameLoop _frames;
    Input _input;
    Tweens _tweens;
    Screen _screen;
    Ui _ui;
    std::unique_ptr<Window> _window;  // a hidden game has none before its first picture
    std::unique_ptr<Painter> _painter;
    std::unique_ptr<WindowEvents> _events;
    AudioMixer _mixer;
    std::unique_ptr<AudioDevice> _loudspeaker;
    World _world;

    std::vector<std::string> _links;
    Told _told;
    double _frameLength = 1.0 / 60;
    Rest _rest;
    bool _isVisible = true;
    // True until the window reports otherwise, since tweens stand still without the focus.
    bool _isFocused = true;
    bool _isCovered = false;
    bool _isQuitting = false;
    bool _hasQuit = false;
    std::optional<PlayerAway> _away;  // while the game is paused
};

}  // namespace engine
