#pragma once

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
    Application& _application;
    Window& _window;
    bool _hasWaitedInVain = false;
};

}  // namespace engine
