#pragma once

namespace engine {

class Application;
class Window;

// Turns what the window system reports into input and notices for the application.
class WindowEvents {
public:
    WindowEvents(Application& application, Window& window) : _application(application), _window(window) {}

    void Read();

private:
    Application& _application;
    Window& _window;
};

}  // namespace engine
