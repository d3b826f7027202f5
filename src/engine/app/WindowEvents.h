#pragma once

namespace engine {

class Application;

// Turns what the window system reports into input and notices for the application.
class WindowEvents {
public:
    explicit WindowEvents(Application& application) : _application(application) {}

    void Read();

private:
    Application& _application;
};

}  // namespace engine
