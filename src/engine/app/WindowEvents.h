#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/app/Input.h"

union SDL_Event;

namespace engine {

class Application;
class Window;

// Turns what the window system reports into input and notices for the application.
class WindowEvents {
public:
    WindowEvents(Application& application, Window& window) : _application(application), _window(window) {}

    // Returns false if there was nothing to read.
    bool Read();
    // Waits so many seconds, or until there is something to read.
    void WaitFor(double seconds);

private:
    // A finger on a touch screen, or the mouse with its left button down.
    struct Pointer {
        std::int64_t device;
        std::int64_t finger;
        bool operator==(const Pointer&) const = default;
    };

    void ReadUnfinishedText(const char* text);
    void ReadTouch(const SDL_Event& event);
    void Follow(TouchEvent::Kind kind, const Pointer& pointer, Vector2 position);
    void LoseFingers();

    Application& _application;
    Window& _window;
    std::vector<std::optional<Pointer>> _pointers;  // what is down, by its number
    bool _hasWaitedInVain = false;
    std::string _unfinishedText;  // what an input method works on
};

}  // namespace engine
